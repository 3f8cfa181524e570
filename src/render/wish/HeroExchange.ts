/**
 * Turns a five-star hero into another one, on a page made of an `ExchangePage`. Who comes is the server's choice; he waits
 * until the player has decided which of the two stays, even if the player leaves the game meanwhile.
 */

import { Ease, handler } from '#engine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { owned } from '#logic/data/owned';
import { CardUtils } from '#logic/entity/CardUtils';
import { Purpose } from '#logic/entity/duties';
import { EntityCard } from '#logic/entity/EntityCard';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { EntitySkill } from '#logic/entity/EntitySkill';
import type { Messages, stSingleCardInfo } from '#netData';
import { LT, StrUtils } from '#utils/StrUtils';
import { choose } from '../choosing';
import type { MgrCmn } from '../MgrCmn';
import { Patience } from '../Patience';
import { BindLSTip } from '../scrollHints';
import { GetWayTip } from '../tips/GetWayTip';
import { PanelIntro } from '../tips/PanelIntro';
import { TipMsg } from '../tips/TipMsg';
import { COMES, ExchangeStage, type ExchangeView, GOES } from './ExchangeStage';

const TOO_EXPENSIVE = 3;
const NOBODY_CHOSEN = 100029;
const WHO_LEAVES = 210111;
const ENOUGH = '#ffffff';
const TOO_FEW = '#f83839';

interface Terms {
  /** What asks for an exchange, what answers that, and what tells who waits. */
  codes: ['3.102', '3.103', '3.104'] | ['28.81', '28.82', '28.83'];
  /** The text with its rules. */
  rules: number;
  /** "701015_20", for heroes of this camp with so many stars; nothing for those who can't be changed. */
  priceOf(worth: { camp: number; star: number }): string | undefined;
  /** Which camp's heroes are shown, from 0 on; without it all are. */
  tab?(): number;
  /** Somebody waits now, or no longer does. */
  waits?(isWaiting: boolean): void;
}

export class HeroExchange {
  /** Who is chosen on each tab, by his object id. */
  private readonly chosenOn = new Map<number, number>();
  /** The hero who waits, and the one for whom he would come. */
  private next: EntityCard | undefined;
  private leaving = 0;
  private readonly patience = new Patience();
  private theatre: ExchangeStage | undefined;

  constructor(
    private readonly page: MgrCmn<ExchangeView>,
    private readonly terms: Terms,
  ) {}

  /** The object id of the hero who may leave for another one; 0 when nobody waits. */
  get source(): number {
    return this.leaving;
  }
  private get view(): ExchangeView {
    return this.page.uiView!;
  }

  // ---- messages ------------------------------------------------------------------------------------

  takes(): Takes {
    const [, answer, told] = this.terms.codes;
    return {
      // Who comes in is only told if somebody waits.
      '1.5': () => this.keepInMind(null),
      [told]: this.sync,
      [answer]: this.answered,
      '7.1': this.drawHeroes,
      bagRefresh: this.drawHeroes,
      cardrefresh: this.draw,
      formatrefresh: this.draw,
      itemCmdUpdateBagItem: this.drawCosts,
    };
  }

  private sync({ newcard, srccardonlyid }: Messages['3.104']) {
    this.leaving = srccardonlyid;
    this.keepInMind(newcard);
    // The answer to the player's own request comes next, and is drawn with all its petals.
    if (!this.patience.isWaiting) this.draw();
  }
  private keepInMind(newcard: stSingleCardInfo | null) {
    this.next = newcard ? new EntityCard(newcard) : undefined;
    if (!newcard) this.leaving = 0;
  }

  private answered({ thecode, cardonlyiddel, newcard }: Messages['3.103']) {
    if (!thecode) this.keepInMind(cardonlyiddel ? null : newcard);
    if (!this.page.isOpen) return;
    this.explain(thecode);
    this.draw();
    if (!thecode && this.next) this.reveal();
  }

  private explain(code: number) {
    TipMsg.StrErr(this.terms.codes[1], code);
    if (code === TOO_EXPENSIVE) GetWayTip.getMe().openID(this.cost!.id);
  }

  // ---- opening and closing -------------------------------------------------------------------------

  /** Once, when the page has its view. */
  begin() {
    const { listFmt, imgArrow } = this.view;
    this.theatre = new ExchangeStage(this.view);
    listFmt.selectHandler = handler(this, this.choose);
    BindLSTip(listFmt, imgArrow);
  }
  open() {
    this.view.ani1.play();
    this.draw();
  }
  close() {
    this.view.ani1.stop();
    this.theatre!.stop();
    this.chosenOn.clear();
  }

  // ---- who could go --------------------------------------------------------------------------------

  private get tab(): number {
    return this.terms.tab?.() ?? -1;
  }
  private get chosen(): EntityCard | undefined {
    return CardUtils.getCard(this.chosenOn.get(this.tab) ?? 0);
  }

  private priceOf({ Camp: camp, Star: star }: EntityCard): string | undefined {
    return this.terms.priceOf({ camp, star });
  }
  private get candidates(): EntityCard[] {
    const { tab } = this;
    const isHere = ({ FakeCamp }: EntityCard) => tab < 0 || FakeCamp === tab + 1;
    const heroes = EntityCardMgr.getMe().Cards;
    return inOrder(heroes.filter((one) => isHere(one) && !one.isTryUse && this.priceOf(one)));
  }

