/**
 * Sells skins, grouped by the camps of their heroes. Skins may appear later, be withdrawn, or be
 * discounted for a while.
 */

import { handler, mainTimer } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { Entries } from '#logic/data/Entries';
import { summonFirst } from '#logic/entity/lackedHero';
import { CmnTable, GetLB, type Row } from '#logic/tables/CmnTable';
import type { stShizhuangshop, stSyncShizhuangShopData } from '#netData';
import { EconomySrv } from '#utils/EconomySrv';
import { SECOND } from '#utils/ms';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type ListRow, type Views, view } from '#views';
import { portraitOf } from '../boss/portraitOf';
import { MgrCmn } from '../MgrCmn';
import { RTNav } from '../runtime/runtime/RTNav';
import { BindLSTip } from '../scrollHints';
import { GetWayTip } from '../tips/GetWayTip';

/**
 * Lists the skins on sale for the selected camp and rebuilds the list twice a second while the
 * window is open. `sync` stores what the server announces together with the local arrival time,
 * and `timesOf` later turns the stored seconds into remaining milliseconds. `draw` filters the
 * table rows by that state, then `shown` derives the countdown, price and buttons of each row.
 * Times can be asked for only once a skin has stored state, which `isHere` checks first.
 */
type Robe = Row<'fashionshop_cp'>;

const FOR_SALE = 1;
/** The last two camps share a tab. */
const CHAOS = 4;
/**
 * Shorter than a second, so that discounts and withdrawals that run out locally show up soon
 * without a message from the server.
 */
const EACH_MS = 500;

interface PackState extends stShizhuangshop {
  /** Local time in ms. The server states times relative to it. */
  receivedAt: number;
}

export class MgrFashionMall extends MgrCmn<Views['fashionMall']> {
  override readonly opensWith = FunctionID.FID_FashionS;
  override leavesOthers = true;

  private readonly state = new Entries<PackState>('index');

  constructor() {
    super(view('fashionMall'));
  }
  override MgrInit() {
    RTNav.AddNav('tabRecharge', 'fashion', this, 'boxRecharge', GlobalRef.s_RechargeMgr);
  }
  protected override takes(): Takes {
    return {
      '4.1': this.sync,
      '2.62': this.draw,
      itemCmdUpdateBagItem: this.draw,
    };
  }
  private sync({ goodsInfos }: stSyncShizhuangShopData) {
    const receivedAt = Date.now();
    // The arrival time is renewed with each message, because the seconds in it count from this
    // message and not from an earlier one.
    this.state.update(goodsInfos.map((one) => ({ ...one, receivedAt })));
    this.draw();
  }

  override InitLay() {
    const { listItem, imgArrow, tabCamp } = this.uiView!;
    BindLSTip(listItem, imgArrow);
    tabCamp.selectHandler = handler(this, this.draw);
  }
  override drawLocks() {
    const isOpen = GlobalRef.s_FOpen.FunOK(FunctionID.FID_ZhuZhan);
    this.uiView!.tabCamp.items.forEach((item, at) => {
      // Tab indexes start at 0 and camps at 1. Indexes 0 to 2 stay visible, while index 3 (3 + 1 =
      // 4) needs the unlocked feature.
      item.visible = isOpen || at + 1 < CHAOS;
    });
  }
  override Opened() {
    const { tabCamp } = this.uiView!;
    // A tab that is already selected is kept. With no selection, `draw` would look for camp 0.
    if (tabCamp.selectedIndex < 0) tabCamp.selectedIndex = 0;
    this.draw();
    mainTimer.loop(EACH_MS, this, this.draw);
  }
  override Closed() {
    mainTimer.clear(this, this.draw);
  }

