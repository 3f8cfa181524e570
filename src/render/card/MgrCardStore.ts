/**
 * The player's heroes. Keeps the store in sync with the server, and lists the heroes by camp and
 * job, most important first. The list is a page of the hero screen.
 */

import { classOf } from '#classes';
import { handler, mainTimer } from '#engine';
import { CardJobDefine } from '#enmu/card';
import { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import type { EntityCard } from '#logic/entity/EntityCard';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import type { stBaseItemInfo, stBuyHeroBagRet, stSingleCardInfo } from '#netData';
import { cStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { CONFIRM, LayTipCost } from '../msgBox/LayTipCost';
import { RTNav } from '../runtime/runtime/RTNav';
import { LayRecomHero } from '../summon/LayRecomHero';
import { PanelIntro } from '../tips/PanelIntro';
import { TipMsg } from '../tips/TipMsg';
import { HeroSync } from './store/HeroSync';
import { linkHeroes, sortHeroes } from './store/heroOrder';
import { drawRoom, nextRoom } from './store/room';

const ALL = 0;
const PAGE = 0;

/** Result code if no more capacity can be bought. */
const NO_MORE_ROOM = 2;

const PLAIN = '#151515';
const PRICE = '#d0620b';
const TEXT_SIZE = 24;

export class MgrCardStore extends MgrCmn<Views['kapaibeibao']> {
  private readonly sync = new HeroSync(() => mainTimer.callLater(this, this.heroesChanged));

  /** Camp, job and scroll position to restore when the list opens. */
  private selectType = ALL;
  private selectSubType = ALL;
  private cardListScroll = 0;
  private subTabShow = false;

  constructor() {
    super(view('kapaibeibao'));
  }

  // ---- store ------------------------------------------------------------------------------------

  get Cards(): readonly EntityCard[] {
    return EntityCardMgr.getMe().Cards;
  }
  /** The same by object id. */
  get CardDic(): ReadonlyMap<number, EntityCard> {
    return EntityCardMgr.getMe().Dic;
  }
  GetCardsByLBId(template: number): EntityCard[] {
    return EntityCardMgr.getMe().GetCardByID(template);
  }
  GetCardsByCamp(camp: number): EntityCard[] {
    return EntityCardMgr.getMe().GetCampCards(camp);
  }
  /** Sorts heroes in place, in the order of the list. */
  SortShowArr(heroes: EntityCard[]) {
    sortHeroes(heroes);
  }
  /** The highest star that any hero ever had. */
  get maxStar(): number {
    return EntityCardMgr.getMe().maxStar;
  }
  /** Heroes on loan to the player, which are also listed. */
  get FreeCards(): readonly EntityCard[] {
    return this.sync.lent;
  }
  /** Applies what an answer says about a hero. */
  changeHero(id: number, change: Partial<stSingleCardInfo>) {
    this.sync.change(id, change);
  }
  UpdataLeader(change: stBaseItemInfo) {
    this.sync.setLevel(change);
  }

  // ---- messages ---------------------------------------------------------------------------------

  override MgrInit() {
    RTNav.AddNav('tabCardFunc', PAGE, this, 'boxContent', GlobalRef.s_CardFMgr);
  }

  protected override takes(): Takes {
    return { '3.37': this.bought };
  }
  protected override listeners() {
    return [this.sync];
  }

  /** Called once per frame, even if many heroes have changed. */
  private heroesChanged() {
    this.ChkCardRD(true);
    this.RpcTo('cardrefresh');
    this.RpcTo('bagRefresh');
  }

  // ---- opening and closing ----------------------------------------------------------------------

  /** Opens the list as the player left it, or with `reset` from the top. */
  openByReset(reset = false) {
    if (reset) this.selectType = this.selectSubType = this.cardListScroll = 0;
    this.TurnOn();
  }

  override InitLay() {
    const lay = this.uiView!;
    lay.listItems.hideItemWhenReset = false;
    lay.tabBelong.selectHandler = handler(this, this.OnSelHand);
    lay.tabBelongSub.selectHandler = handler(this, this.OnSubSelHand);
    // Selecting it only when the page opens would draw the list twice.
    lay.tabBelongSub.selectedIndex = ALL;
  }

  protected override *workAhead() {
    // Sorting would compute the scores of hundreds of heroes at once.
    for (const hero of this.Cards) yield hero.CP2;
    yield* this.uiView!.listItems.makeAhead(this.listed());
  }

  override drawLocks() {
    this.uiView!.btnHelp.visible = GlobalRef.s_FOpen.FunOK(FunctionID.FID_ZhuZhan);
  }

  override Opened() {
    this.send2svr('3.110');
    const lay = this.uiView!;
    const scroll = this.cardListScroll;
    this.ChkCardRD();
    this.setSubTabShow(this.selectSubType > ALL, this.selectSubType);
    lay.tabBelong.selectedIndex = this.selectType;
    if (scroll) lay.listItems.scrollTo(scroll);
  }

  override Closed() {
    const { tabBelong, tabBelongSub, listItems } = this.uiView!;
    this.selectType = tabBelong.selectedIndex;
    this.selectSubType = tabBelongSub.selectedIndex;
    this.cardListScroll = listItems.startIndex;
    tabBelong.selectedIndex = -1;
    tabBelongSub.selectedIndex = ALL;
    for (const hero of this.Cards) hero.objData.isNew = false;
  }

  // ---- list -------------------------------------------------------------------------------------

  /** Draws the list. While a hero's panel covers it, only updates the links between heroes. */
  DrawUI(force = false) {
    if (!this.uiView || !(force || this.isOpen)) return;
    const heroes = this.listed();
    linkHeroes(heroes);
    if (classOf('MgrHeroLay').getMe().isOpen && !force) return;
    this.uiView.listItems.array = heroes;
    this.DrawStoreSize();
  }

  private listed(): EntityCard[] {
    const heroes = [...this.Cards, ...this.FreeCards].filter(this.isChosen, this);
    sortHeroes(heroes);
    return heroes;
  }
  private isChosen({ FakeCamp, job }: EntityCard): boolean {
    const { tabBelong, tabBelongSub } = this.uiView!;
    const camp = tabBelong.selectedIndex;
    const jobTab = tabBelongSub.selectedIndex;
    return (
      (camp <= ALL || FakeCamp === camp) &&
      (jobTab <= ALL || job === CardJobDefine.cardListOrder[jobTab])
    );
  }

  OnSelHand(index: number) {
    if (index >= 0) this.showFrom(this.uiView!.belongSelected, index, this.uiView!.tabBelong);
  }
  OnSubSelHand(index: number) {
    if (index >= 0) this.showFrom(this.uiView!.subSelected, index, this.uiView!.tabBelongSub);
  }

  private showFrom(marker: { x: number }, index: number, bar: { items: { x: number }[] }) {
    marker.x = bar.items[index]!.x;
    this.DrawUI();
    this.uiView!.listItems.scrollTo(0);
  }

  /** Shows or hides the job filter. Hiding it resets the filter. */
  setSubTabShow(show: boolean, index = ALL) {
    const { xiaLaDi, itemSub, tabBelongSub } = this.uiView!;
    this.subTabShow = show;
    xiaLaDi.visible = show;
    itemSub.getChildByName('arrow')!.rotation = show ? 90 : -90;
    tabBelongSub.selectedIndex = index;
  }

  /** Updates the red dots of all heroes. `force` also redraws the list. */
  ChkCardRD(force = false) {
    const panel = classOf('MgrHeroLay').getMe();
    const waiting = this.Cards.filter((hero) => panel.ChkRD(hero));
    for (const dot of [RedEm.RedEm_KapaiBag, RedEm.RedEm_Kapai]) {
      RedDotBinder.STip(this, dot, waiting.length);
    }
    if (force) this.DrawUI();
  }

  // ---- capacity ---------------------------------------------------------------------------------

  DrawStoreSize() {
    if (this.uiView) drawRoom(this.uiView);
  }

  QueryBuyStore() {
    const room = nextRoom();
    if (!room) return TipMsg.StrErr('3.37', NO_MORE_ROOM);
    const desc =
      cStr(LT(100853), PLAIN, TEXT_SIZE) +
      cStr(room.cost + LT(100307), PRICE, TEXT_SIZE) +
      cStr(`${LT(101111)}${room.grid}${LT(100425)}`, PLAIN, TEXT_SIZE);
    LayTipCost.getMe().open({ desc, confirm: LT(CONFIRM), fun: handler(this, this.buyRoom) });
  }
  private buyRoom() {
    this.send2svr('3.36');
  }

  private bought({ thecode, finalherobagsize, finalbuytime }: stBuyHeroBagRet) {
    TipMsg.StrErr('3.37', thecode);
    if (thecode) return;
    GlobalData.data.BagSize = finalherobagsize;
    GlobalData.data.BagBuyTime = finalbuytime;
    this.DrawStoreSize();
  }

  // ---- taps -------------------------------------------------------------------------------------

  protected override taps(): Taps<'kapaibeibao'> {
    return {
      btnAddGrid: this.QueryBuyStore,
      btnRecomm: () => LayRecomHero.getMe().TurnOn(),
      btnFormat: () => GlobalRef.s_FormationMgr.Open(0),
      btnHelp: () => PanelIntro.getMe().showDesc(200510),
      itemSub: () => this.setSubTabShow(!this.subTabShow),
    };
  }
}
