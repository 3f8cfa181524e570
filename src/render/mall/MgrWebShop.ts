/** The trade mall. Each item is available once for the whole server, until all are restocked. */

import { handler } from '#engine';
import { TimerCountType } from '#enmu/type';
import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { TRADE } from '#logic/entity/mall';
import type { Messages } from '#netData';
import { SECOND } from '#utils/ms';
import { serverNow } from '#utils/player';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Views, view } from '#views';
import { RTNav } from '../runtime/runtime/RTNav';
import { goodsOf, wareOf } from './goods';
import { RarePage, type RareWare } from './RarePage';

const ASK = 17;
/** Minimum delay between requests in ms, in case the device's clock is ahead of the server's. */
const MIN_DELAY_MS = 5 * SECOND;

/**
 * The server's sales log drives this page. Opening it, a purchase result and the end of the
 * countdown each call request; synced stores the new log and restocking time, redraws and restarts
 * the countdown.
 */
export class MgrWebShop extends RarePage<Views['anwangshop']> {
  protected readonly soldOut = 200917;
  /** Number sold to any player, by goods. */
  private gotlog = new Map<number, number>();
  /** Next restocking, in seconds since 1970. */
  private refreshtime = 0;
  private readonly m_Timer = new TimerOfSvr(TimerCountType.CTT_Down, true, '[hh]:[mm]:[ss]');

  constructor() {
    super(view('anwangshop'));
  }
  override MgrInit() {
    // The 5 equals TRADE, the tab's position in MgrShop, so both have to change together.
    RTNav.AddNav('tabShop', 5, this, 'boxContent', GlobalRef.s_ShopMgr);
  }
  protected override takes(): Takes {
    return { ...super.takes(), '28.234': this.synced };
  }
  /**
   * Redrawing alone would not update the sold counts, since they come from gotlog, which only
   * synced replaces.
   */
  protected override results(): Results {
    // Bought, or another player was faster.
    return { '4.18': this.request };
  }

  private synced({ trademalllog, nextrefreshtime }: Messages['28.234']) {
    // The whole map is replaced, so goods missing from the new log count as unsold again.
    this.gotlog = new Map(trademalllog.map(({ itemid, itemcount }) => [itemid, itemcount]));
    this.refreshtime = nextrefreshtime;
    // The data above is kept even while the page is closed; only drawing and the countdown need
    // its nodes.
    if (!this.isOpen) return;
    this.DrawUI();
    this.count();
  }
  private request() {
    if (this.isOpen) this.send2svr('2.7', { thequerytype: ASK });
  }

  override Opened() {
    super.Opened();
    this.uiView!.labTime.text = '';
    this.request();
  }
  override Closed() {
    this.m_Timer.EndRun();
  }

  private count() {
    this.m_Timer.ListenFun = handler(this, this.Run4Refresh);
    // A restocking 2 seconds away still runs for 5, and so does a time already past or still 0.
    // Without this minimum, each end of the countdown could trigger the next request at once.
    this.m_Timer.StartRun(Math.max(MIN_DELAY_MS, this.refreshtime * SECOND - serverNow()));
  }
  private Run4Refresh(left: number, time: string) {
    this.uiView!.labTime.text = `刷新倒计时 ${time}`;
    if (left <= 0) this.request();
  }

  protected wares(): RareWare[] {
    return goodsOf(TRADE).map((tpl) => {
      const ware = wareOf(tpl);
      const { id: cointype, count: price } = ware.price;
      const gotted = this.gotlog.get(tpl.id) ?? 0;
      // The state depends on the count alone: 1 in the log with a limit of 1 shows 1/1 and is
      // sold, while no entry shows 0/1 and is open.
      return {
        ...ware,
        limit: `全服限购 ${gotted}/${tpl.limit}`,
        state: gotted ? 'sold' : 'open',
        goods: { tpl, limit: tpl.limit, gotted, price, cointype },
      };
    });
  }
}
