/** Gifts for today's recharges. */

import { cascade, handler } from '#engine';
import { TimerCountType } from '#enmu/type';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { thingsOf } from '#logic/entity/ItemTool';
import { rechargeGiftsOf } from '#logic/entity/rechargeGifts';
import type { Row } from '#logic/tables/CmnTable';
import type { stDailyRechargeQuery, stDailyRechargeSync } from '#netData';
import { LHelp } from '#utils/LHelp';
import { LT } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Views, view } from '#views';
import type { Gift } from '../runtime/runtime/GiftRow';
import { firstToTake } from '../runtime/runtime/giftOrder';
import { TipMsg } from '../tips/TipMsg';
import { WelfarePage } from './WelfarePage';

/**
 * Keeps the latest recharge state from the server and turns it into a list of gifts, one for each
 * table row that fits the server's age in days. A full sync, a successful claim and the start of a
 * day go through SyncData, which replaces the state and refreshes the page. The red dot and
 * takesMoney are derived from the same gift list as the rows, so they can't disagree with what is
 * shown. A clock counts down to midnight while the page is open.
 */
const TODAY = 101967;
const YUAN = 100258;

export class MgrDayChongzhi extends WelfarePage<Views['leijichongzhi']> {
  private state: stDailyRechargeSync | undefined;
  private readonly clock = new TimerOfSvr(TimerCountType.CTT_Down, true, LHelp.s_TFmt1);

  constructor() {
    super(view('leijichongzhi'), 'DayRecharge');
  }

  protected override takes(): Takes {
    return {
      ...super.takes(),
      '28.29': this.dayBegins,
      '28.144': this.answered,
      '28.145': this.SyncData,
    };
  }
  private dayBegins() {
    // Only the claims and the sum are reset; other fields such as rbdlimit keep their value until
    // the next sync. Before the first sync there is nothing to reset.
    if (this.state) this.SyncData({ ...this.state, infos: [], rmb: 0 });
  }
  private answered({ index, errcode }: stDailyRechargeQuery) {
    if (errcode) TipMsg.StrErr('28.144', errcode);
    else if (this.state) {
      // The Set keeps an index from being listed twice if a full sync has already brought this
      // claim. A new array is built, so the previous state stays unchanged.
      const infos = [...new Set([...this.state.infos, index])];
      this.SyncData({ ...this.state, infos });
    }
  }
  private SyncData(state: stDailyRechargeSync) {
    this.state = state;
    this.refresh();
  }

  /** How much more the player can get from red packets. */
  getCaiZuanLimit(): number {
    return this.state?.rbdlimit ?? 0;
  }

  private get gifts(): Gift[] {
    const { rmb = 0, infos = [] } = this.state ?? {};
    return rechargeGiftsOf(GlobalData.data.SvrOpenDay).map((row) => {
      const { index, rechargeNum, text, rwd } = row;
      // With 60 paid, rows for 30 and 60 can be taken and a row for 100 stays open. A claimed row
      // is 'done' whatever the sum, as infos is checked first. Tapping a row that isn't reached
      // leads to the shop.
      const canTake = rmb >= rechargeNum;
      return {
        title: text,
        items: thingsOf(rwd),
        state: infos.includes(index) ? 'done' : canTake ? 'ready' : 'open',
        act: handler(this, canTake ? this.take : this.pay, [row]),
      };
    });
  }
  hasGift(): boolean {
    return this.gifts.some(({ state }) => state === 'ready');
  }
  private take({ index }: Row<'hd_dayleichong_cp'>) {
    this.send2svr('28.144', { index });
  }
  private pay() {
    GlobalRef.s_YBShopMgr.TurnOn();
  }

  override get takesMoney(): boolean {
    // A gift waiting to be taken comes first; without one, the page is about paying.
    return !this.hasGift();
  }

  override InitLay() {
    this.clock.ListenFun = handler(this, this.showTime);
  }
  private showTime(_left: number, text: string) {
    this.uiView!.labTime.text = text;
  }
  override Opened() {
    super.Opened();
    this.clock.runToMidnight();
    this.uiView!.listRwd.scrollTo(0);
    cascade(this.uiView!.listRwd, { time: 150, gap: 50 });
  }
  override Closed() {
    this.clock.EndRun();
  }
  protected draw() {
    const { listRwd, labToday } = this.uiView!;
    labToday.text = `${LT(TODAY)}${this.state?.rmb ?? 0}${LT(YUAN)}`;
    listRwd.array = firstToTake(listRwd, this.gifts);
  }
}
