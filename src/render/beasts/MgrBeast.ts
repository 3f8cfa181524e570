/**
 * The beasts: one form at a time with its bonuses and bound heroes. Level and grade are shared by
 * all forms and upgraded here.
 */

import { type Image, mainTimer } from '#engine';
import { type Attr, AttrKind } from '#enmu/AttrKind';
import { CompanionAct } from '#enmu/cmn/CompanionAct';
import { RedEm } from '#enmu/RedEm';
import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OperResult } from '#logic/cusCmd/adapters';
import {
  type Beast,
  beastAttrs,
  FORMS,
  gradeOf,
  isAtCap,
  lastLevel,
  priceOfGrade,
  priceOfLevel,
} from '#logic/entity/beasts';
import { CardUtils } from '#logic/entity/CardUtils';
import { resPath } from '#logic/loader/resTypes';
import type { Messages, stDisplayInfo } from '#netData';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { EffUtils } from '../eff/EffUtils';
import { MgrCmn } from '../MgrCmn';
import { SimpleAttrPanel } from '../panels/SimpleAttrPanel';
import { RTNav } from '../runtime/runtime/RTNav';
import { BindLSTip } from '../scrollHints';
import { PanelIntro } from '../tips/PanelIntro';
import { TipMsg } from '../tips/TipMsg';
import { boundTo, canPay, nameOfForm, showPrice, skillsShown, tellMissing } from './beastWork';
import { MgrBeastGrade } from './MgrBeastGrade';
import { MgrBeastReburn } from './MgrBeastReburn';

/**
 * Keeps the level and grade that the server sends, derives hero bonuses from them and draws the
 * page for the selected form. A sync replaces the state, refreshes the red dots and, if the page
 * is open, schedules a redraw. Taps only send requests or open other panels, so new levels show up
 * after the next sync. Choosing a form changes the figure, the attributes and the heroes, but not
 * the level or grade.
 */
const PAGE = 1;
/**
 * Result code on which `answered` tells the player what is missing for the level.
 */
const LEVEL_TOO_EXPENSIVE = 4;
/** Number of frames after which a hero's change has been applied everywhere. */
const HERO_FRAMES = 15;
/**
 * Minimum number of places in the hero list, filled or free.
 */
const PLACES = 5;

/** Positions of two prices or of a single one. */
const COST = { first: 426, alone: 526 };

/** Attributes listed for each form. */
const SHOWN = [
  [2, 1, 30, 23],
  [2, 1, 6, 31],
  [2, 1, 26, 5],
];

const Text = { rules: 102160, isFirstLevel: 102193, isHighest: 100528, levelUp: 100488 } as const;

/** Data of another player's hero and profile. */
type Shown = { selgm?: number };
type Viewed = { displayInfo?: stDisplayInfo | null };

export class MgrBeast extends MgrCmn<Views['shenshou']> {
  /**
   * Replaced as a whole by `sync`. Level 0 means that no beast data has arrived or there is no
   * level yet, and `istip` stays off.
   */
  private BeautyInfo = { level: 0, grade: 0, lastcmtime: 0, cmendtime: 0 };

  constructor() {
    super(view('shenshou'));
  }

  override MgrInit() {
    RTNav.AddNav('TabBeauty', PAGE, this, 'boxContent', GlobalRef.s_GirlFriend);
    // Registers both sources of bonuses: by id for the player's own heroes, by object for heroes
    // whose data is passed in.
    CardUtils.bindBounsAttrByID(this.GetAbiByOID, this);
    CardUtils.bindBounsAttr(this.GetAbiByObj, this);
  }
  protected override takes(): Takes {
    return {
      '2.135': this.sync,
      '3.1': this.changed,
      '3.2': this.changed,
      '3.3': this.changed,
      '3.46': this.heroChanged,
    };
  }
  protected override results(): Results {
    return { '2.166': this.answered };
  }

  // ---- bonuses ----------------------------------------------------------------------------------

  get Beauty(): Readonly<Beast> {
    return this.BeautyInfo;
  }

