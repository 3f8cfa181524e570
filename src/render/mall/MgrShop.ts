/** The mall: goods of the day, a shop for each kind of points, gems, and what heroes wear for their looks. */

import { handler, mainTimer } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import { TimerCountType } from '#enmu/type';
import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { openShop } from '#logic/entity/changingShops';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import { type Goods, RARE as RARE_GOODS, TRADE as TRADE_GOODS } from '#logic/entity/mall';
import { purchases } from '#logic/entity/purchases';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { cStr } from '#utils/RichTextUtils';
import { LT, StrUtils } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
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
/** What the mall's own pages sell, by their places in the bar; the others have managers of their own. */
const TYPES = [5, 8, 2, 11];
/** Beside the goods of the day lie a shop whose goods change, and the fox's. */
const [OWN, CHANGING, FOX] = [0, 1, 2];
const CHANGING_TYPE = 1;
/** Width of a tab on the bar. */
const TAB = 110;

/** Where the medal of the robes hangs, and where beside a long name. */
const [ROBES, ROBES_ASIDE] = [330, 430];

const KEEPER = 102650;
const KEEPER_HEIGHT = 300;
const WORDS_MS = 6000;
/** Lines of the one who keeps the shop, parted by "|". */
const WORDS = 201160;
const RULES = 201161;
const RESET = 201163;
const NOTHING_BOUGHT = 3;
const RESTOCK = 201164;
/** Where the keeper or his cat have something else to say, and the page another name. */
const NAME = 290200;
const SIGNS: Record<number, { name: number; words: number }> = {
  [RARE]: { name: 290201, words: 290203 },
  [TRADE]: { name: 290202, words: 290204 },
};

/** In the shop for gems the player also sees how many stones he has to refine them. */
const REFINING_STONE = 206087;

export class MgrShop extends MgrCmn<Views['shop']> {
  override readonly opensWith = FunctionID.FID_Shangdian;
  override leavesOthers = true;

