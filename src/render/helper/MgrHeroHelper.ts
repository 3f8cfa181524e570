/** Suggests upgrades for each hero of the line-up, with links to the pages of the hero panel. */

import { classOf } from '#classes';
import { GOLD, JADE } from '#customUI/buttonLooks';
import type { ScaleButton } from '#customUI/ScaleButton';
import { type Box, handler, type Label, type List, mainTimer } from '#engine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityCard } from '#logic/entity/EntityCard';
import type { EntityItem } from '#logic/entity/EntityItem';
import { StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { risingSkills } from '../card/hero/growth';
import { riseSkillOf } from '../card/skillsAhead';
import type { FateEntry } from '../fate/entry';
import { lineUp } from '../forge/readiness';
import { pictureOf, type UniqueSkill } from '../jueXue/skills';
import { MgrCmn } from '../MgrCmn';
import { RTNav } from '../runtime/runtime/RTNav';
import { BindLSTip } from '../scrollHints';
import { type Advice, gainAtOnce } from './advice/advice';
import { equipmentAdvice } from './advice/equipment';
import { fateAdvice } from './advice/fates';
import {
  forgeable,
  type NextStep,
  nextEquipment,
  nextFate,
  nextSkill,
  nextStar,
  nextTreasure,
} from './advice/nextSteps';
import { skillAdvice } from './advice/skills';
import { starAdvice } from './advice/stars';
import { treasureAdvice } from './advice/treasures';

/** Pages of the hero panel, numbered as in `OpenCardTabByOid`. */
const Page = { details: 0, equipment: 1, stars: 2, fates: 3, skills: 4 } as const;

/**
 * Both pairs are in the order now, next, which `show` relies on when it matches them with the
 * sides of an advice by index.
 */
type Lists = readonly [now: List, next: List];
type Powers = readonly [now: Label, next: Label];

/** Width of a suggested item, and gap between two, in px. */
const CELL = 66;
/**
 * This is the largest gap: `show` reduces it, even below zero, when a list is too narrow.
 */
const APART = 5;

const PAGE = 1;
/** Ranks below upgrades without a gain. */
const NOT_YET = -1;

/**
 * Nodes of an upgrade path, its advice for a hero, how to draw that, and the hero's progress
 * towards it.
 */
type Way = [
  box: Box,
  button: ScaleButton,
  hint: Label,
  adviceFor: (hero: EntityCard) => Advice<unknown> | undefined,
  draw: (advice: Advice<any>) => void,
  nextOf: (hero: EntityCard) => NextStep,
];

/**
 * `BeforeTurnOn` picks a hero, `drawAll` refreshes the line-up and `draw` fills one box per
 * upgrade path. The paths differ only in the rows of `ways`, so a new one needs a row there, its
 * nodes in the scene and an entry in `taps`.
 */
export class MgrHeroHelper extends MgrCmn<Views['bianqiang1']> {
  /** Heroes of the line-up, and object id of the selected one. */
  private heroes: readonly EntityCard[] = [];
  /**
   * An object id rather than an index, so the selection survives changes in the order of the
   * line-up. It is 0 if the line-up is empty.
   */
  private chosen = 0;
  /** Original texts of the hints in the scene. */
  private hints: ReadonlyMap<Label, string> = new Map();

  constructor() {
    super(view('bianqiang1'));
  }

  override MgrInit() {
    RTNav.AddNav('tabStrong', PAGE, this, 'boxSub', GlobalRef.s_helper);
  }

  protected override takes(): Takes {
    return {
      cardrefresh: this.drawSoon,
      formatrefresh: this.drawSoon,
      equipBagRefresh: this.drawSoon,
      itemCmdUpdateBagItem: this.drawSoon,
      UIEFateChange: this.drawSoon,
      '3.38': this.drawSoon,
    };
  }

  override InitLay() {
    const { listCard, imgNext, imgPrevious, pCon, imgArrow } = this.uiView!;
    listCard.selectHandler = handler(this, this.choose);
    BindLSTip(listCard, imgNext, imgPrevious);
    BindLSTip(pCon, imgArrow);
    // Must happen before the first `draw`, which overwrites these texts with missing materials and
    // later needs the originals back.
    this.hints = new Map(this.ways.map(([, , hint]) => [hint, hint.text]));
  }
  override BeforeTurnOn() {
    this.heroes = lineUp();
    // Selects the hero with the largest immediate gain.
    const gains = this.heroes.map(this.gainNow, this);
    // The first hero wins a tie, so gains of 0, 120 and 120 select the second hero, and all zeros
    // the first. For an empty line-up, `Math.max()` is -Infinity, `indexOf` returns -1 and the id
    // becomes 0.
    this.chosen = this.heroes[gains.indexOf(Math.max(...gains))]?.OId ?? 0;
    this.drawAll();
    this.uiView!.pCon.scrollTo();
  }

  private drawSoon() {
    // A closed page can ignore changes, as `BeforeTurnOn` reads the line-up and draws everything
    // anyway.
    if (this.isOpen) mainTimer.callLater(this, this.drawAll);
  }
  private drawAll() {
    const { listCard } = this.uiView!;
    this.heroes = lineUp();
    listCard.array = [...this.heroes];
    const at = this.heroes.findIndex(({ OId }) => OId === this.chosen);
    // A hero who has left the line-up gives -1, which becomes 0. This agrees with the getter
    // `hero`, which falls back to the first hero too.
    listCard.selectedIndex = Math.max(0, at);
    this.draw();
  }

  private choose(index: number) {
    const hero = this.heroes[index];
    // `drawAll` also sets the selection. If that leads here, the comparison prevents a second
    // drawing and keeps the scroll position.
    if (!hero || hero.OId === this.chosen) return;
    this.chosen = hero.OId;
    this.draw();
    this.uiView!.pCon.scrollTo();
  }
  private get hero(): EntityCard | undefined {
    return this.heroes.find(({ OId }) => OId === this.chosen) ?? this.heroes[0];
  }

  // ---- advice ----------------------------------------------------------------------------------

  /** Returns whether there is any advice for the hero. */
  draw(): boolean {
    const { boxWell, pCon } = this.uiView!;
    const { hero } = this;
    // The next step is looked up only where there is advice, as `nextStar` and `nextTreasure`
    // assume that the hero has a star rule and a treasure of their own.
    const ways = this.ways.map(([way, button, hint, adviceFor, drawWay, nextOf]) => {
      const advice = hero && adviceFor(hero);
      way.visible = !!advice;
      // The drawing methods are stored in `ways` unbound, so they need `this` here.
      if (advice) drawWay.call(this, advice);
      const next = advice && nextOf(hero!);
      // Missing materials replace the scene's general explanation.
      hint.text = next?.words || this.hints.get(hint)!;
      // A path that isn't ready gets -1 rather than 0, so it stays distinct from one that is ready
      // but gains nothing at once.
      return { way, button, gain: next?.isReady ? gainAtOnce(advice!) : NOT_YET };
    });
    // The lower limit of 0 keeps all buttons plain if no path is ready: the gains are then all -1,
    // and none equals 0. With 300, 120 and -1, the button with 300 is highlighted. Equal maxima
    // are all highlighted.
    const most = Math.max(0, ...ways.map(({ gain }) => gain));
    for (const { button, gain } of ways) highlight(button, gain === most);
    const hasAdvice = ways.some(({ way }) => way.visible);
    // Also shown if the line-up is empty, as there is no advice without a hero.
    boxWell.visible = !hasAdvice;
    pCon.refresh();
    return hasAdvice;
  }

  /**
   * Built anew on each access from the nodes of the view, so it can't be used before the view
   * exists. The labels stay the same objects, which lets them serve as keys of `hints`.
   */
  private get ways(): Way[] {
    const { boxUp, boxEquip, boxSkill, boxLb, boxMg } = this.uiView!;
    const { btnGoStar, btnGoEquip, btnWxGo, btnLbGo, btnMgGo } = this.uiView!;
    const { boxUpHint, boxEquipHint, boxSkillHint, boxLbHint, boxMgHint } = this.uiView!;
    return [
      [boxUp, btnGoStar, boxUpHint, starAdvice, this.drawStarUp, nextStar],
      [boxEquip, btnGoEquip, boxEquipHint, equipmentAdvice, this.drawEquip, nextEquipment],
      [boxSkill, btnWxGo, boxSkillHint, skillAdvice, this.drawSkill, nextSkill],
      [boxLb, btnLbGo, boxLbHint, treasureAdvice, this.drawLb, nextTreasure],
      [boxMg, btnMgGo, boxMgHint, fateAdvice, this.drawMg, nextFate],
    ];
  }

  /** Largest power gain of a hero from an upgrade that is available now. */
  private gainNow(hero: EntityCard): number {
    // Paths without advice or with missing materials count as 0, so the result is never negative.
    // `draw` uses -1 for them instead, as it must tell them from ready ones.
    const gains = this.ways.map(([, , , adviceFor, , nextOf]) => {
      const advice = adviceFor(hero);
      return advice && nextOf(hero).isReady ? gainAtOnce(advice) : 0;
    });
    return Math.max(...gains);
  }

  private drawStarUp(advice: Advice<EntityCard>) {
    const lay = this.uiView!;
    const [now, next] = [advice.now.things[0]!, advice.next.things[0]!];
    lay.card1.dataSource = now;
    lay.card2.dataSource = next;
    lay.labStar1.text = StrUtils.ToXing(now.Star);
    lay.labStar2.text = StrUtils.ToXing(next.Star);
    showPowers([lay.labStarCP1, lay.labStarCP2], advice);
    // If skills improve, they are shown instead of the power, as they matter more.
    const rising = risingSkills(now.Tpl, next.Tpl).map(({ dwBaseId }) => dwBaseId);
    // Set in both directions each time, as the same nodes are reused for the next hero.
    lay.boxStarCP1.visible = lay.boxStarCP2.visible = !rising.length;
    // Both sides are filtered by the same ids, so a skill that the hero lacks before the upgrade
    // appears on the right side only. Without rising skills, both texts are empty.
    lay.labStarSkills1.text = levelsOf(now, rising);
    lay.labStarSkills2.text = levelsOf(next, rising);
  }
  drawEquip(advice: Advice<EntityItem>) {
    const { listEquip1, listEquip2, labEquipCP1, labEquipCp2 } = this.uiView!;
    show(advice, [listEquip1, listEquip2], [labEquipCP1, labEquipCp2]);
  }
  private drawSkill(advice: Advice<UniqueSkill>) {
    const { listWx1, listWx2, labWxCp1, labWxCp2 } = this.uiView!;
    show(advice, [listWx1, listWx2], [labWxCp1, labWxCp2], skillCell);
  }
  drawLb(advice: Advice<EntityItem>) {
    const { listLb1, listLb2, labLbCp1, labLbCp2 } = this.uiView!;
    show(advice, [listLb1, listLb2], [labLbCp1, labLbCp2]);
  }
  private drawMg(advice: Advice<FateEntry>) {
    const { listMg1, listMg2, listMgCp1, listMgCp2 } = this.uiView!;
    show(advice, [listMg1, listMg2], [listMgCp1, listMgCp2]);
  }

  // ---- links -----------------------------------------------------------------------------------

  protected override taps(): Taps<'bianqiang1'> {
    return {
      btnGoStar: () => this.goTo(Page.stars),
      btnGoEquip: this.goToEquipment,
      btnWxGo: () => this.goTo(Page.skills),
      btnLbGo: () => this.goTo(Page.details),
      btnMgGo: () => this.goTo(Page.fates),
    };
  }
  private goToEquipment() {
    // `forgeable` finds nothing if the bag holds a better set, so the forge opens only when
    // composing is the next step. Otherwise the hero's equipment page opens, where a better set
    // can be put on.
    if (this.hero && forgeable(this.hero)) GlobalRef.s_CombineMgr.openMan(GlobalRef.s_EquipMerage);
    else this.goTo(Page.equipment);
  }
  private goTo(page: number) {
    if (this.hero) classOf('MgrHeroLay').getMe().OpenCardTabByOid(this.hero.OId, page);
  }
}

/** Highlights only the available upgrade with the largest gain. */
function highlight(button: ScaleButton, isFirst: boolean) {
  // Both looks need to set the same properties, or a button that loses the highlight would keep
  // part of it.
  Object.assign(button, isFirst ? GOLD : JADE);
}

/**
 * The gap is whatever the list's width leaves over. In a list 200 wide, two items would leave 68,
 * which is limited to 5, while four give (200 - 264) / 3, about -21, and overlap. A single item
 * would divide by zero, so the divisor becomes 1.
 */
function show<Thing>(
  { now, next }: Advice<Thing>,
  lists: Lists,
  powers: Powers,
  cellOf: (thing: Thing) => unknown = (thing) => thing,
) {
  lists.forEach((list, at) => {
    const { things } = [now, next][at]!;
    // Overlaps the items if they don't fit side by side.
    list.spaceX = Math.min(APART, (list.width - CELL * things.length) / (things.length - 1 || 1));
    // Empty slots stay in the list as null, so the items on both sides remain aligned by slot, and
    // `cellOf` never receives undefined.
    list.array = things.map((thing) => (thing ? cellOf(thing) : null));
  });
  showPowers(powers, { now, next });
}

function showPowers(labels: Powers, { now, next }: Advice<unknown>) {
  labels[0].text = `${now.power}`;
  labels[1].text = `${next.power}`;
}

/**
 * One line per skill. Missing entries, such as an absent `riseSkillOf`, are dropped before the ids
 * are compared.
 */
const levelsOf = (hero: EntityCard, skills: readonly number[]) =>
  [...hero.showSkills, riseSkillOf(hero)]
    .flatMap((skill) => skill ?? [])
    .filter(({ dwBaseId }) => skills.includes(dwBaseId))
    .map(({ baseInfo, dwLevel }) => `${baseInfo?.name} ${StrUtils.ToLev(dwLevel)}`)
    .join('\n');

/**
 * A level of 0 gives an empty text instead of a zero.
 */
const skillCell = (skill: UniqueSkill) => ({
  icon: pictureOf(skill),
  level: skill.qhLev ? `${skill.qhLev}` : '',
});
