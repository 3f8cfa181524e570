/**
 * The bag: all items that aren't worn, by category. Also holds hero fragments and ornaments, which
 * the server manages separately.
 */

import { classOf } from '#classes';
import { handler, mainTimer } from '#engine';
import type { LocalEvents } from '#enmu/cmn/LocalEvents';
import { FunctionID } from '#enmu/FunctionID';
import { ContainerType } from '#enmu/item';
import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { byWorth, type CubeEntry } from '#logic/entity/cubeBag';
import type { EntityItem } from '#logic/entity/EntityItem';
import { type GemGroup, pickGems } from '#logic/entity/gems';
import { GetLB } from '#logic/tables/CmnTable';
import type { Messages, pbLSEquip, pbNoticeNormalBox, stQueryUsePieceRet } from '#netData';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { free } from '../free';
import { LayGotEasy } from '../item/LayGotEasy';
import { MgrEquipAutoSell } from '../item/MgrEquipAutoSell';
import { MgrCmn } from '../MgrCmn';
import { GameAction } from '../managers/GameAction';
import { BindLSTip } from '../scrollHints';
import { TipComposeHeroes } from '../tips/TipComposeHeroes';
import { TipMsg } from '../tips/TipMsg';
import { TipSuiPian } from '../tips/TipSuiPian';
import { cubesInBag } from './cubes';
import { Fragments } from './Fragments';
import { Ornaments } from './Ornaments';
import { byEquipment, byFragment, byGem, byItem, byOrnament, heroesOf } from './orders';
import { type InBag, isWaiting } from './runtime/RTCellBag';

// Item types
const EQUIPMENT = 1;
const AMULET = 20;
const GEM = 23;

/** Delay that combines several changes into one redraw, in ms. */
const REDRAW_MS = 200;

/** Star level of the first filter button for fragments. */
const FIRST_STAR = 2;
const CHOSEN = '#ffffff';
const NOT_CHOSEN = '#bcbcbc';
const ROW_GAP = { plain: 8, fragments: 38 };
const END = { plain: 120, foot: 250 };

/**
 * A message for TipMsg, unlike the next two numbers, which are actions for GameAction.
 */
const NOTHING_TO_COMPOSE = 102063;
const MERGE_AMULETS = 20;
const MELT = 167;

/**
 * Changes from the server don't touch the list directly: they may mark an item as new, and then
 * schedule a redraw. That redraw fills the selected page if the bag is open, and otherwise updates
 * just the red dots. The view can be missing while messages already arrive, so code on that path
 * checks uiView first.
 */
export class MgrBag extends MgrCmn<Views['bag']> {
  /**
   * These numbers are the indexes of the tabs and also of TEXTS, SOURCES and the dots in drawDots.
   * A new or moved page has to change in all of them together.
   */
  static readonly BT_Itm = 0;
  static readonly BT_Equip = 1;
  static readonly BT_SuiPian = 2;
  static readonly BT_Book = 3;
  static readonly BT_Gem = 4;

  /** Tab for the next opening. */
  m_OpenKind: number = MgrBag.BT_Itm;
  /** Index of the selected star filter for fragments; -1 for all. */
  AutoHeChengSelectedIdx = -1;

  /**
   * A changed fragment takes the same path as a bag item, so a new kind is marked as new too. Its
   * i64Id is its template id, which makes that comparison possible.
   */
  private readonly fragments = new Fragments((opItem) =>
    this.RpcUpdateBag({ type: 'ItmSubUpdateOrAdd', opItem, tplID: opItem.dwBaseId }),
  );
  /**
   * Ornaments are redrawn without being marked as new. Other pages learn of the change from the
   * event.
   */
  private readonly ornaments = new Ornaments(() => {
    this.redrawSoon();
    this.RpcTo('UIELSSync');
  });
  /** Items present when the player last looked, and those added since. */
  private seenItems = new Set<unknown>();
  /**
   * Ids to mark in the list. They stay here until the bag closes, so switching pages doesn't
   * remove the marks.
   */
  private readonly newItems = new Set<unknown>();

  constructor() {
    super(view('bag'));
  }

  /** Creates the manager of automatic sales, which also works while the bag is closed. */
  override MgrInit() {
    MgrEquipAutoSell.getMe();
  }

  /**
   * Both have a takes() of their own, which is why their message numbers don't appear in the one
   * below.
   */
  protected override listeners() {
    return [this.fragments, this.ornaments];
  }
  protected override takes(): Takes {
    return {
      '3.40': this.melted,
      '3.44': this.composed,
      '3.90': this.redrawSoon,
      '3.76': this.redrawSoon,
      '3.126': this.redrawSoon,
      UIE_RUNEUPDATE: this.redrawSoon,
      '3.178': ({ prizeitems }: pbNoticeNormalBox) => LayGotEasy.getMe().OpenLay(prizeitems),
      itemCmdUpdateBagItem: this.RpcUpdateBag,
    };
  }