  GetAbiByOID(hero: number): readonly Attr[] {
    // The form comes from the hero, the level and grade from the shared state. A hero without a
    // form counts as form 0.
    return beastAttrs({ form: CardUtils.getCard(hero)?.selgm ?? 0, ...this.Beauty });
  }
  GetAbiByObj({ selgm: form = 0 }: Shown, viewed?: Viewed): readonly Attr[] {
    // Another player's bonuses need his own level and grade, so without his profile there are
    // none.
    const beast = viewed?.displayInfo?.simpleinfo?.girlfriend;
    return beast ? beastAttrs({ form, level: beast.level, grade: beast.grade || 1 }) : [];
  }

  // ---- messages ---------------------------------------------------------------------------------

  private sync({ level, grade, lastcmtime, cmendtime }: Messages['2.135']) {
    // Grade 0 is stored as 1, so the lookups by grade start from the first one.
    this.BeautyInfo = { level, grade: grade || 1, lastcmtime, cmendtime };
    this.changed();
  }
  private changed() {
    this.checkDots();
    // Dots are refreshed even while the page is closed, but drawing needs an open page.
    // `callLater` merges several messages into one draw.
    if (this.isOpen) mainTimer.callLater(this, this.draw);
  }
  private heroChanged() {
    if (this.isOpen) mainTimer.onceFrame(this, this.drawHeroes, [], HERO_FRAMES);
  }
  private answered({ dwRet }: OperResult) {
    if (dwRet === LEVEL_TOO_EXPENSIVE) tellMissing(priceOfLevel(this.Beauty));
    if (this.isOpen) this.draw();
  }

  /** Whether the next upgrade is affordable. */
  get istip(): boolean {
    // Chooses the price that applies now: at the cap of the grade that of the next grade,
    // otherwise that of the next level, unless the last level is reached.
    const { Beauty } = this;
    if (!Beauty.level) return false;
    if (isAtCap(Beauty)) return canPay(priceOfGrade(Beauty));
    return Beauty.level < lastLevel() && canPay(priceOfLevel(Beauty));
  }
  private checkDots() {
    const isOn = this.istip;
    RedDotBinder.STip(this, RedEm.RedEm_Beast, isOn);
    // The second dot also requires `HasPass`, so it can be off while the first is on.
    RedDotBinder.STip(this, RedEm.RedEm_Beauty, isOn && GlobalRef.m_LordLev.HasPass);
  }

  // ---- the page ---------------------------------------------------------------------------------

  override InitLay() {
    const lay = this.uiView!;
    BindLSTip(lay.listCard, lay.imgArrow);
    RedDotBinder.DBind(lay.imgTipIsland, RedEm.RedEm_BeastFight);
    lay.ListAni.array = FORMS.map((form) => ({
      icon: resPath('uiAtlasClip', 'xiulian', `btn_zg${form}.png`),
      labName: nameOfForm(form),
    }));
    lay.ListAni.on('change', this, this.choose);
  }
  override Opened() {
    this.uiView!.ListAni.selectedIndex = 0;
    // Called directly, because setting the index to 0 changes nothing if it was 0 already.
    this.choose();
  }
  override Closed() {
    // Drops draws that are still scheduled, so that none runs after closing.
    mainTimer.clearAll(this);
  }

  private get form(): number {
    // A list without a selection has index -1, which counts as the first form.
    return FORMS[Math.max(0, this.uiView!.ListAni.selectedIndex)]!;
  }
  private choose() {
    const { imgType } = this.uiView!;
    imgType.skin = resPath('uiAtlasClip', 'xiulian', `img${this.form - 1}.png`);
    this.showFigure();
    this.draw();
  }

  private showFigure() {
    const { BeastBox } = this.uiView!;
    BeastBox.destroyChildren();
    // The model is taken from grade 1, so the figure looks the same at every grade.
    const model = gradeOf(this.form, 1)?.model;
    EffUtils.playSkEffect(BeastBox, `beast${model}`, 'idle', true).clock = mainTimer;
  }

