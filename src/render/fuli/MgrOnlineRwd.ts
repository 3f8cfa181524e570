/** Small gifts for the time spent online. */

import { handler, mainTimer } from '#engine';
import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import { thingsOf } from '#logic/entity/ItemTool';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import type { pbOnlineRewardInfo } from '#netData';
import { SECOND } from '#utils/ms';
import { LT } from '#utils/StrUtils';
import { MINUTE } from '#utils/seconds';
import { RedDotBinder } from '../base/RedDotBinder';
import type { Gift } from '../runtime/runtime/GiftRow';
import { GiftWindow } from '../windows/GiftWindow';

/**
 * Lists gifts that come due after a certain time online and switches the red dots for them. The
 * server reports the state with 28.44, and between reports the online time is carried on with the
 * local clock. `updateInfo` stores both, redraws and calls `watch`, which waits for the next gift
 * with a single timer. A new day, 28.29, takes the same path with the counters at zero. While the
 * window is open, a second timer redraws it every second.
 */
const TODAY = 200360;
const MINUTES = 100618;
const DOTS = [RedEm.TimeGifts, RedEm.RedEm_FULI_MAIN];

export class MgrOnlineRwd extends GiftWindow {
  private state: pbOnlineRewardInfo = { onlinesec: 0, prizegotdata: 0, period: 1, awardgot: [] };
  /** Local time of the server's last report, in ms. */
  private reportedAt = 0;

  protected override takes(): Takes {
    return { '28.44': this.updateInfo, '28.29': this.dayBegins, UIE_ConInited: this.watch };
  }
  private dayBegins() {
    this.dayEnds();
    // `period` is kept, so the rows stay those of the same stage until the server reports another.
    this.updateInfo({ ...this.state, onlinesec: 0, awardgot: [] });
  }
  private updateInfo(state: pbOnlineRewardInfo) {
    this.state = state;
    this.reportedAt = Date.now();
    this.redraw();
    this.watch();
  }
  /** Sets the dots when the next gift is due. */
  private watch() {
    const { awardgot } = this.state;
    const left = this.rows.filter(({ index }) => !awardgot.includes(index));
    // With unclaimed gifts at 300 and 600 seconds and 240 seconds online, this gives 60,000 ms.
    // When nothing is left, the minimum is Infinity: the dots go out, and the length check below
    // keeps that value away from the timer.
    const wait = Math.min(...left.map(({ time }) => time * SECOND)) - this.OnlineTimeMS;
    for (const dot of DOTS) RedDotBinder.STip(this, dot, wait <= 0);
    // A report or a new connection can come while a timer is still pending, so the old one goes
    // first.
    mainTimer.clear(this, this.watch);
    if (wait > 0 && left.length) mainTimer.once(wait, this, this.watch);
  }

  get OnlineTimeMS(): number {
    // An `onlinesec` of 100 that was reported 5 seconds ago gives 105,000.
    return this.state.onlinesec * SECOND + Date.now() - this.reportedAt;
  }
  private get rows(): Row<'zaixian_cp'>[] {
    return GetLB('zaixian_cp').where({ stage: this.state.period });
  }
  /** Whether any of today's gifts is unclaimed. */
  get canShow(): boolean {
    return this.rows.some(({ index }) => !this.state.awardgot.includes(index));
  }

  override Opened() {
    super.Opened();
    mainTimer.loop(SECOND, this, this.redraw);
  }
  override Closed() {
    mainTimer.clear(this, this.redraw);
  }
  protected shown() {
    const seconds = Math.floor(this.OnlineTimeMS / SECOND);
    const have = Math.floor(seconds / MINUTE);
    const gifts = this.rows.map(({ index, time, rwd }): Gift => {
      // Compares seconds, whereas the progress shown is in whole minutes: at 299 seconds, a gift
      // for 300 is locked at 4 of 5.
      const open = seconds >= time ? 'ready' : 'locked';
      return {
        title: `${time / MINUTE}${LT(MINUTES)}`,
        have,
        need: time / MINUTE,
        items: thingsOf(rwd),
        state: this.state.awardgot.includes(index) ? 'done' : open,
        act: handler(this, this.take, [index]),
      };
    });
    return { title: '在线奖励', note: LT(TODAY, [have]), gifts };
  }
  private take(prizeindex: number) {
    this.send2svr('28.45', { prizeindex });
  }
}
