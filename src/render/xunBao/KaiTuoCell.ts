/** A chest of the camp in which medals accumulate: the free one, or that of the pioneers' pass. */

import { Box, handler } from '#engine';
import { RedEm } from '#enmu/RedEm';
import { TimerCountType } from '#enmu/type';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GetLB } from '#logic/tables/CmnTable';
import { SECOND } from '#utils/ms';
import { serverSeconds } from '#utils/player';
import { LT } from '#utils/StrUtils';
import { HOUR } from '#utils/seconds';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { RedDotBinder } from '../base/RedDotBinder';

export interface Supply {
  /** When it began to fill, in seconds since 1970. */
  startTime: number;
  /** Whether it belongs to the pioneers' pass. */
  isJY?: boolean;
}

const MEDAL = 701064;
const [A_HOUR, A_MINUTE] = [100598, 100618];
const CLOCK = '[hour]:[mm]:[ss]';

/**
 * The flag is the key of the table row: without isJY the rule comes from row 0, with it from row
 * 1.
 */
const ruleOf = ({ isJY = false }: Pick<Supply, 'isJY'>) =>
  GetLB('anbaoxuke_cp').getDetail(Number(isJY))!;
/**
 * Zero or negative once the chest is full. If the limit were 12 hours and filling began 11 hours
 * ago, 3600 would remain.
 */
export const secondsToFull = (chest: Supply): number =>
  chest.startTime + ruleOf(chest).limit - serverSeconds();
export const isFull = (chest: Supply): boolean => secondsToFull(chest) <= 0;

export class KaiTuoCell extends Box {
  private readonly timer = new TimerOfSvr(TimerCountType.CTT_Up, true, CLOCK);

  created() {
    this.timer.ListenFun = handler(this, this.drawTime);
  }

  /**
   * Without data nothing is drawn, since ruleOf() can't read a flag from null.
   */
  protected override showData(chest: Supply | null) {
    if (!chest) return;
    const { limit, perCount, perTime } = ruleOf(chest);
    this.fillChildren({
      icon1: { itemID: MEDAL },
      perGet: `+${perCount}/${LT(perTime === HOUR ? A_HOUR : A_MINUTE)}`,
      leiji: `最多存${limit / HOUR}小时`,
    });
    // The timer counts up in milliseconds from the time already passed, not from zero.
    this.timer.StartRun((serverSeconds() - chest.startTime) * SECOND);
    const dot = chest.isJY ? RedEm.RedEm_DOMAIN_RWD_2 : RedEm.RedEm_DOMAIN_RWD_1;
    // The chest of a locked pass also fills, but gets no dot before the pass is unlocked.
    const isOpen = !chest.isJY || GlobalRef.jieDouManager.isPaid;
    RedDotBinder.STip(this, dot, isOpen && isFull(chest));
  }

  private drawTime(passed: number) {
    const { limit, perCount, perTime } = ruleOf(this.dataSource as Supply);
    // Kept between 0 and the limit, so that a start slightly ahead of the server's clock doesn't
    // give a negative time. Beyond the limit, min returns the limit itself, so the comparison
    // below is exact and the timer ends.
    const time = Math.min(Math.max(0, passed / SECOND), limit);
    if (time === limit) this.timer.EndRun();
    // Only whole periods count: 2 medals per 3600 seconds give 4 after 9000 seconds, not 5.
    this.fillChildren({
      total: `${perCount! * Math.floor(time / perTime!)}`,
      time: TimerOfSvr.FmtDateMs(CLOCK, time * SECOND, true),
      bar: { value: time / limit },
    });
  }
}
