/** What would make each hero of the team stronger, and the way to the page of the hero panel where that is done. */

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

/** Pages of the hero panel, as `OpenCardTabByOid` numbers them. */
const Page = { details: 0, equipment: 1, stars: 2, fates: 3, skills: 4 } as const;

type Lists = readonly [now: List, next: List];
type Powers = readonly [now: Label, next: Label];

/** Width of a thing that is advised, and the room between two. */
const CELL = 66;
const APART = 5;

const PAGE = 1;
/** Less than what brings nothing. */
const NOT_YET = -1;

/** Where it is shown, what it advises a hero, how that is drawn, and how near it is. */
type Way = [
  box: Box,
  button: ScaleButton,
  hint: Label,
  adviceFor: (hero: EntityCard) => Advice<unknown> | undefined,
  draw: (advice: Advice<any>) => void,
  nextOf: (hero: EntityCard) => NextStep,
];

export class MgrHeroHelper extends MgrCmn<Views['bianqiang1']> {
  /** The heroes of the team, and the object id of the one who is shown. */
  private heroes: readonly EntityCard[] = [];
  private chosen = 0;
  /** What stands in the scene about each way. */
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
    this.hints = new Map(this.ways.map(([, , hint]) => [hint, hint.text]));
  }
  override BeforeTurnOn() {
    this.heroes = lineUp();
    // He is shown first who gains most.
    const gains = this.heroes.map(this.gainNow, this);
    this.chosen = this.heroes[gains.indexOf(Math.max(...gains))]?.OId ?? 0;
    this.drawAll();
    this.uiView!.pCon.scrollTo();
  }

  private drawSoon() {
    if (this.isOpen) mainTimer.callLater(this, this.drawAll);
  }
  private drawAll() {
    const { listCard } = this.uiView!;
    this.heroes = lineUp();
    listCard.array = [...this.heroes];
    const at = this.heroes.findIndex(({ OId }) => OId === this.chosen);
    listCard.selectedIndex = Math.max(0, at);
    this.draw();
  }

  private choose(index: number) {
    const hero = this.heroes[index];
    if (!hero || hero.OId === this.chosen) return;
    this.chosen = hero.OId;
    this.draw();
    this.uiView!.pCon.scrollTo();
  }
  private get hero(): EntityCard | undefined {
    return this.heroes.find(({ OId }) => OId === this.chosen) ?? this.heroes[0];
  }

  // ---- advice --------------------------------------------------------------------------------------

  /** Whether anything would make the hero stronger. */
  draw(): boolean {
    const { boxWell, pCon } = this.uiView!;
    const { hero } = this;
    const ways = this.ways.map(([way, button, hint, adviceFor, drawWay, nextOf]) => {
      const advice = hero && adviceFor(hero);
      way.visible = !!advice;
      if (advice) drawWay.call(this, advice);
      const next = advice && nextOf(hero!);
      // What stands in the scene says why it is worth it; what is lacking says more.
      hint.text = next?.words || this.hints.get(hint)!;
      return { way, button, gain: next?.isReady ? gainAtOnce(advice!) : NOT_YET };
    });
    const most = Math.max(0, ...ways.map(({ gain }) => gain));
    for (const { button, gain } of ways) dress(button, gain === most);
    const hasAdvice = ways.some(({ way }) => way.visible);
    boxWell.visible = !hasAdvice;
    pCon.refresh();
    return hasAdvice;
  }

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

  /** By how much he would be stronger for what can be done now. */
  private gainNow(hero: EntityCard): number {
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
    // Better skills win more than the power that comes along.
    const rising = risingSkills(now.Tpl, next.Tpl).map(({ dwBaseId }) => dwBaseId);
    lay.boxStarCP1.visible = lay.boxStarCP2.visible = !rising.length;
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

  // ---- ways ----------------------------------------------------------------------------------------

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
    if (this.hero && forgeable(this.hero)) GlobalRef.s_CombineMgr.openMan(GlobalRef.s_EquipMerage);
    else this.goTo(Page.equipment);
  }
  private goTo(page: number) {
    if (this.hero) classOf('MgrHeroLay').getMe().OpenCardTabByOid(this.hero.OId, page);
  }
}

/** Only the button to begin with is golden: of what can be done now, the one that brings most. */
function dress(button: ScaleButton, isFirst: boolean) {
  Object.assign(button, isFirst ? GOLD : JADE);
}

function show<Thing>(
  { now, next }: Advice<Thing>,
  lists: Lists,
  powers: Powers,
  cellOf: (thing: Thing) => unknown = (thing) => thing,
) {
  lists.forEach((list, at) => {
    const { things } = [now, next][at]!;
    // Many lie over each other rather than being cut off.
    list.spaceX = Math.min(APART, (list.width - CELL * things.length) / (things.length - 1 || 1));
    list.array = things.map((thing) => (thing ? cellOf(thing) : null));
  });
  showPowers(powers, { now, next });
}

function showPowers(labels: Powers, { now, next }: Advice<unknown>) {
  labels[0].text = `${now.power}`;
  labels[1].text = `${next.power}`;
}

const levelsOf = ({ showSkills }: EntityCard, skills: readonly number[]) =>
  showSkills
    .filter(({ dwBaseId }) => skills.includes(dwBaseId))
    .map(({ baseInfo, dwLevel }) => `${baseInfo?.name} ${StrUtils.ToLev(dwLevel)}`)
    .join('\n');

const skillCell = (skill: UniqueSkill) => ({
  icon: pictureOf(skill),
  level: skill.qhLev ? `${skill.qhLev}` : '',
});