  private draw() {
    // Notices also arrive while the window is closed, and `sync` has stored its data by then, so
    // skipping the redraw loses nothing.
    if (!this.isOpen) return;
    const camp = this.uiView!.tabCamp.selectedIndex + 1;
    const robes = CmnTable.GetLBList('fashionshop_cp').filter(
      (robe) => robe.type === FOR_SALE && this.isHere(robe) && wearerOf(robe).camp === camp,
    );
    this.uiView!.listItem.array = robes.map((robe) => this.shown(robe));
  }
  private shown(robe: Robe): ListRow<'fashionMall', 'listItem'> {
    const skin = GetLB('shizhuang_cp').getDetail(robe.fashionID)!;
    const wearer = wearerOf(robe);
    const isHad = GlobalRef.s_CardDisTip.hasForGood(skin.itemID);
    // A skin is owned, waiting for its hero, or buyable. These cases exclude each other and decide
    // which of the buttons and labels below are visible.
    const isWaiting = !isHad && !!GlobalRef.s_CardDisTip.missingWearer(skin.itemID);
    const [comes, leaves, cheap] = this.timesOf(robe);
    // One text has to cover three countdowns: appearance goes before withdrawal, and withdrawal
    // before the discount. An owned skin can still show the first two.
    const time = comes
      ? `${timeText(comes)}后上架`
      : leaves
        ? `${timeText(leaves)}后下架`
        : cheap && !isHad
          ? `优惠还剩${timeText(cheap)}`
          : '';
    const full = EconomySrv.priceOf(robe.origGoodsID);
    const price = cheap ? EconomySrv.priceOf(robe.discGoodsID) : full;
    return {
      look: {
        clickHandler: handler(GlobalRef.s_CardDisTip, GlobalRef.s_CardDisTip.showFashion, [
          { fashionTpl: skin },
        ]),
        dataSource: { figure: portraitOf(Number(skin.modelUI)) },
      },
      wearer: wearer.name,
      name: skin.name,
      time,
      btnBuy: {
        visible: !isHad && !isWaiting,
        disabled: comes > 0,
        label: price,
        clickHandler: handler(this, this.buy, [robe]),
      },
      btnSummon: {
        visible: isWaiting,
        label: summonFirst(wearer),
        clickHandler: handler(GetWayTip.getMe(), GetWayTip.getMe().openHero, [
          { template: wearer.id },
        ]),
      },
      before: { visible: isWaiting || (!isHad && cheap > 0), text: isWaiting ? price : full },
      line: { visible: !isHad && !isWaiting && cheap > 0 },
      had: { visible: isHad, text: '已拥有' },
    };
  }
  /** Whether the server has announced the skin, and it wasn't withdrawn since. */
  private isHere(robe: Robe): boolean {
    const endtime = this.state.get(robe.id)?.endtime;
    // An `endtime` of 0 means no withdrawal is planned, so it must be told apart from a positive
    // one that has run down to 0.
    return endtime !== undefined && (!endtime || this.timesOf(robe)[1] > 0);
  }
  /** Times until the skin appears, is withdrawn, and loses its discount, in ms from now. */
  private timesOf({ id }: Robe): [comes: number, leaves: number, cheap: number] {
    const { begintime, endtime, rebateEndtime, receivedAt } = this.state.get(id)!;
    const passed = Date.now() - receivedAt;
    // With 60 seconds stated and 10,000 ms passed, 60 * 1000 - 10,000 leaves 50,000 ms. Past
    // times, and a stated 0, give 0, which callers read as "not pending".
    const left = (seconds: number) => Math.max(0, seconds * SECOND - passed);
    return [left(begintime), left(endtime), left(rebateEndtime)];
  }
  private buy(robe: Robe) {
    // Worked out again at the click, since the discount may have ended after the row was drawn.
    const [, , cheap] = this.timesOf(robe);
    EconomySrv.rechargeGoods(cheap ? robe.discGoodsID : robe.origGoodsID);
  }
}

/**
 * Skin and hero are linked by `sign`; the first card with the same one counts. Each skin on sale
 * needs such a card, or reading its camp fails.
 */
const wearerOf = ({ fashionID }: Robe) => {
  const { sign } = GetLB('shizhuang_cp').getDetail(fashionID)!;
  return GetLB('cards_cp').where({ sign })[0]!;
};
const timeText = (ms: number) => TimerOfSvr.ShowLeftStrBySec(ms);