  private draw() {
    const lay = this.uiView!;
    const { Beauty, form } = this;
    const { level, grade } = Beauty;
    const attrs = beastAttrs({ form, level, grade });
    lay.labName.text = nameOfForm(form);
    lay.labIns.text = StrUtils.ToGrade(grade);
    lay.labLevel.text = StrUtils.ToLev(level);
    lay.boxCP.cp = Math.round(AttrKind.GetFightScoreByAttrArray(attrs));
    // Forms count from 1, the rows of `SHOWN` from 0.
    for (const [i, type] of SHOWN[form - 1]!.entries()) {
      // An attribute that the beast does not give yet is listed with 0.
      const value = attrs.find((attr) => attr.type === type)?.value ?? 0;
      lay[`Attr${i}` as 'Attr0'].dataSource = { type, value };
    }
    lay.listSkill.array = skillsShown(form, grade);
    this.drawFan();
    this.drawStep();
    this.drawHeroes();
  }

  /** The number of lit plumes is the number of levels since the last grade. */
  private drawFan() {
    const { level, grade } = this.Beauty;
    // Subtracts the last level of the previous grade, or 0 if there is none. With a previous cap
    // of 20, level 23 lights the first 3 plumes.
    const reached = level - (gradeOf(this.form, grade - 1)?.maxlev ?? 0);
    for (const [at, plume] of this.uiView!.boxFan.children.entries()) {
      (plume as Image).skin = `ui/beasts/plume${this.form}${at < reached ? '' : '_off'}.png`;
    }
  }

  private drawStep() {
    const lay = this.uiView!;
    const { Beauty } = this;
    const isLast = Beauty.level >= lastLevel();
    // At the last level neither upgrade is offered: the price is empty and the level button stays
    // visible but disabled.
    const isGrade = !isLast && isAtCap(Beauty);
    const price = isLast ? [] : isGrade ? priceOfGrade(Beauty) : priceOfLevel(Beauty);
    lay.btnQuaUp.visible = isGrade;
    lay.btnLevUp.visible = !isGrade;
    lay.btnLevUp.disabled = isLast;
    lay.btnLevUp.label = LT(isLast ? Text.isHighest : Text.levelUp);
    lay.imgTipQua.visible = lay.imgTipUp.visible = !isLast && canPay(price);
    // A single price, or none, moves the first box from 426 to 526.
    lay.boxCost1.x = price.length > 1 ? COST.first : COST.alone;
    showPrice([lay.boxCost1, lay.boxCost2], price);
  }

  private drawHeroes() {
    const { listCard, labBound } = this.uiView!;
    const heroes = boundTo(this.form);
    // Two heroes leave 5 - 2 = 3 free places. With five or more, one free place still follows
    // them.
    const free = Math.max(1, PLACES - heroes.length);
    labBound.text = heroes.length ? `${heroes.length}位` : '';
    listCard.array = [...heroes, ...Array.from({ length: free }, () => ({ isNull: true }))];
  }

  // ---- what the player does ---------------------------------------------------------------------

  /** Opens the heroes that can be bound to the selected form. */
  OpenList() {
    GlobalRef.s_GrilContact.OpenByIdx(this.form - 1);
  }

  private raise() {
    // Only asks the server. The reply redraws the page, and the level itself changes in `sync`.
    this.send2svr('2.165', { optype: CompanionAct.RAISE_LEVEL });
  }

  /** Opens the island with a hero of the selected form. */
  private openIsland() {
    // Takes the first bound hero. A form without heroes opens the island in general.
    const [hero] = boundTo(this.form);
    if (hero) GlobalRef.s_BeastFight.OpenLay(hero);
    else GlobalRef.s_BeastFight.TurnOn();
  }

  protected override taps(): Taps<'shenshou'> {
    const { Beauty, form } = this;
    return {
      btnLevUp: this.raise,
      btnQuaUp: () => MgrBeastGrade.getMe().Open(Beauty, form),
      btnContact: this.OpenList,
      btnIsland: this.openIsland,
      btnIntro: () => PanelIntro.getMe().showDesc(Text.rules),
      // Passes a fresh array, so the panel does not share the one from `beastAttrs`.
      btnAttr: () => SimpleAttrPanel.getMe().ShowMe([...beastAttrs({ form, ...Beauty })]),
      btnReborn: () => {
        // At level 1 or below a message appears instead of the panel.
        if (Beauty.level > 1) MgrBeastReburn.getMe().openLay(Beauty);
        else TipMsg.messageLocal(Text.isFirstLevel);
      },
    };
  }
}
