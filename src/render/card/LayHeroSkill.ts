/** The hero panel's page for unique skills, insights and amulets. */

import { classOf } from '#classes';
import { mainTimer } from '#engine';
import { RedEm } from '#enmu/RedEm';
import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OperResult } from '#logic/cusCmd/adapters';
import type { EntityCard } from '#logic/entity/EntityCard';
import { placesForInsights } from '#logic/entity/insights';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { isWaitingAt, PLACES, wornAt } from '../item/rune/places';
import { freePlaces, placesOf } from '../jueXue/places';
import { MgrCmn } from '../MgrCmn';
import { StageMgr } from '../StageMgr';
import { PanelIntro } from '../tips/PanelIntro';

const SKILL_RULES = 100076;
const INSIGHT_RULES = 102011;

/** Centre of the row of slots and distance between them, in px. */
const CENTER_X = 345;
/**
 * Measured from centre to centre, so it doesn't depend on the width of a slot.
 */
const SLOT_DISTANCE = 180;

const DONE = 0;
const TAKEN_OFF = 9;

/**
 * The index is that of the slot. `InitLay` and `ChkGridRedDot` both rely on this order.
 */
const skillDots = [
  RedEm.RedEm_Jineng0,
  RedEm.RedEm_Jineng1,
  RedEm.RedEm_Jineng2,
  RedEm.RedEm_Jineng3,
];

/**
 * Keeps no hero of its own: each drawing asks the hero panel for the current one. Server messages
 * and results only schedule a drawing, and `draw` then fills all three sections and the red dots.
 */
export class LayHeroSkill extends MgrCmn<Views['yingxiongjineng']> {
  override leavesOthers = true;

  /** The slot that was tapped last. The chosen skill goes there. */
  pos = 0;

  constructor() {
    super(view('yingxiongjineng'));
  }

  protected override takes(): Takes {
    return {
      UIE_CARD_REFRESH: this.drawSoon,
      UIE_RUNEUPDATE: this.drawSoon,
      UChengJiuInfo: this.drawSoon,
    };
  }
  protected override results(): Results {
    return { '3.97': this.chkxd, '3.99': this.chkxd, '3.131': this.chkxd };
  }
  private chkxd({ dwRet }: OperResult) {
    // With any other result the page stays as it is.
    if (dwRet === DONE || dwRet === TAKEN_OFF) this.drawSoon();
  }
  private drawSoon() {
    // Several messages may arrive together after one action. Deferring the drawing merges them
    // into one.
    if (this.isOpen) mainTimer.callLater(this, this.draw);
  }

  override InitLay() {
    const lay = this.uiView!;
    // The page is placed inside the hero panel, whose view must therefore exist before this runs.
    const { boxSkill } = classOf('MgrHeroLay').getMe().View!;
    StageMgr.GetMe().layInto(boxSkill, lay);
    const marks = [lay.imgTipSkill0, lay.imgTipSkill1, lay.imgTipSkill2, lay.imgTipSkill3];
    for (const [at, mark] of marks.entries()) RedDotBinder.DBind(mark, skillDots[at]!);
    RedDotBinder.DBind(lay.imgTipLibrary, RedEm.RedEm_TuShuGuan);
    RedDotBinder.DBind(lay.imgTipInsight, RedEm.RedEm_TMxindeBook);
  }
  override BeforeTurnOn() {
    // Draws before the page appears, so that it doesn't show the previous hero first.
    this.draw();
  }

  draw() {
    // `refresh` fills the slots only. The red dots are updated separately, because `ChkGridRedDot`
    // needs no view and also works for a hero who isn't shown here.
    this.refresh();
    const { hero } = this;
    if (hero) this.ChkGridRedDot(hero);
  }
  refresh() {
    const { hero } = this;
    // Does nothing without a hero or before the view is made, so callers needn't check either.
    if (!hero || !this.uiView) return;
    this.ChkShowGrid(hero);
    this.chkExSkill(hero);
    this.DrawBook(hero);
  }
  private get hero(): EntityCard | undefined {
    return classOf('MgrHeroLay').getMe().card;
  }

  // ---- unique skills ----------------------------------------------------------------------------

  private ChkShowGrid(hero: EntityCard) {
    const { boxSkill1, boxSkill2, boxSkill3, boxSkill4 } = this.uiView!;
    const places = placesOf(hero);
    for (const [i, cell] of [boxSkill1, boxSkill2, boxSkill3, boxSkill4].entries()) {
      // Slots beyond the hero's places are hidden, and their data is cleared below.
      cell.visible = i < places.length;
      // Keeps the visible slots centred, however many there are. With three places the offsets are
      // -1, 0 and 1, so the centres lie at 165, 345 and 525. With two they lie at 255 and 435.
      // Half the width is taken off because `x` is the left edge.
      cell.x = CENTER_X + (i - (places.length - 1) / 2) * SLOT_DISTANCE - cell.width / 2;
      cell.dataSource = places[i];
    }
  }

  /** Updates the red dots of the slots, and returns whether the hero can learn another skill. */
  ChkGridRedDot(hero: EntityCard): boolean {
    const free = freePlaces(hero);
    // Goes through all dots, not only the free places, so that those of filled slots are switched
    // off too. If only place 2 is free, the third dot is lit and the others go out.
    for (const [at, dot] of skillDots.entries()) RedDotBinder.STip(this, dot, free.includes(at));
    return free.length > 0;
  }

  // ---- insights ---------------------------------------------------------------------------------

  private chkExSkill({ XinDe, XingLev }: EntityCard) {
    const { ExSkill1, ExSkill2 } = this.uiView!;
    const places = placesForInsights();
    const hasFree = GlobalRef.s_exSK.FreeNums > 0;
    for (const [pos, cell] of [ExSkill1, ExSkill2].entries()) {
      // Found by its position, as the learned insights needn't be in slot order and may leave
      // gaps.
      const learned = XinDe.find(({ npos }) => npos === pos);
      const info = learned && { skillid: learned.skillid, lev: learned.level };
      const { star } = places[pos]!;
      // A slot is locked while the hero's `XingLev` is below the star it requires: at 4 a slot for
      // 5 is locked, at 5 it is open. The dot needs both an empty slot and an insight that is
      // free.
      cell.dataSource = { pos, info, lock: XingLev < star, star, dot: !info && hasFree };
    }
  }

  // ---- amulets ----------------------------------------------------------------------------------

  private DrawBook(hero: EntityCard) {
    const { ExSkill3, ExSkill4, imgTipRune0, imgTipRune1 } = this.uiView!;
    const cells = [ExSkill3, ExSkill4];
    const dots = [imgTipRune0, imgTipRune1];
    // The places are used as indexes into both arrays, so a further place would need its own cell
    // and dot here.
    for (const index of PLACES) {
      cells[index]!.dataSource = { index, info: wornAt(hero, index) };
      dots[index]!.visible = isWaitingAt(hero, index);
    }
  }

  protected override taps(): Taps<'yingxiongjineng'> {
    return {
      btnPreview: () => classOf('TuShuGuan').getMe().TurnOn(),
      btnShop: () => GlobalRef.s_ShopMgr.OpenType(0, 1),
      btnIntro: () => PanelIntro.getMe().showDesc(SKILL_RULES),
      Tipbtn: () => PanelIntro.getMe().showDesc(INSIGHT_RULES),
      btnxd: () => GlobalRef.s_tmXD.TurnOn(),
    };
  }
}
