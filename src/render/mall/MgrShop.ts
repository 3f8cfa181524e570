/**
 * The mall: daily goods, a shop for each type of points, gems and skins, and the pages of rare
 * goods and of the trade mall.
 */

import { handler, mainTimer } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import { TimerCountType } from '#enmu/type';
import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { openShop, openShops, type ShopRow } from '#logic/entity/changingShops';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import {
  type Goods,
  RARE as RARE_GOODS,
  RestockCode,
  restocked,
  TRADE as TRADE_GOODS,
} from '#logic/entity/mall';
import { purchases } from '#logic/entity/purchases';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { cStr } from '#utils/RichTextUtils';
import { StrUtils } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Taps, type Views, view } from '#views';
import { isOffered, RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { TipBox } from '../msgBox/TipBox';
import { BindLSTip } from '../scrollHints';
import { PanelIntro } from '../tips/PanelIntro';
import { TipMsg } from '../tips/TipMsg';
import { ALL, goodsOf, opensAt, showPurse, wareOf } from './goods';
import { LayShop } from './LayShop';
import { MgrRDMall } from './MgrRDMall';
import { TipBuyItm } from './TipBuyItm';

const [DAY, POINTS, GEMS, SKINS, RARE, TRADE] = [0, 1, 2, 3, 4, 5];
/**
 * Types of goods on the mall's own pages, in the order of the tabs. The other pages have their own
 * managers.
 */
const TYPES = [5, 8, 2, 11];
/** Tabs of the first page: the daily goods, a shop with changing goods, and the fox's shop. */
const [OWN, CHANGING, FOX] = [0, 1, 2];
/** Width of a tab in pixels. */
const TAB = 110;
/** How far a page gives way to the list of shops for points, in px. */
const BELOW_POINTS = 68;

/** Position of the button for skins, and further right beside a long page name. */
const [ROBES, ROBES_ASIDE] = [330, 430];
/** Positions of the speech bubble, beside the keeper and beside his cat. */
const [BY_KEEPER, BY_CAT] = [70, 270];

const KEEPER = 102650;
const KEEPER_HEIGHT = 300;
const WORDS_MS = 6000;
/** What the shopkeeper says. */
const WORDS = ['慢慢挑，我等过更久的。', '渡魂是正职，这是兼职。', '欢迎再来，不急。'];
const RULES = 290216;
/** Pages with a different name and different lines of the keeper or his cat. */
const SIGNS: Record<number, { name: string; words: string[] }> = {
  [RARE]: { name: '珍宝阁', words: ['好看的东西，夜里更好看。'] },
  [TRADE]: {
    name: '全城集市',
    words: ['每样一件，全城一起看！', '看看不要钱，摸摸要。', '铜钱响一响，招财胖一两。'],
  },
};

/** Its amount is also displayed in the shop for gems. */
const SPIRIT_SHARD = 206087;

export class MgrShop extends MgrCmn<Views['shop']> {
  override readonly opensWith = FunctionID.FID_Shangdian;
  override leavesOthers = true;

  /** Requested page, and requested shop on it. */
  private m_MainID = DAY;
  private m_SubID = 0;
  /** Item to scroll to. */
  private wantedItem = 0;
  private line = 0;
  private readonly m_Timer = new TimerOfSvr(TimerCountType.CTT_Down, true, '[hh]:[mm]:[ss]');

  constructor() {
    super(view('shop'));
  }

  protected override takes(): Takes {
    return {
      '4.20': this.DrawUI,
      UIE_VipLevChange: this.DrawUI,
      UIE_MainPLev: this.DrawUI,
      UIE_URes: this.DrawUI,
      itemCmdUpdateBagItem: this.DrawUI,
      '28.29': this.dayChanged,
    };
  }
  protected override results(): Results {
    return { '4.18': this.DrawUI };
  }
  /** The goods of other pages have changed, so the mall returns to its first page. */
  private dayChanged() {
    if (this.isOpen && this.uiView!.tabShop.selectedIndex >= RARE) this.OpenType(DAY);
  }

  // ---- open -------------------------------------------------------------------------------------

  /** Opens a page, and optionally one of its shops, and scrolls to an item. */
  OpenType(page = DAY, shop = 0, thing = 0) {
    this.wantedItem = thing;
    this.m_MainID = page >= DAY && page <= TRADE ? page : DAY;
    this.m_SubID = shop;
    if (this.isOpen) this.choosePage();
    this.TurnOn();
  }
  /** Lets the next opening show the skins. */
  setIndexBtn() {
    this.m_MainID = SKINS;
  }
  /** Lets the next opening show the shops for points. */
  setIndexBtn1() {
    this.m_MainID = POINTS;
  }
  /** Opens the camp exchange, optionally with an item. */
  OpenLay(thing?: number) {
    LayShop.getMe().openAt(thing);
  }

  override InitLay() {
    const lay = this.uiView!;
    lay.boxModel.addChild(FeatureUtils.getFigure(KEEPER, KEEPER_HEIGHT));
    lay.tabShop.selectHandler = handler(this, this.pageChosen);
    lay.tabShop1.selectHandler = handler(this, this.cornerChosen);
    lay.listPoint.selectHandler = handler(this, this.DrawUI);
    lay.tabBelong.selectHandler = handler(this, this.DrawUI);
    TipBuyItm.sellFrom(lay.listItem);
    BindLSTip(lay.listItem, lay.imgArrow);
    BindLSTip(lay.listPoint, lay.imgNext, lay.imgPrev);
    RedDotBinder.DBind(lay.imgTipShop, RedEm.RedEm_Shenmi1);
    RedDotBinder.DBind(lay.imgTipSuiji, RedEm.RedEm_Shenmi1);
  }
  protected override workAhead() {
    return this.uiView!.listItem.makeAhead(this.goodsOn(DAY).map((row) => wareOf(row)));
  }
  override drawLocks() {
    const { tabShop, tabShop1 } = this.uiView!;
    for (const [page, type] of [...TYPES, RARE_GOODS, TRADE_GOODS].entries()) {
      const isOpen = goodsOf(type).length > 0 || !!openShop(type, GlobalData.MyLev());
      tabShop.items[page]!.visible = page === DAY || isOpen;
    }
    tabShop.refreshLabel();
    tabShop.width = TAB * tabShop.items.filter(({ visible }) => visible).length;
    tabShop1.items[CHANGING]!.visible = !!this.changingShop;
    tabShop1.items[FOX]!.visible = GlobalRef.s_FOpen.FunOK(FunctionID.FID_Shenmishangdian);
  }
  override Opened() {
    this.choosePage();
    this.UpdateWords();
    mainTimer.loop(WORDS_MS, this, this.UpdateWords);
    this.StartCounter();
  }
  override Closed() {
    mainTimer.clear(this, this.UpdateWords);
    this.m_Timer.EndRun();
    this.uiView!.tabShop.selectedIndex = -1;
    this.m_MainID = DAY;
    this.m_SubID = 0;
  }

  /** Counts down to the next daily goods. */
  private StartCounter() {
    this.m_Timer.ListenFun = handler(this, this.Run4Refresh);
    this.m_Timer.runToMidnight();
  }
  private Run4Refresh(_left: number, time: string) {
    this.uiView!.labResetTime.text = `${time} 后补货`;
  }

  private UpdateWords() {
    const { tabShop, labWords } = this.uiView!;
    const lines = SIGNS[tabShop.selectedIndex]?.words ?? WORDS;
    labWords.text = lines[this.line++ % lines.length]!;
  }

  private choosePage() {
    const { tabShop } = this.uiView!;
    if (tabShop.selectedIndex === this.m_MainID) this.pageChosen();
    else tabShop.selectedIndex = this.m_MainID;
  }
  private pageChosen() {
    const { tabShop, boxTabs, tabShop1, boxContent } = this.uiView!;
    const { labTitle, boxModel, boxWords, btnFashion } = this.uiView!;
    const page = tabShop.selectedIndex;
    boxContent.top = 0;
    const shop = this.m_SubID;
    this.m_SubID = 0;
    labTitle.text = SIGNS[page]?.name ?? '商城';
    // On the page of the trade mall the cat replaces the keeper.
    boxModel.visible = page !== TRADE;
    boxWords.x = page === TRADE ? BY_CAT : BY_KEEPER;
    // Makes room for the longer page name, where the keeper is hidden.
    btnFashion.x = page === TRADE ? ROBES_ASIDE : ROBES;
    btnFashion.visible = isOffered(GlobalRef.s_RechargeMgr);
    this.UpdateWords();
    if (page < RARE) tabShop.closePages();
    if (page !== DAY) tabShop1.leave();
    // Hidden while the daily goods are the only unlocked tab.
    tabShop1.visible = page === DAY && tabShop1.items.some(({ visible }, at) => at && visible);
    if (page >= DAY) boxTabs.reveal(tabShop.items[page]!.x, TAB);
    if (page === DAY) this.chooseCorner(shop);
    this.showOwn(shop);
    this.wantedItem = 0;
  }

  /** The shop with changing goods that has a tab of its own. */
  private get changingShop() {
    return openShops(GlobalData.MyLev()).find(({ type }) => !TYPES.includes(type));
  }
  /** Shops for points, by number. */
  private get pointShops(): Map<number, string> {
    const fixed = goodsOf(TYPES[POINTS]!).map(
      ({ ptTab, ptTabName }) => [ptTab, ptTabName] as const,
    );
    const changing = openShops(GlobalData.MyLev()).filter(({ type }) => type === TYPES[POINTS]);
    return new Map([...fixed, ...changing.map(({ ptTab, tabName }) => [ptTab, tabName] as const)]);
  }
  /** The shop that replaces a page's own goods, if the tables have one. */
  private changingOn(page: number): ShopRow | undefined {
    const shop = this.uiView!.listPoint.selectedItem?.id;
    return openShops(GlobalData.MyLev()).find(
      ({ type, ptTab }) => type === TYPES[page] && (page !== POINTS || ptTab === shop),
    );
  }
  private chooseCorner(corner: number) {
    const { tabShop1 } = this.uiView!;
    const wanted = tabShop1.items[corner]?.visible ? corner : OWN;
    if (tabShop1.selectedIndex === wanted) tabShop1.refreshBox();
    else tabShop1.selectedIndex = wanted;
  }
  private cornerChosen(corner: number) {
    const { tabShop, tabShop1 } = this.uiView!;
    if (corner < 0) return;
    if (corner === CHANGING) {
      // It may still show the shop of another page.
      MgrRDMall.getMe().TurnOff(this);
      MgrRDMall.getMe().m_Lb = this.changingShop;
    }
    if (corner === OWN) tabShop1.closePages();
    if (tabShop.selectedIndex === DAY) {
      this.showOwn();
      return;
    }
    // A shop opened from elsewhere also selects the page it belongs to.
    this.m_SubID = corner;
    tabShop.selectedIndex = DAY;
  }

  /**
   * Draws the mall's own goods, and scrolls to the requested item. `shop` selects a shop for
   * points.
   */
  private showOwn(shop = 0) {
    const { tabShop, tabShop1, boxOwn, boxPoint, listPoint } = this.uiView!;
    const { tabBelong, listItem } = this.uiView!;
    const page = tabShop.selectedIndex;
    boxOwn.visible = page < RARE && tabShop1.selectedIndex <= OWN;
    if (!boxOwn.visible) return;
    const shops = this.pointShops;
    boxPoint.visible = page === POINTS;
    if (page === POINTS && shop && !shops.has(shop)) this.tellUnlockLevel(shop);
    listPoint.array = [...shops].map(([id, name]) => ({ id, name }));
    listPoint.selectedIndex = Math.max(0, [...shops.keys()].indexOf(shop));
    listPoint.scrollTo(listPoint.selectedIndex);
    tabBelong.visible = page === SKINS;
    tabBelong.selectedIndex = page === SKINS ? this.wantedCamp : 0;
    this.DrawUI();
    const at = this.goodsOn(page).findIndex(({ dwBaseId }) => dwBaseId === this.wantedItem);
    listItem.scrollTo(Math.max(0, at));
  }

  /** The tab of the skins among which the requested one is. */
  private get wantedCamp(): number {
    const skin = goodsOf(TYPES[SKINS]!).find(({ dwBaseId }) => dwBaseId === this.wantedItem);
    return skin ? Number.parseInt(skin.yeqian, 10) - 1 : 0;
  }
  /** Tells the player when a requested shop unlocks. */
  private tellUnlockLevel(shop: number) {
    const goods = GetLB('shangcheng_cp').where({ type: TYPES[POINTS]!, ptTab: shop });
    const isLater = goods.every(({ openLev }) => openLev > GlobalData.MyLev());
    if (goods[0] && isLater) TipMsg.message(opensAt(goods, goods[0].ptTabName));
  }

  // ---- goods ------------------------------------------------------------------------------------

  DrawUI() {
    const lay = this.uiView;
    if (!lay || !this.isOpen) return;
    const page = lay.tabShop.selectedIndex;
    if (page < 0 || !lay.boxOwn.visible) return;
    const changing = this.changingOn(page);
    const goods = changing ? [] : this.goodsOn(page);
    this.showChanging(changing);
    lay.listItem.array = goods.map((row) => wareOf(row));
    lay.imgNull.visible = !changing && !goods.length;
    lay.boxCoin.visible = goods.length > 0;
    showPurse(goods[0], lay.imgCoin, lay.labNum);
    lay.labResetTime.visible = !changing && page === DAY;
    lay.boxCoin2.visible = !changing && page === GEMS;
    lay.imgCoin2.itemID = SPIRIT_SHARD;
    lay.labNum2.text = StrUtils.ShowCoinStr(GlobalData.data.GetBag.GetItemCnt(SPIRIT_SHARD));
    this.drawReset(goods);
  }

  /** Opens a shop with changing goods over the mall's own, or closes it. */
  private showChanging(shop: ShopRow | undefined) {
    const changing = MgrRDMall.getMe();
    const { boxContent, boxPoint } = this.uiView!;
    if (shop) changing.showIn(boxContent, shop);
    else if (changing.isOpen) changing.TurnOff(this);
    boxContent.top = shop && boxPoint.visible ? BELOW_POINTS : 0;
  }

  /** Some shops sell a reset of today's purchase limits. */
  private drawReset(goods: Goods[]) {
    const { btnReset, imgReCoin, labReCoin } = this.uiView!;
    const first = goods.find(({ canReset }) => canReset);
    btnReset.visible = !!first;
    if (!first) return;
    const [coin = '', price = ''] = first.resetCost;
    imgReCoin.coinType = Number(coin);
    labReCoin.text = price;
  }
  private OnClickReset() {
    const { tabShop, listPoint, labReCoin } = this.uiView!;
    const page = tabShop.selectedIndex;
    const subtype = page === POINTS ? listPoint.selectedItem.id : 0;
    const back = this.goodsOn(page).filter(({ canReset, id }) => canReset && purchases.of(id));
    if (!back.length) {
      TipMsg.StrErr('4.17', RestockCode.nothingBought);
      return;
    }
    const names = back.map(({ dwBaseId }) => CmnTable.GetItemLB(dwBaseId)?.name).join('、');
    const question = `花费${labReCoin.text}元宝，让今天买过的${names}重新上架吗？`;
    TipBox.STip(cStr(question, '#5c3b38', 26), handler(this, this.reset, [TYPES[page]!, subtype]));
  }
  private reset(shoptype: number, subtype: number) {
    this.send2svr('4.17', { shoptype, subtype }, ({ dwRet }) => {
      if (dwRet !== RestockCode.done) return;
      purchases.restock(restocked(shoptype, subtype).map(({ id }) => id));
      this.DrawUI();
    });
  }

  private goodsOn(page: number): Goods[] {
    const { listPoint, tabBelong } = this.uiView!;
    const goods = goodsOf(TYPES[page]!, page === POINTS ? listPoint.selectedItem?.id : ALL);
    if (page !== SKINS) return goods;
    const camp = `${tabBelong.selectedIndex + 1}`;
    return goods.filter(({ yeqian }) => yeqian.split('|').includes(camp));
  }

  protected override taps(): Taps<'shop'> {
    return {
      btnReset: this.OnClickReset,
      btnTip: () => PanelIntro.getMe().showDesc(RULES),
      btnFashion: () => GlobalRef.s_FashionShop.TurnOn(),
    };
  }
}