  // ---- queries ---------------------------------------------------------------------------------

  get m_FragDic(): ReadonlyMap<number, EntityItem> {
    return this.fragments.all;
  }
  GetFragCnt(id: number): number {
    return this.fragments.all.get(id)?.dwCount ?? 0;
  }
  get Data(): readonly pbLSEquip[] {
    return this.ornaments.all;
  }
  GetLingshiBag(): readonly pbLSEquip[] {
    return this.ornaments.all;
  }
  FillShowArr(list: unknown[]) {
    list.push(...this.ornaments.entries());
  }
  /** Ornaments that can be dismantled or sold, unlike those with pending results. */
  spareOrnaments() {
    const { tens } = GlobalRef.s_Lingshiop;
    return this.ornaments.entries().filter(({ info }) => !tens.waitFor(info.onlyid));
  }

  /**
   * Fills groups with what it picks and returns whether that reaches the target. Levels 2, 1 and 1
   * with target 2 give true and one group: two gems of level 1.
   */
  getSelectItemsByScore(groups: GemGroup[], gems: EntityItem[], target = 2): boolean {
    return pickGems(groups, gems, target);
  }

  /** Compares cubes, the best first. */
  sortCubes(one: CubeEntry, other: CubeEntry): number {
    return byWorth(one, other);
  }

  // ---- opening ---------------------------------------------------------------------------------

  OpenBagByType(tab: number) {
    // An open bag switches its page right away. For a closed one, the number waits here until
    // BeforeTurnOn reads it.
    this.m_OpenKind = tab;
    if (this.isOpen) this.showRequestedTab();
    this.TurnOn();
  }

  override InitLay() {
    const { tabBagType, listItems, imgArrow } = this.uiView!;
    tabBagType.selectHandler = handler(this, this.tabChosen);
    BindLSTip(listItems, imgArrow);
  }

  override BeforeTurnOn() {
    this.showRequestedTab();
  }
  private showRequestedTab() {
    const { tabBagType } = this.uiView!;
    tabBagType.selectedIndex = this.m_OpenKind;
    // A request counts for one opening, so the next ordinary one starts with the items again.
    this.m_OpenKind = MgrBag.BT_Itm;
    // Called directly, so that the page is drawn even if the requested tab was already selected.
    this.tabChosen();
  }

  override Closed() {
    this.newItems.clear();
  }

  /**
   * Sets up everything that depends on the page before UpdateItms fills the list. Redraws after a
   * change call UpdateItms alone, so they keep these settings and the scroll position.
   */
  private tabChosen() {
    const { tabBagType, listItems, imgArrow, AutoBox, AutoBox1 } = this.uiView!;
    const { htmlDesc, labNone, btnSource, BtnMerge } = this.uiView!;
    const tab = tabBagType.selectedIndex;
    const isFragments = tab === MgrBag.BT_SuiPian;
    AutoBox.visible = isFragments || tab === MgrBag.BT_Gem;
    AutoBox1.visible = tab === MgrBag.BT_Book;
    this.drawStars();
    htmlDesc.text = TEXTS[tab]!;
    const { text, feature } = SOURCES[tab]!;
    // While the feature is closed, the text for an empty page says how to open it instead, and the
    // button that leads there is hidden.
    const isOpen = GlobalRef.s_FOpen.FunOK(feature);
    labNone.text = isOpen ? text : GlobalRef.s_FOpen.OpenDesc(feature);
    btnSource.visible = isOpen;
    BtnMerge.disabled = !isOpen;
    // The list ends higher, at 250 instead of 120, if a box with buttons needs room below it.
    listItems.bottom = AutoBox.visible || AutoBox1.visible ? END.foot : END.plain;
    imgArrow.bottom = listItems.bottom;
    listItems.spaceY = isFragments ? ROW_GAP.fragments : ROW_GAP.plain;
    listItems.rendered = false;
    this.UpdateItms();
    listItems.scrollTo(0);
  }

  private get gemTip() {
    return classOf('TipGemYiJian');
  }

  // ---- list ------------------------------------------------------------------------------------

