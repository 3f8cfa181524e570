/**
 * Exchanges a five-star hero for a random one, on a page based on `ExchangePage`. The new hero
 * remains an open offer on the server until the player accepts or cancels, even across logins.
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
import { StrUtils } from '#utils/StrUtils';
import { choose } from '../choosing';
import type { MgrCmn } from '../MgrCmn';
import { TipBox } from '../msgBox/TipBox';
import { RequestLock } from '../RequestLock';
import { BindLSTip } from '../scrollHints';
import { GetWayTip } from '../tips/GetWayTip';
import { PanelIntro } from '../tips/PanelIntro';
import { TipMsg } from '../tips/TipMsg';
import { COMES, ExchangeStage, type ExchangeView, GOES } from './ExchangeStage';

const TOO_EXPENSIVE = 3;
const NOBODY_CHOSEN = 100029;
const ENOUGH = '#ffffff';
const TOO_FEW = '#f83839';

interface Terms {
  /** Codes of the request, its answer, and the message with the open offer. */
  codes: ['3.102', '3.103', '3.104'] | ['28.81', '28.82', '28.83'];
  /** Text id of the rules. */
  rules: number;
  /**
   * Price such as "701015_20" for a hero of this camp and stars; undefined if he can't be
   * exchanged.
   */
  priceOf(worth: { camp: number; star: number }): string | undefined;
  /** Index of the selected camp tab; without it, all heroes are shown. */
  tab?(): number;
  /** Called when an offer was opened or closed. */
  waits?(isWaiting: boolean): void;
}

export class HeroExchange {
  /** The selected hero on each tab, by object id. */
  private readonly chosenOn = new Map<number, number>();
  /** The offered hero, and the one he would replace. */
  private next: EntityCard | undefined;
  private leaving = 0;
  /** The hero in the last request: the answer with the new one doesn't name him. */
  private asked = 0;
  /** Whether that request accepted or cancelled an offer. */
  private isDecision = false;
  private readonly requestLock = new RequestLock();
  private theatre: ExchangeStage | undefined;

  constructor(
    private readonly page: MgrCmn<ExchangeView>,
    private readonly terms: Terms,
  ) {}

  /** Object id of the hero who may be replaced, 0 without an offer. */
  get source(): number {
    return this.leaving;
  }
  private get view(): ExchangeView {
    return this.page.uiView!;
  }

  // ---- messages ---------------------------------------------------------------------------------

