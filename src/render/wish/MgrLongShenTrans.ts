/**
 * Turns a five-star hero into another one. Who comes is the server's choice; he waits until the player has decided which of
 * the two stays, even if the player leaves the game meanwhile.
 */

import { Ease, handler } from '#engine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { owned } from '#logic/data/owned';
import { CardUtils } from '#logic/entity/CardUtils';
import { EntityCard } from '#logic/entity/EntityCard';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { EntitySkill } from '#logic/entity/EntitySkill';
import { investedInHero, useUp } from '#logic/entity/invested';
import { lineUps } from '#logic/entity/LineUps';
import { GetLB } from '#logic/tables/CmnTable';
import type { Messages, stSingleCardInfo } from '#netData';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { Patience } from '../Patience';
import { BindLSTip } from '../scrollHints';
import { GetWayTip } from '../tips/GetWayTip';
import { PanelIntro } from '../tips/PanelIntro';
import { TipMsg } from '../tips/TipMsg';
import { COMES, ExchangeStage, GOES } from './ExchangeStage';
import { WISH_GOODS } from './goods';

const BEST = 5;
/** Camps from here on are no camps of the player's own. */
const CAMPS_END = 4;
/** For being given up. */
const PICK = 7;

const TOO_EXPENSIVE = 3;
const NOBODY_CHOSEN = 101561;
const RULES = 100136;
const WHO_LEAVES = 210111;
const WHAT_IS_LOST = 210112;
const ENOUGH = '#ffffff';
const TOO_FEW = '#f83839';

export class MgrLongShenTrans extends MgrCmn<Views['longshenjitan2']> {
  /** Who is chosen on each tab, by his object id. */
  private readonly m_SelFmt = new Map<number, number>();
  /** The hero who waits, and the one for whom he would come. */
  private m_TransData: { newcard: EntityCard } | undefined;
  private source = 0;
  private readonly patience = new Patience();
  private theatre: ExchangeStage | undefined;

  constructor() {
    super(view('longshenjitan2'));
  }

  /** The object id of the hero who may leave for another one; 0 when nobody waits. */
  get TransID(): number {
    return this.source;
  }

  /** Shoots further beyond its end than usual. */
  backOut: Ease = (t, b, c, d, s = 3) => Ease.backOut(t, b, c, d, s);

  // ---- messages ------------------------------------------------------------------------------------

  override MgrInit() {
    this.backToMgr = GlobalRef.s_XuYuanSummon;
  }
  protected override takes(): Takes {
    return {
      // Who comes in is only told if somebody waits.
      '1.5': () => this.keepInMind(null),
      '3.104': this.sync,
      '3.103': this.HandleTrans,
      '7.1': this.DrawBag,
      bagRefresh: this.DrawBag,
      cardrefresh: this.DrawUI,
      formatrefresh: this.DrawUI,
      itemCmdUpdateBagItem: this.drawCosts,
    };
  }

  private sync({ newcard, srccardonlyid }: Messages['3.104']) {
    this.source = srccardonlyid;
    this.keepInMind(newcard);
    // The answer to the player's own request comes next, and is drawn with all its petals.
    if (!this.patience.isWaiting) this.DrawUI();
  }
  private keepInMind(newcard: stSingleCardInfo | null) {
    this.m_TransData = newcard ? { newcard: new EntityCard(newcard) } : undefined;
    if (!newcard) this.source = 0;
  }

  private HandleTrans({ thecode, cardonlyiddel, newcard }: Messages['3.103']) {
    this.patience.answered();
    if (!thecode) this.keepInMind(cardonlyiddel ? null : newcard);
    if (!this.isOpen) return;
    TipMsg.StrErr('3.103', thecode);
    if (thecode === TOO_EXPENSIVE) GetWayTip.getMe().openID(this.cost!.id);
    this.DrawUI();
    if (!thecode && this.m_TransData) this.reveal();
  }

  // ---- open and close ------------------------------------------------------------------------------

  override InitLay() {
    const lay = this.uiView!;
    this.theatre = new ExchangeStage(lay);
    for (const [at, item] of WISH_GOODS.entries()) {
      const purse = lay[`boxCost${at as 0 | 1 | 2}`];
      purse.itemID = item;
      purse.on('click', null, () => GetWayTip.getMe().openID(item));
    }
    lay.tabType.selectHandler = handler(this, this.OnSelType);
    lay.listFmt.selectHandler = handler(this, this.OnSelFmt);
    BindLSTip(lay.listFmt, lay.imgArrow);
  }
  override Opened() {
    this.patience.answered();
    this.uiView!.ani1.play();
    this.uiView!.tabType.selectedIndex = 0;
  }
  override Closed() {
    const { ani1, tabType } = this.uiView!;
    ani1.stop();
    this.theatre!.stop();
    this.m_SelFmt.clear();
    tabType.selectedIndex = -1;
  }

  // ---- who could go --------------------------------------------------------------------------------

  private get tab(): number {
    return this.uiView!.tabType.selectedIndex;
  }
  private get chosen(): EntityCard | undefined {
    return CardUtils.getCard(this.m_SelFmt.get(this.tab) ?? 0);
  }

  private OnSelType(tab: number) {
    if (tab >= 0) this.DrawUI();
  }