  /** Redraws the selected page. */
  UpdateItms() {
    const { listItems, tabBagType, labCount, BtnHeCheng } = this.uiView!;
    const items = this.itemsOf(tabBagType.selectedIndex);
    // The marks must be set before the list gets the items, because the cells are drawn from them.
    for (const item of items) item.isNew = this.newItems.has(item.i64Id);
    // Drawing one page counts as seeing everything in the bag, whatever its page. The set is
    // rebuilt each time, so an item that has left and comes back later is new again.
    this.seenItems = new Set([
      ...GlobalData.data.GetBag.items.keys(),
      ...this.fragments.all.keys(),
    ]);
    listItems.array = items;
    BtnHeCheng.disabled = !items.length;
    labCount.text = `${items.length}`;
    this.drawDots();
  }

  private itemsOf(tab: number): InBag[] {
    const ofTab = (item: EntityItem) => tabOf(item) === tab;
    // filter returns a new array, so sorting it below leaves the bag's own order alone. Fragments
    // and gems ignore this array and come from their own sources.
    const items = [...GlobalData.data.GetBag.items.values()].filter(ofTab);
    if (tab === MgrBag.BT_SuiPian) return [...this.fragments.all.values()].sort(byFragment);
    if (tab === MgrBag.BT_Book) return [...items, ...GlobalRef.s_BookMgr.heaps].sort(byItem);
    if (tab === MgrBag.BT_Gem) return GlobalRef.s_GemMgr.GetGemBag().sort(byGem);
    if (tab !== MgrBag.BT_Equip) return items.sort(byItem);
    const ornaments = this.ornaments.entries().sort(byOrnament);
    const cubes = cubesInBag();
    // Three groups follow one another, and equipment and ornaments are sorted only among
    // themselves. The cast is needed because ornament entries have another shape than bag items.
    return [...items.sort(byEquipment), ...cubes, ...(ornaments as unknown as InBag[])];
  }

  RpcUpdateBag({ type, opItem }: Partial<LocalEvents['itemCmdUpdateBagItem']>) {
    // More of a known item keeps its id and isn't marked: 5 stones added to a stack of 20 stay
    // unmarked, while a first key gets a mark.
    const isAdded = type === 'ItmSubUpdateOrAdd' && opItem && !this.seenItems.has(opItem.i64Id);
    // Before the view exists nothing has been seen yet, so everything from the login would count
    // as new.
    if (isAdded && this.uiView) this.newItems.add(opItem.i64Id);
    this.redrawSoon();
  }
  private redrawSoon() {
    mainTimer.once(REDRAW_MS, this, this.redraw);
  }
  /**
   * A closed bag still needs its dot updated, for example if the player composes a hero and leaves
   * before the delayed redraw.
   */
  private redraw() {
    if (this.isOpen) this.UpdateItms();
    else this.drawDots();
  }

  /** Updates the red dots of the pages and of the bag. */
  private drawDots() {
    const items = [...GlobalData.data.GetBag.items.values(), ...this.fragments.all.values()];
    // The numbers of the pages with something to do. A waiting plain item and a waiting fragment
    // give 0 and 2, which light the first and the third dot.
    const waiting = new Set(items.filter(isWaiting).map(tabOf));
    RedDotBinder.STip(this, RedEm.RedEm_Beibao, waiting.size > 0);
    // The bag's own dot is set before this check, as it must also work before the bag was first
    // opened.
    if (!this.uiView) return;
    const { imgTipProp, imgTipEquip, imgTipCom, imgTipCooker, imgTipGem } = this.uiView;
    // The position of each dot is the number of its page, so the order matters.
    const dots = [imgTipProp, imgTipEquip, imgTipCom, imgTipCooker, imgTipGem];
    dots.forEach((dot, tab) => {
      dot.visible = waiting.has(tab);
    });
  }

  /** Melted pieces leave the bag with this message alone. */
  private melted({ items }: Messages['3.40']) {
    for (const id of items) GlobalData.data.GetBag.remove(id);
    // Sent once after all pieces are gone, so that listeners don't see a half-emptied bag.
    this.RpcTo('UIE_ItemsInit', { btPosition: ContainerType.CT_Normal });
  }

  // ---- composing heroes ------------------------------------------------------------------------

  /** A second tap on the same star resets the filter. */
  private chooseStar(at: number) {
    this.AutoHeChengSelectedIdx = at === this.AutoHeChengSelectedIdx ? -1 : at;
    // The filter affects only what composeAll sends. The list keeps showing all fragments, so it
    // isn't redrawn.
    this.drawStars();
  }
  private drawStars() {
    const { Btn0, Btn1, Btn2, Btn3, lab0, lab1, lab2, lab3, tabBagType } = this.uiView!;
    const labels = [lab0, lab1, lab2, lab3];
    [Btn0, Btn1, Btn2, Btn3].forEach((button, i) => {
      const isChosen = i === this.AutoHeChengSelectedIdx;
      // The stars share their page with no other, although the compose button also serves the
      // gems.
      button.visible = tabBagType.selectedIndex === MgrBag.BT_SuiPian;
      button.getChildByName('select')!.visible = isChosen;
      labels[i]!.color = isChosen ? CHOSEN : NOT_CHOSEN;
    });
  }

