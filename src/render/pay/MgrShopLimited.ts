/** Daily, weekly and fortnightly packs with purchase limits. One of each kind is free. */

import { handler, storage } from '#engine';
import { ButtonIdDefine } from '#enmu/ButtonIdDefine';
import { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { TimerCountType } from '#enmu/type';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { owned } from '#logic/data/owned';
import {
  bundleOf,
  type DayPack,
  isBundle,
  packsFor,
  packsIn,
  ROUND_DAYS,
} from '#logic/entity/dayPacks';
import { thingsOf } from '#logic/entity/ItemTool';
import type { pbQuotaShopInfos } from '#netData';
import { EconomySrv } from '#utils/EconomySrv';
import { LHelp } from '#utils/LHelp';
import { SECOND } from '#utils/ms';
import { LT, StrUtils } from '#utils/StrUtils';
import { DAY } from '#utils/seconds';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type ListRow, type Taps, type Views, view } from '#views';
import { isDue } from '../base/duePages';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { RTNav } from '../runtime/runtime/RTNav';
import { BindLSTip } from '../scrollHints';
import { tabs } from './tabs';

/** Tabs with the type of their packs, their picture and their dot. */
const shelves = [
  { tag: 'oneday', kind: 1, picture: 'packs_day', dot: RedEm.RedEM_CZ_DAY },
  { tag: 'week', kind: 2, picture: 'packs_week', dot: RedEm.RedEM_CZ_WEEK },
  { tag: 'twoWeek', kind: 3, picture: 'packs_fortnight', dot: RedEm.RedEm_XianGou2Zhou },
] as const;
type Shelf = (typeof shelves)[number];
type Tag = Shelf['tag'];
/**
 * The first shelf is the daily one. Code below compares shelves with `today` by identity and falls
 * back to it when no tab is chosen, so the daily entry must stay first.
 */
const [today] = shelves;

const RARE_COIN = 400097;
/** Page of the mall where the coins from these packs are spent. */
const RARE_PAGE = 4;
/**
 * Value of `shiChang` that tells the bundle for several days from the one for a single day.
 */
const MANY_DAYS = 10;
/**
 * Distance of the list from the bottom in pixels, without and with the buttons for bundles below
 * it.
 */
const LIST_BOTTOM = { list: 118, bundles: 270 };

/** Result code of a claim. */
const DONE = 1;
const LIMIT = 100245;
const BOUGHT = 100293;
const SOLD_OUT = 101971;

export class MgrShopLimited extends MgrCmn<Views['xiangoushangcheng']> {
  override readonly opensWith = FunctionID.FID_Xianshishangdian;
  override leavesOthers = true;

  /** Number of purchases by goods; undefined until the server has answered. */
  private purchases: ReadonlyMap<number, number> | undefined;
  /** Kinds of packs that a bundle has brought, or still delivers each day. */
  private delivered: ReadonlySet<number> = new Set();
  private tag: Tag | '' = '';
  private readonly clock = new TimerOfSvr(TimerCountType.CTT_Down, true, LHelp.s_TFmt1);

  constructor() {
    super(view('xiangoushangcheng'));
  }
  override MgrInit() {
    RTNav.AddNav('tabRecharge', 'bD', this, 'boxRecharge', GlobalRef.s_RechargeMgr);
  }

  protected override takes(): Takes {
    return {
      '13.36': this.sync,
      '28.29': this.refresh,
      UIE_VipLevChange: this.refresh,
      UIE_ConInited: this.refresh,
      UIE_PLevChanged: this.refresh,
      itemCmdUpdateBagItem: this.drawCoins,
    };
  }
  /**
   * The message replaces the whole map, so goods that it leaves out count as not purchased.
   */
  private sync({ infos }: pbQuotaShopInfos) {
    this.purchases = new Map(infos.map(({ nrechargeid, ntimes }) => [nrechargeid, ntimes]));
    // An entry covers its kind if the server marks it as delivering, or if it is itself a
    // purchased bundle. The second test is needed for a message that names only the bundle: one
    // with ntimes 1 and ntype 1 gives the set {1}, which blocks both daily bundles.
    const covering = infos.filter(
      ({ nrechargeid, ntimes, nGiveDayPrize }) =>
        nGiveDayPrize || (ntimes && bundleOf(nrechargeid)),
    );
    this.delivered = new Set(covering.map(({ ntype }) => ntype));
    this.refresh();
  }
  /**
   * Drawing needs the open page, but the dots are updated even while it is closed.
   */
  private refresh() {
    if (this.isOpen) this.draw();
    this.ChkRDs();
  }

  // ---- packs ------------------------------------------------------------------------------------