  private drawHeroes() {
    if (!this.page.isOpen) return;
    const { listFmt, boxNull } = this.view;
    const heroes = this.candidates;
    listFmt.selectedIndex = -1;
    listFmt.array = heroes;
    listFmt.selectedIndex = heroes.findIndex(({ OId }) => OId === this.chosenOn.get(this.tab));
    boxNull.visible = !heroes.length;
  }
  private choose(index: number) {
    const hero = this.view.listFmt.array[index] as EntityCard | undefined;
    if (!hero || hero.OId === this.chosenOn.get(this.tab)) return;
    this.chosenOn.set(this.tab, hero.OId);
    this.drawChosen();
  }

  // ---- the page ------------------------------------------------------------------------------------

  draw() {
    if (!this.page.isOpen) return;
    this.makeRoom(!!this.next);
    if (this.next) this.drawNext(this.next);
    else {
      this.theatre!.put(COMES, undefined);
      this.drawHeroes();
      this.drawChosen();
    }
  }

  /** While somebody waits, there is nothing else to choose. */
  private makeRoom(isWaiting: boolean) {
    const { imgBag, boxAct, boxChoice, btnDone } = this.view;
    boxAct.visible = boxChoice.visible = isWaiting;
    imgBag.visible = btnDone.visible = !isWaiting;
    this.terms.waits?.(isWaiting);
  }

  private drawNext(next: EntityCard) {
    const { boxCost, htmlChoice, listSkill } = this.view;
    const source = CardUtils.getCard(this.leaving);
    boxCost.visible = false;
    this.theatre!.put(GOES, source);
    this.theatre!.put(COMES, next);
    listSkill.array = StrUtils.GetNumArrParm2(next.Tpl.showSkills).map(([id, level]) =>
      new EntitySkill(id, level).readTbl(),
    );
    const words = LT(WHO_LEAVES, [next.Name, source?.Name ?? '']);
    htmlChoice.innerHTML = StrUtils.FmtHtm(words, '#5c3b38', 26);
  }

  /** What he would become is seen before one can decide. */
  private reveal() {
    const { boxAct, boxChoice } = this.view;
    boxAct.visible = boxChoice.visible = false;
    this.theatre!.play(backOut, handler(this, this.makeRoom, [true]));
  }

  private drawChosen() {
    this.theatre!.put(GOES, this.chosen);
    this.drawCosts();
  }

  /** What it costs to change the chosen hero. */
  private get cost(): { id: number; count: number } | undefined {
    const hero = this.chosen;
    if (!hero) return undefined;
    const [id = 0, count = 0] = StrUtils.GetNumArr(this.priceOf(hero) ?? '');
    return id ? { id, count } : undefined;
  }
  private drawCosts() {
    if (!this.page.isOpen) return;
    const { boxCost, imgIcon, labNum } = this.view;
    const { cost } = this;
    boxCost.visible = !!cost && !this.next;
    if (!cost) return;
    const have = owned(cost.id);
    imgIcon.itemID = cost.id;
    labNum.text = `${have}/${cost.count}`;
    labNum.color = have >= cost.count ? ENOUGH : TOO_FEW;
  }

  // ---- requests ------------------------------------------------------------------------------------

  taps() {
    return {
      btnDone: this.convert,
      btnConfirm: this.keepNew,
      btnCancel: () => this.ask({ cardonlyid: this.leaving, iscancel: true }),
      btnTip: () => PanelIntro.getMe().showDesc(this.terms.rules),
    };
  }
  private convert() {
    const { chosen, cost } = this;
    if (!chosen) TipMsg.messageLocal(NOBODY_CHOSEN);
    // Nobody has to leave his line-up for nothing.
    else if (cost && owned(cost.id) < cost.count) this.explain(TOO_EXPENSIVE);
    else choose(this.page, chosen, ({ OId }) => this.ask({ cardonlyid: OId }));
  }
  /** The old hero may have joined a line-up since. */
  private keepNew() {
    const cardonlyid = this.leaving;
    const hero = CardUtils.getCard(cardonlyid);
    const keep = () => this.ask({ cardonlyid, issave: true });
    if (hero) choose(this.page, hero, keep, Purpose.EXCHANGE);
  }
  private ask(request: { cardonlyid: number; issave?: boolean; iscancel?: boolean }) {
    if (this.patience.ask()) GlobalRef.send2svr(this.terms.codes[0], request);
  }
}

/** Shoots further beyond its end than usual. */
const backOut: Ease = (t, b, c, d, s = 3) => Ease.backOut(t, b, c, d, s);

/** The least first, and those who are needed elsewhere last. */
function inOrder(heroes: EntityCard[]): EntityCard[] {
  const isNeeded = new Map(heroes.map((hero) => [hero, Number(!!hero.DisMiss())]));
  return heroes.sort(
    (one, other) =>
      isNeeded.get(one)! - isNeeded.get(other)! ||
      one.strength - other.strength ||
      one.CP2 - other.CP2 ||
      one.CardID - other.CardID,
  );
}