  /** The page and the shop for points that were asked for. */
  private m_MainID = DAY;
  private m_SubID = 0;
  /** An item that is looked for among the goods of the day. */
  private sought = 0;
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
      '28.29': this.dayBegan,
    };
  }
  protected override results(): Results {
    return { '4.18': this.DrawUI };
  }
  /** What others sell here is there anew: the player comes back to the entrance. */
  private dayBegan() {
    if (this.isOpen && this.uiView!.tabShop.selectedIndex >= RARE) this.OpenType(DAY);
  }

  // ---- open ----------------------------------------------------------------------------------------

  /** Opens a page, and on that for points or for the day one of its shops. */
  OpenType(page = DAY, shop = 0) {
    this.m_MainID = page >= DAY && page <= TRADE ? page : DAY;
    this.m_SubID = shop;
    if (this.isOpen) this.choosePage();
    this.TurnOn();
  }
  /** Opens the goods of the day where a thing lies. */
  openFor(thing = 0) {
    this.sought = thing;
    this.OpenType(DAY);
  }
  /** Opens the camp exchange, where a thing lies if one is looked for. */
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
    RedDotBinder.DBind(lay.imgTipShop, RedEm.RedEm_Shenmi1);
    RedDotBinder.DBind(lay.imgTipSuiji, RedEm.RedEm_Shenmi1);
  }
  protected override workAhead() {
    return this.uiView!.listItem.makeAhead(this.goodsOn(DAY).map((row) => wareOf(row)));
  }
  override drawLocks() {
    const { tabShop, tabShop1 } = this.uiView!;
    for (const [page, type] of [...TYPES, RARE_GOODS, TRADE_GOODS].entries()) {
      tabShop.items[page]!.visible = page === DAY || goodsOf(type).length > 0;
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

  /** Tells how long it is until the goods of the day are there anew. */
  private StartCounter() {
    this.m_Timer.ListenFun = handler(this, this.Run4Refresh);
    this.m_Timer.runToMidnight();
  }
  private Run4Refresh(_left: number, time: string) {
    this.uiView!.labResetTime.text = LT(RESTOCK, [time]);
  }

  private UpdateWords() {
    const { tabShop, labWords } = this.uiView!;
    const lines = LT(SIGNS[tabShop.selectedIndex]?.words ?? WORDS).split('|');
    labWords.text = lines[this.line++ % lines.length]!;
  }

  private choosePage() {
    const { tabShop } = this.uiView!;
    if (tabShop.selectedIndex === this.m_MainID) this.pageChosen();
    else tabShop.selectedIndex = this.m_MainID;
  }
  private pageChosen() {
    const { tabShop, boxTabs, tabShop1, labTitle, boxModel, btnFashion } = this.uiView!;
    const page = tabShop.selectedIndex;
    const shop = this.m_SubID;
    this.m_SubID = 0;
    labTitle.text = LT(SIGNS[page]?.name ?? NAME);
    // In the trade mall the cat has the word.
    boxModel.visible = page !== TRADE;
    // Its name is longer, and there is room where the keeper stood.
    btnFashion.x = page === TRADE ? ROBES_ASIDE : ROBES;
    this.UpdateWords();
    if (page < RARE) tabShop.closePages();
    if (page !== DAY) tabShop1.leave();
    // Before the other shops open, the mall's own one needs no tab.
    tabShop1.visible = page === DAY && tabShop1.items.some(({ visible }, at) => at && visible);
    if (page >= DAY) boxTabs.reveal(tabShop.items[page]!.x, TAB);
    if (page === DAY) this.chooseCorner(shop);
    this.showOwn(shop);
    this.sought = 0;
  }

  private get changingShop() {
    return openShop(CHANGING_TYPE, GlobalData.MyLev());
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
    if (corner === CHANGING) MgrRDMall.getMe().m_Lb = this.changingShop;
    if (corner === OWN) tabShop1.closePages();
    if (tabShop.selectedIndex === DAY) {
      this.showOwn();
      return;
    }
    // Who opens one of them from elsewhere comes to the page on which it lies.
    this.m_SubID = corner;
    tabShop.selectedIndex = DAY;
  }

  /** What the mall itself sells on the page, from the top or what is looked for; of the shops for points the one that was asked for. */
  private showOwn(shop = 0) {
    const { tabShop, tabShop1, boxOwn, boxPoint, listPoint } = this.uiView!;
    const { tabBelong, labResetTime, listItem } = this.uiView!;
    const page = tabShop.selectedIndex;
    boxOwn.visible = page < RARE && tabShop1.selectedIndex <= OWN;
    if (!boxOwn.visible) return;
    const shops = new Map(
      goodsOf(TYPES[POINTS]!).map(({ ptTab, ptTabName }) => [ptTab, ptTabName]),
    );
    boxPoint.visible = page === POINTS;
    if (page === POINTS && shop && !shops.has(shop)) this.tellWhen(shop);
    listPoint.array = [...shops].map(([id, name]) => ({ id, name }));
    listPoint.selectedIndex = Math.max(0, [...shops.keys()].indexOf(shop));
    listPoint.scrollTo(listPoint.selectedIndex);
    tabBelong.visible = page === SKINS;
    tabBelong.selectedIndex = 0;
    labResetTime.visible = page === DAY;
    this.DrawUI();
    const at = this.goodsOn(page).findIndex(({ dwBaseId }) => dwBaseId === this.sought);
    listItem.scrollTo(Math.max(0, at));
  }

  /** Why a shop that was asked for isn't here yet. */
  private tellWhen(shop: number) {
    const goods = GetLB('shangcheng_cp').where({ type: TYPES[POINTS]!, ptTab: shop });
    const isLater = goods.every(({ openLev }) => openLev > GlobalData.MyLev());
    if (goods[0] && isLater) TipMsg.message(opensAt(goods, goods[0].ptTabName));
  }

  // ---- what there is -------------------------------------------------------------------------------

  DrawUI() {
    const lay = this.uiView;
    if (!lay || !this.isOpen) return;
    const page = lay.tabShop.selectedIndex;
    if (page < 0 || !lay.boxOwn.visible) return;
    const goods = this.goodsOn(page);
    lay.listItem.array = goods.map((row) => wareOf(row));
    lay.imgNull.visible = !goods.length;
    lay.boxCoin.visible = goods.length > 0;
    showPurse(goods[0], lay.imgCoin, lay.labNum);
    lay.boxCoin2.visible = page === GEMS;
    lay.imgCoin2.itemID = REFINING_STONE;
    lay.labNum2.text = StrUtils.ShowCoinStr(GlobalData.data.GetBag.GetItemCnt(REFINING_STONE));
    this.drawReset(goods);
  }

  /** Some shops bring back for a price what was bought today. */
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
      TipMsg.StrErr('4.17', NOTHING_BOUGHT);
      return;
    }
    const names = back.map(({ dwBaseId }) => CmnTable.GetItemLB(dwBaseId)?.name).join('、');
    const words = cStr(LT(RESET, [labReCoin.text, names]), '#5c3b38', 26);
    TipBox.STip(words, handler(this, this.reset, [TYPES[page]!, subtype]));
  }
  private reset(shoptype: number, subtype: number) {
    this.send2svr('4.17', { shoptype, subtype });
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