  private all(kind: number): DayPack[] {
    return packsFor(kind, { day: GlobalData.data.SvrOpenDay, vip: GlobalData.VipLev });
  }
  /**
   * Bundles are left out because they have buttons of their own below the list.
   */
  private packs({ kind }: Shelf): DayPack[] {
    return this.all(kind)
      .filter((pack) => !isBundle(pack))
      .sort((one, other) => one.index - other.index);
  }
  /**
   * Gives 0 both for goods without a purchase and before the server has answered. A caller that
   * must tell these apart has to check `purchases` itself, as ChkRDs does.
   */
  private timesBought({ nrechargeid }: DayPack): number {
    return this.purchases?.get(nrechargeid) ?? 0;
  }
  /** Bundle of all daily packs, for one day or for several. */
  private bundle(isForMany: boolean): DayPack | undefined {
    // With true this finds a bundle whose `shiChang` is 10, with false the first bundle with
    // another value. Only daily packs are searched.
    return this.all(today.kind).find(
      (pack) => isBundle(pack) && isForMany === (pack.shiChang === MANY_DAYS),
    );
  }
  /** Not available if the player already has one of its packs, as they would pay for that twice. */
  private isSold(bundle: DayPack | undefined): boolean {
    // A missing bundle counts as sold. This disables its button, and drawBundles relies on it when
    // it reads the price of an enabled one.
    if (!bundle || this.delivered.has(bundle.type)) return true;
    // One purchase of the bundle itself or of a single pack in it is enough to block it; a stored
    // count of 0 doesn't.
    return [bundle.nrechargeid, ...packsIn(bundle)].some((id) => this.purchases?.get(id));
  }

  private ChkRDs() {
    const isOpen = GlobalRef.s_FOpen.FunOK(FunctionID.FID_Xianshishangdian);
    // Without the check for `purchases`, each free pack would look unclaimed until the first
    // answer, and its dot would light up too early.
    const isReady = !!this.purchases && isOpen && isDue(tabs.bD);
    const lit = shelves.filter(
      (shelf) =>
        isReady && this.packs(shelf).some((pack) => isFree(pack) && !this.timesBought(pack)),
    );
    for (const shelf of shelves) RedDotBinder.STip(this, shelf.dot, lit.includes(shelf));
    const whole = RedEm.RedEm_xianGou_MAIN;
    // The two general dots are lit as soon as one shelf is, since a length of 0 is falsy.
    for (const dot of [RedEm.RedEm_CZ_MAIN, whole]) RedDotBinder.STip(this, dot, lit.length);
    // The icon needs no dot for the free packs, as the shop already has one.
    GlobalRef.s_ActIcons.SetButtonStateMainLay(ButtonIdDefine.BID_SALABLE, isOpen, this);
  }

  // ---- page -------------------------------------------------------------------------------------

  openByTag(tag: Tag) {
    // The tag must be set before TurnOn, because `choose` reads it when the page opens. If the
    // page can't be opened the tag is cleared again, so that the next opening starts with the
    // daily tab.
    this.tag = tag;
    if (this.isOpen) this.choose();
    else if (!this.TurnOn()) this.tag = '';
  }
  override InitLay() {
    const { tabType, listItem, imgArrow, imgTip0, imgTip1, imgTip2 } = this.uiView!;
    BindLSTip(listItem, imgArrow);
    // Markers and shelves are matched by position: imgTip0 belongs to the first shelf, imgTip2 to
    // the third.
    [imgTip0, imgTip1, imgTip2].forEach((marker, at) => {
      RedDotBinder.DBind(marker, shelves[at]!.dot);
    });
    tabType.selectHandler = handler(this, this.chosen);
    this.clock.ListenFun = handler(this, this.drawTime);
    this.noteDay();
  }
  override Opened() {
    this.choose();
  }
  override Closed() {
    // Forgets the tab, so that an opening without a tag starts with the daily one.
    this.tag = '';
    this.clock.EndRun();
    this.noteDay();
    this.ChkRDs();
  }
  /** Stores the server day of the last visit. */
  private noteDay() {
    // The key begins with `s_Qid`, so another value of it has its own entry.
    storage.setItem(`${LoginDefine.s_Qid}XGSC`, `${GlobalData.data.SvrOpenDay}`);
  }

  private choose() {
    const index = shelves.findIndex(({ tag }) => tag === (this.tag || today.tag));
    const { tabType } = this.uiView!;
    // If the tab is already selected, there is no change of index to set off the select handler,
    // so `chosen` is called directly. Otherwise the assignment leads there.
    if (tabType.selectedIndex === index) this.chosen();
    else tabType.selectedIndex = index;
  }
  private chosen() {
    if (!this.isOpen) return;
    // Keeps the tag in step with a tab that the player has tapped.
    this.tag = this.shelf.tag;
    this.draw();
    // Scrolling belongs here and not in `draw`, which also runs after purchases and would then
    // throw the player back to the top.
    this.uiView!.listItem.scrollTo(0);
  }
  /**
   * An index outside the shelves, such as -1 for no selection, gives the daily shelf.
   */
  private get shelf(): Shelf {
    return shelves[this.uiView!.tabType.selectedIndex] ?? today;
  }