  private DrawBag() {
    if (!this.isOpen) return;
    const { listFmt, boxNull } = this.uiView!;
    const heroes = candidates(this.tab);
    listFmt.selectedIndex = -1;
    listFmt.array = heroes;
    listFmt.selectedIndex = heroes.findIndex(({ OId }) => OId === this.m_SelFmt.get(this.tab));
    boxNull.visible = !heroes.length;
  }
  private OnSelFmt(index: number) {
    const hero = this.uiView!.listFmt.array[index] as EntityCard | undefined;
    if (!hero || hero.OId === this.m_SelFmt.get(this.tab)) return;
    this.m_SelFmt.set(this.tab, hero.OId);
    this.drawChosen();
  }

  // ---- the page ------------------------------------------------------------------------------------

  private DrawUI() {
    if (!this.isOpen) return;
    this.SetBaseVis(!!this.m_TransData);
    if (this.m_TransData) this.DrawTransData();
    else {
      this.theatre!.put(COMES, undefined);
      this.DrawBag();
      this.drawChosen();
    }
  }

  /** While somebody waits, there is nothing else to choose. */
  private SetBaseVis(isWaiting: boolean) {
    const { imgBag, boxAct, boxChoice, btnDone, tabType } = this.uiView!;
    boxAct.visible = boxChoice.visible = isWaiting;
    imgBag.visible = btnDone.visible = !isWaiting;
    tabType.mouseEnabled = !isWaiting;
  }

  private DrawTransData() {
    const { boxCost, htmlChoice, listSkill } = this.uiView!;
    const { newcard } = this.m_TransData!;
    const source = CardUtils.getCard(this.source);
    boxCost.visible = false;
    this.theatre!.put(GOES, source);
    this.theatre!.put(COMES, newcard);
    listSkill.array = StrUtils.GetNumArrParm2(newcard.Tpl.showSkills).map(([id, level]) =>
      new EntitySkill(id, level).readTbl(),
    );
    const lost = source ? investedInHero(source.Data.record, false).map(({ text }) => text) : [];
    const lines = [LT(WHO_LEAVES, [newcard.Name, source?.Name ?? ''])];
    if (lost.length) lines.push(LT(WHAT_IS_LOST, [lost.join('、')]));
    htmlChoice.innerHTML = StrUtils.FmtHtm(lines.join('/n'), '#5c3b38', 26);
  }

  /** What he would become is seen before one can decide. */
  private reveal() {
    const { boxAct, boxChoice } = this.uiView!;
    boxAct.visible = boxChoice.visible = false;
    this.theatre!.play(this.backOut, handler(this, this.SetBaseVis, [true]));
  }

  private drawChosen() {
    this.theatre!.put(GOES, this.chosen);
    this.drawCosts();
  }

  /** What it costs to change the chosen hero. */
  private get cost(): { id: number; count: number } | undefined {
    const hero = this.chosen;
    if (!hero) return undefined;
    const { Camp: camp, Star: star } = hero;
    const [price] = GetLB('herozhuanhuan_cp').where({ camp, star });
    const [id = 0, count = 0] = StrUtils.GetNumArr(price?.cost ?? '');
    return id ? { id, count } : undefined;
  }
  private drawCosts() {
    if (!this.isOpen) return;
    const lay = this.uiView!;
    for (const purse of [lay.boxCost0, lay.boxCost1, lay.boxCost2]) purse.refresh();
    const { cost } = this;
    lay.boxCost.visible = !!cost && !this.m_TransData;
    if (!cost) return;
    const have = owned(cost.id);
    lay.imgIcon.itemID = cost.id;
    lay.labNum.text = `${have}/${cost.count}`;
    lay.labNum.color = have >= cost.count ? ENOUGH : TOO_FEW;
  }

  // ---- requests ------------------------------------------------------------------------------------

  private convert() {
    const hero = this.chosen;
    if (!hero) TipMsg.messageLocal(NOBODY_CHOSEN);
    else if (!hero.DisMiss(true, PICK)) {
      useUp([hero], handler(this, this.ask, [{ cardonlyid: hero.OId }]), false);
    }
  }
  private keep() {
    const source = CardUtils.getCard(this.source);
    const request = { cardonlyid: this.source, issave: true };
    if (source) useUp([source], handler(this, this.ask, [request]), false);
  }
  private ask(request: { cardonlyid: number; issave?: boolean; iscancel?: boolean }) {
    if (this.patience.ask()) this.send2svr('3.102', request);
  }

  protected override taps(): Taps<'longshenjitan2'> {
    return {
      btnDone: this.convert,
      btnConfirm: this.keep,
      btnCancel: () => this.ask({ cardonlyid: this.source, iscancel: true }),
      btnTip: () => PanelIntro.getMe().showDesc(RULES),
    };
  }
}

/** Who could be changed: the least first, and those who are needed in a line-up last. */
function candidates(tab: number): EntityCard[] {
  const isHere = ({ FakeCamp, Camp }: EntityCard) =>
    tab < 0 ? Camp < CAMPS_END : FakeCamp === tab + 1;
  const heroes = EntityCardMgr.getMe().Cards.filter(
    (hero) => hero.Star === BEST && isHere(hero) && !hero.isTryUse,
  );
  const isNeeded = new Map(heroes.map((hero) => [hero, Number(lineUps.has(hero.OId))]));
  return heroes.sort(
    (one, other) =>
      isNeeded.get(one)! - isNeeded.get(other)! ||
      one.strength - other.strength ||
      one.CP2 - other.CP2 ||
      one.CardID - other.CardID,
  );
}
