/**
 * The player's stall in the auction house, with listings and earnings. The server sends them at
 * login.
 */

import { handler } from '#engine';
import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { AuctionItem, OwnStall } from '#logic/cusCmd/BourdeRet';
import { DONE, phaseOf, Query } from '#logic/entity/auction';
import type { Messages, pbAuctionLogType } from '#netData';
import { serverSeconds } from '#utils/player';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { TipBox } from '../msgBox/TipBox';
import { dropGone, withGone } from '../runtime/goneRows';
import { RTNav } from '../runtime/runtime/RTNav';
import { BindLSTip } from '../scrollHints';
import { TipMsg } from '../tips/TipMsg';
import { LayBourseGo } from './LayBourseGo';
import { LayBourseTip } from './LayBourseTip';
import { isSeller } from './MgrTransaction';
import { tradedIn } from './traits';

const TAKE_DOWN = 200850;

/** Messages for successful requests. */
const successes: Record<number, number> = {
  [Query.list]: 200844,
  [Query.takeDown]: 200847,
  [Query.takeBack]: 200848,
  [Query.relist]: 200849,
  [Query.withdraw]: 101838,
};

/**
 * Keeps what sync receives, even while the page is closed, because the red dots and the page of
 * s_Transaction depend on it too. Requests go out through send or the dialog. Their results arrive
 * in answered, while the changed listings come separately and replace the old ones as a whole.
 */
export class MgrStall extends MgrCmn<Views['JiaoYiSuo4']> {
  lots: readonly AuctionItem[] = [];
  gold = 0;
  log: readonly pbAuctionLogType[] = [];

  constructor() {
    super(view('JiaoYiSuo4'));
  }

  override MgrInit() {
    RTNav.AddNav('TabStall', 0, this, 'boxContent', GlobalRef.s_Transaction);
  }
  protected override takes(): Takes {
    return {
      '4.3': this.answered,
      '4.6': this.sync,
      '28.56': () => GlobalRef.s_Transaction.draw(),
    };
  }

  private sync({ itms, gold, logs }: OwnStall) {
    this.lots = itms;
    this.gold = gold;
    this.log = logs;
    RedDotBinder.STip(this, RedEm.RedEm_BourseTab, gold > 0);
    // Earnings of 50 light the dot of the tab in any case, but this second one only if isSeller
    // agrees.
    RedDotBinder.STip(this, RedEm.RedEm_Bourse, gold > 0 && isSeller());
    GlobalRef.s_Transaction.draw();
    // Uses the listings stored above, so it can't move in front of them.
    if (this.hasExpired) LayBourseGo.getMe().remind();
    this.draw();
  }
  get hasExpired(): boolean {
    const now = serverSeconds();
    return this.lots.some((lot) => phaseOf(lot, now).phase === 'expired');
  }

  private answered({ auerymsg, thecode }: Messages['4.3']) {
    const words = successes[auerymsg?.querytype ?? 0];
    // Skips answers to requests without an entry in successes, such as purchases and favourites.
    if (!words) return;
    if (thecode === DONE) {
      TipMsg.messageLocal(words);
      // The flag tells the dialog whether a new listing was made, as opposed to a change to an
      // existing one.
      LayBourseTip.getMe().close(auerymsg!.querytype === Query.list);
    } else this.ask();
  }

  /** Requests an update of all listings. */
  ask() {
    if (this.isOpen) this.send2svr('4.2', { querytype: Query.own });
  }

  // ---- page -------------------------------------------------------------------------------------

  override InitLay() {
    BindLSTip(this.uiView!.listRwd, this.uiView!.imgArrow);
  }
  override Opened() {
    this.ask();
    // Shows the stored listings until the answer comes.
    this.draw();
    if (this.lots.length) GlobalRef.s_TabExchange.say('没人出价？我陪它再等等。');
  }
  private draw() {
    if (!this.isOpen) return;
    const { listRwd, imgnull } = this.uiView!;
    // After the last one has gone, the placeholder leads to the next.
    if (!this.lots.length) dropGone(listRwd);
    // The rows are matched by the id of the listing, as their positions shift when one disappears.
    listRwd.array = withGone(listRwd, this.lots, ({ itemoid }) => itemoid);
    imgnull.visible = !this.lots.length;
  }

  takeDown(lot: AuctionItem) {
    // Sent only after the player has confirmed, unlike takeBack, which is sent immediately.
    TipBox.STip(LT(TAKE_DOWN), handler(this, this.send, [Query.takeDown, lot]));
  }
  takeBack(lot: AuctionItem) {
    this.send(Query.takeBack, lot);
  }
  private send(querytype: number, { itemoid, auctiontype }: AuctionItem) {
    // The lock belongs to s_Transaction, and MgrSellItm looks at it as well. If it is taken, the
    // tap has no effect.
    if (GlobalRef.s_Transaction.requestLock.acquire())
      this.send2svr('4.2', { querytype, parm1: itemoid, parm2: auctiontype });
  }
  share({ itemoid }: AuctionItem) {
    this.send2svr('4.2', { querytype: Query.share, parm1: itemoid });
  }
  /** Offers the whole listing again. */
  relist(lot: AuctionItem) {
    const { itemoid: parm1, itemid: parm4, itemcnt } = lot;
    // Minimum and maximum are equal, so a listing of 20 can only be offered again as 20.
    LayBourseTip.getMe().open({
      ...tradedIn(lot),
      minCount: itemcnt,
      maxCount: itemcnt,
      // The parameters are placed differently from those of Query.list: the price is parm2 instead
      // of parm4, the days are parm3, and parm4 holds the item id. The count isn't sent.
      request: ({ price, days, shares }) => ({
        querytype: Query.relist,
        parm1,
        parm2: price,
        parm3: days,
        parm4,
        parm6: shares,
      }),
    });
  }

  protected override taps(): Taps<'JiaoYiSuo4'> {
    return { btnSell: () => GlobalRef.s_Transaction.showGoods() };
  }
}