  private draw() {
    const { imgBg, listItem, pakBuyBox, btnShop, imgArrow } = this.uiView!;
    const { shelf } = this;
    const isToday = shelf === today;
    imgBg.skin = `ui/bgs/${shelf.picture}.jpg`;
    pakBuyBox.visible = isToday;
    btnShop.visible = isToday;
    listItem.bottom = isToday ? LIST_BOTTOM.bundles : LIST_BOTTOM.list;
    imgArrow.bottom = listItem.bottom;
    listItem.array = this.packs(shelf).map((pack) => this.shown(pack));
    this.drawBundles();
    this.drawCoins();
    // The countdown is restarted with each drawing because the time left depends on the shelf.
    this.clock.StartRun(this.timeLeft);
  }
  private shown(pack: DayPack): ListRow<'xiangoushangcheng', 'listItem'> {
    const bought = this.timesBought(pack);
    // With a limit of 3 and one purchase the row shows 1/3 and can be tapped. At 3/3 it turns
    // pale, and even a free pack then shows the disabled button with the text for purchased goods.
    const isLeft = bought < pack.count;
    const isGift = isFree(pack) && isLeft;
    // Both buttons share this handler; `take` decides whether the pack is claimed or paid for.
    const clickHandler = handler(this, this.take, [pack]);
    return {
      light: { visible: isGift },
      ground: { visible: !isGift, skin: `ui/baseImg/row${isLeft ? '' : '_pale'}.png` },
      lbName: pack.name,
      listItem: { array: thingsOf(pack.reward), alpha: isLeft ? 1 : 0.6 },
      count: `${LT(LIMIT)}：${bought}/${pack.count}`,
      btnFree: { visible: isGift, clickHandler },
      btnCharge: {
        visible: !isGift,
        disabled: !isLeft,
        label: isLeft ? pack.price : LT(BOUGHT),
        clickHandler,
      },
      dot: { visible: isGift },
    };
  }
  private drawBundles() {
    const { btnYj, btn7D } = this.uiView!;
    for (const button of [btnYj, btn7D]) {
      const bundle = this.bundle(button === btn7D);
      button.disabled = this.isSold(bundle);
      // Separates a bundle that was purchased from one that is blocked for another reason. After
      // buying the one for ten days, its own button says purchased and the other one sold out.
      const isOwned = !!this.purchases?.get(bundle?.nrechargeid ?? 0);
      button.label = button.disabled ? LT(isOwned ? BOUGHT : SOLD_OUT) : bundle!.price;
    }
  }
  private drawCoins() {
    // Changes of the bag also arrive while the page is closed, when there is no label to fill.
    if (this.isOpen) this.uiView!.labNum.text = StrUtils.ShowCoinStr(owned(RARE_COIN));
  }

  /** Time until the purchase limits are reset, in ms. */
  private get timeLeft(): number {
    const { SvrSecs, SvrOpenTime } = GlobalData.data;
    const round = ROUND_DAYS[this.shelf.kind]! * DAY;
    // Rounds are counted from the opening of the server, not from the calendar. With a round of
    // one day and 90000 s since the opening, the remainder is 3600 s, which leaves 82800 s or
    // 82800000 ms. Exactly at a reset the result is a full round, never 0.
    return (round - ((SvrSecs - SvrOpenTime) % round)) * SECOND;
  }
  private drawTime(_left: number, text: string) {
    this.uiView!.labTime.text = text;
  }

  protected override taps(): Taps<'xiangoushangcheng'> {
    return {
      btnYj: () => this.buy(this.bundle(false)),
      btn7D: () => this.buy(this.bundle(true)),
      btnShop: () => {
        GlobalRef.s_ShopMgr.OpenType(RARE_PAGE);
      },
    };
  }
  private take(pack: DayPack) {
    if (!isFree(pack)) return this.buy(pack);
    const { nrechargeid } = pack;
    // Counted at the tap and not in the answer. If a 13.36 with the new number arrives first, the
    // claim is still not added twice.
    const times = this.timesBought(pack) + 1;
    this.send2svr('13.37', { nrechargeid }, ({ dwRet }) => {
      if (dwRet !== DONE) return;
      // A new map is built because the field is read-only inside, and it also works if no list has
      // arrived yet.
      this.purchases = new Map([...(this.purchases ?? []), [nrechargeid, times]]);
      this.refresh();
    });
  }
  /**
   * Only starts the payment. The counts here change when the server sends 13.36. Nothing happens
   * if there is no such bundle.
   */
  private buy(pack: DayPack | undefined) {
    if (pack) EconomySrv.rechargeGoods(pack.nrechargeid);
  }
}

/**
 * Free packs are marked by a negative id. They are claimed with 13.37 and must not reach the
 * payment.
 */
const isFree = ({ nrechargeid }: DayPack) => nrechargeid < 0;