  takes(): Takes {
    const [, answer, told] = this.terms.codes;
    return {
      // The offer is only sent at login if there is one.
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

  /** It may come before or after the answer to the player's own request, or only at login. */
  private sync({ newcard, srccardonlyid, isfromcancel }: Messages['3.104']) {
    const isKnown = !!this.next && !!newcard && this.leaving === srccardonlyid;
    this.keepInMind(newcard, srccardonlyid);
    // The answer plays the animation. A cancelled offer may have no other answer.
    if (isfromcancel || (!isKnown && !this.requestLock.isLocked)) this.draw();
  }
  private keepInMind(newcard: stSingleCardInfo | null, source = 0) {
    this.next = newcard ? new EntityCard(newcard) : undefined;
    this.leaving = newcard ? source : 0;
  }

  /** The new hero comes with the answer or only in a message of his own. */
  private answered({ thecode, newcard }: Messages['3.103']) {
    if (!thecode && this.isDecision) this.keepInMind(null);
    else if (!thecode && newcard) this.keepInMind(newcard, this.asked || this.leaving);
    if (!this.page.isOpen) return;
    this.explain(thecode);
    this.draw();
    if (!thecode && this.next) this.reveal();
  }

  private explain(code: number) {
    TipMsg.StrErr(this.terms.codes[1], code);
    if (code === TOO_EXPENSIVE) GetWayTip.getMe().openID(this.cost!.id);
  }

  // ---- opening and closing ----------------------------------------------------------------------

  /** Called once the page has its view. */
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

  // ---- who could go -----------------------------------------------------------------------------

  private get tab(): number {
    return this.terms.tab?.() ?? -1;
  }
  private get chosen(): EntityCard | undefined {
    return CardUtils.getCard(this.chosenOn.get(this.tab) ?? 0);
  }

  private costOf({ Camp: camp, Star: star }: Pick<EntityCard, 'Camp' | 'Star'>) {
    const [id = 0, count = 0] = StrUtils.GetNumArr(this.terms.priceOf({ camp, star }) ?? '');
    return id ? { id, count } : undefined;
  }
  private get candidates(): EntityCard[] {
    const { tab } = this;
    const isHere = ({ FakeCamp }: EntityCard) => tab < 0 || FakeCamp === tab + 1;
    const heroes = EntityCardMgr.getMe().Cards;
    return inOrder(heroes.filter((one) => isHere(one) && !one.isTryUse && this.costOf(one)));
  }

  private drawHeroes() {
    if (!this.page.isOpen) return;
    const { listFmt, boxNull, btnDone } = this.view;
    const heroes = this.candidates;
    listFmt.selectedIndex = -1;
    listFmt.array = heroes;
    listFmt.selectedIndex = heroes.findIndex(({ OId }) => OId === this.chosenOn.get(this.tab));
    boxNull.visible = btnDone.disabled = !heroes.length;
  }
  private choose(index: number) {
    const hero = this.view.listFmt.array[index] as EntityCard | undefined;
    if (!hero || hero.OId === this.chosenOn.get(this.tab)) return;
    this.chosenOn.set(this.tab, hero.OId);
    this.drawChosen();
  }

  // ---- the page ---------------------------------------------------------------------------------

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

  /** Hides the selection while an offer is open. */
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
    const words = `留下${next.Name}，${source?.Name ?? ''}就会离开，他穿戴的一切会留下。`;
    htmlChoice.innerHTML = StrUtils.FmtHtm(words, '#5c3b38', 26);
  }

  /** Plays the reveal before showing the decision buttons. */
  private reveal() {
    const { boxAct, boxChoice } = this.view;
    boxAct.visible = boxChoice.visible = false;
    this.theatre!.play(backOut, handler(this, this.makeRoom, [true]));
  }

  private drawChosen() {
    this.theatre!.put(GOES, this.chosen);
    this.drawCosts();
  }

  /** The price for the selected hero. */
  private get cost(): { id: number; count: number } | undefined {
    return this.chosen && this.costOf(this.chosen);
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

  // ---- requests ---------------------------------------------------------------------------------

  taps() {
    return {
      btnDone: this.convert,
      btnConfirm: this.keepNew,
      btnCancel: this.decline,
      btnTip: () => PanelIntro.getMe().showDesc(this.terms.rules),
    };
  }
  private convert() {
    const { chosen, cost } = this;
    if (!chosen) TipMsg.messageLocal(NOBODY_CHOSEN);
    // Check the price first, so that the hero isn't removed from his line-up in vain.
    else if (cost && owned(cost.id) < cost.count) this.explain(TOO_EXPENSIVE);
    else choose(this.page, chosen, ({ OId }) => this.ask({ cardonlyid: OId }));
  }
  /** The old hero may have joined a line-up meanwhile. */
  private keepNew() {
    const cardonlyid = this.leaving;
    const hero = CardUtils.getCard(cardonlyid);
    const keep = () => this.ask({ cardonlyid, issave: true });
    if (hero) choose(this.page, hero, keep, Purpose.EXCHANGE);
  }
  /** Asks first, because the player has paid for the offer. */
  private decline() {
    const cardonlyid = this.leaving;
    const hero = CardUtils.getCard(cardonlyid);
    if (!hero || !this.next) return;
    // The old hero may have adopted a partner's stars meanwhile.
    const { count = 0 } = this.costOf({ Camp: hero.Camp, Star: this.next.Star }) ?? {};
    const goOn = handler(this, this.ask, [{ cardonlyid, iscancel: true }]);
    TipBox.STip(`放弃${this.next.Name}吗？<br/>花掉的${count}瓶许愿露不返还。`, goOn);
  }
  private ask(request: { cardonlyid: number; issave?: boolean; iscancel?: boolean }) {
    if (!this.requestLock.acquire()) return;
    this.asked = request.cardonlyid;
    this.isDecision = !!request.issave || !!request.iscancel;
    GlobalRef.send2svr(this.terms.codes[0], request);
  }
}

/** `backOut` with a stronger overshoot. */
const backOut: Ease = (t, b, c, d, s = 3) => Ease.backOut(t, b, c, d, s);

/** Least valuable first, heroes in use last. */
function inOrder(heroes: EntityCard[]): EntityCard[] {
  const isNeeded = new Map(heroes.map((hero) => [hero, Number(!!hero.DisMiss())]));
  return heroes.sort(
    (a, b) =>
      isNeeded.get(a)! - isNeeded.get(b)! ||
      a.strength - b.strength ||
      a.CP2 - b.CP2 ||
      a.CardID - b.CardID,
  );
}