  private composeAll() {
    // The same button serves the gem page, where it opens the dialog for gems instead.
    if (this.uiView!.tabBagType.selectedIndex === MgrBag.BT_Gem) {
      this.gemTip.getMe().openByQuery();
      return;
    }
    // The second button has index 1 and means three stars. Without a filter this gives 1, which
    // isAny keeps from being used.
    const star = this.AutoHeChengSelectedIdx + FIRST_STAR;
    const isAny = this.AutoHeChengSelectedIdx < 0;
    // itemcount is the number of heroes, not of fragments. At 50 per hero, 120 fragments ask for 2
    // and leave 20. Kinds that don't suffice for one hero give 0 and drop out.
    const useinfos = [...this.fragments.all.values()]
      .filter((one) => heroesOf(one) && (isAny || one.fragTpl!.starNum === star))
      .map((one) => ({ itemid: one.dwBaseId, itemcount: heroesOf(one) }));
    // An empty request is never sent; the player gets a message instead.
    if (useinfos.length) this.send2svr('3.43', { useinfos });
    else TipMsg.messageLocal(NOTHING_TO_COMPOSE);
  }

  private composed({ thecode, heros }: stQueryUsePieceRet) {
    TipMsg.StrErr('3.44', thecode);
    // Any code but 0 means failure, and then the tips stay open.
    if (thecode) return;
    // The window for gains shows items, so each hero is replaced by the item that its table row
    // names in actID.
    const items = heros.map(({ itemid, itemcount }) => {
      return { dwBaseId: Number(GetLB('cards_cp').getDetail(itemid)!.actID), dwCount: itemcount };
    });
    // The heroes themselves, who may introduce themselves first, can arrive after this answer.
    mainTimer.callLater(LayGotEasy.getMe(), LayGotEasy.getMe().OpenLay, [items]);
    TipSuiPian.getMe().TurnOff();
    TipComposeHeroes.getMe().TurnOff();
  }

  protected override taps(): Taps<'bag'> {
    return {
      Btn0: () => this.chooseStar(0),
      Btn1: () => this.chooseStar(1),
      Btn2: () => this.chooseStar(2),
      Btn3: () => this.chooseStar(3),
      BtnHeCheng: this.composeAll,
      ...free({
        btnVault: () => GlobalRef.s_Cangku.TurnOn(),
        btnSellEquips: () => MgrEquipAutoSell.getMe().TurnOn(),
        btnMelt: () => GameAction.doAction(MELT),
        BtnMerge: () => GameAction.doAction(MERGE_AMULETS),
        btnSource: () =>
          GameAction.doAction(SOURCES[this.uiView!.tabBagType.selectedIndex]!.action),
      }),
    };
  }
}

/** What 云川 says on each page. */
const TEXTS = [
  '东西都在，就是我有点挤不出来。',
  '刀枪不长眼，我都捆好了。',
  '碎片是散了的名字，拼齐了他就来。',
  '护符要贴身放，别和包子放一起。',
  '亮的都在这儿，数过两遍了。',
];

/** Where to get what an empty page could hold: the action that leads there, and its feature. */
const SOURCES = [
  { text: '这里还空着，去外面走走吧', action: 2, feature: 0 },
  { text: '关卡里的对手带着装备，去赢几件吧', action: 2, feature: 0 },
  { text: '许愿祭坛有伙伴在等你，40级起还有碎片', action: 130, feature: FunctionID.FID_Xuyuan },
  { text: '征战积分换得到护符，去挑一个吧', action: 121, feature: FunctionID.FID_HuFu },
  { text: '晶核副本里的石头会发光，去挖几颗吧', action: 31, feature: FunctionID.FID_GemIns },
];

/**
 * The template for fragments decides first, whatever the item's type. Anything unknown, even
 * without a table row, lands on the first page, so that no item disappears from the bag.
 */
function tabOf({ baseInfo, fragTpl }: EntityItem): number {
  if (fragTpl) return MgrBag.BT_SuiPian;
  if (baseInfo?.type === EQUIPMENT) return MgrBag.BT_Equip;
  if (baseInfo?.type === AMULET) return MgrBag.BT_Book;
  return baseInfo?.type === GEM ? MgrBag.BT_Gem : MgrBag.BT_Itm;
}
