/** Banner of a race with its subject, time and dot. */

import { Box, handler } from '#engine';
import { TimerCountType } from '#enmu/type';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { Activity } from '#logic/entity/activities';
import { isAcross } from '#logic/entity/races';
import { resPath } from '#logic/loader/resTypes';
import { chinaDate } from '#utils/chinaDate';
import { DAY, HOUR } from '#utils/ms';
import { serverNow } from '#utils/player';
import { LT } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { TipMsg } from '../../tips/TipMsg';

export interface RaceBanner {
  tpl: Activity;
  dot: boolean;
  isOpen: boolean;
  /** When a running race ends or another one begins, in seconds; 0 until the server sends it. */
  changesAt: number;
}

/**
 * Ids of the texts for the clock and its state, and for the message about a race that hasn't
 * begun.
 */
const Text = {
  decided: 200443,
  prizes: 200444,
  over: 200235,
  soon: 200233,
  date: 200234,
  begins: 200236,
  notYet: 100917,
  days: 100973,
  hours: 101882,
} as const;
/**
 * The first colour is for a running race, the second for one that hasn't begun.
 */
const [GREEN, RED] = ['#08ee54', '#ff525e'];

export class RankListBox extends Box {
  private banner: RaceBanner | null = null;
  /**
   * One timer serves the box for whichever race it shows, so it has to be stopped before the race
   * changes.
   */
  private readonly timeEnd = new TimerOfSvr(TimerCountType.CTT_Down);

  created() {
    this.timeEnd.ListenFun = handler(this, this.loop);
    this.on('click', this, this.enter);
  }

  protected override showData(banner: RaceBanner | null) {
    this.banner = banner;
    // Comes before the null check: an emptied box would otherwise go on counting, and drawTime
    // would find no banner.
    this.timeEnd.EndRun();
    if (!banner) return;
    const { tpl, dot, isOpen, changesAt } = banner;
    // The picture is gray until the race is open, and of the description only the part before the
    // first "/n" is shown.
    this.fillChildren({
      item0: { skin: tpl.picRes ? resPath('uiBgs', tpl.picRes) : '', gray: !isOpen },
      title: { dataSource: { labName: tpl.name, imgkuafu: { visible: isAcross(tpl) } } },
      line: tpl.desc.split('/n')[0],
      imgTipProg: { visible: dot },
    });
    // Draws the time at once instead of waiting for the timer's first call.
    this.drawTime(changesAt * 1000 - serverNow());
    // A time already past, or a changesAt of 0, gives a negative difference, which is raised to 0
    // for the timer.
    this.timeEnd.StartRun(Math.max(0, changesAt * 1000 - serverNow()));
  }
  private loop(left: number) {
    // A box that is gone or off the stage stops its own timer; the next showData starts it again.
    if (this.destroyed || !this.displayed) this.timeEnd.EndRun();
    else this.drawTime(left);
  }

  /** In the last hour the ranking is final and the clock counts down to the prizes. */
  private drawTime(left: number) {
    const { isOpen, changesAt } = this.banner!;
    // The unit is chosen by length: less than a day is written with the text for hours, anything
    // longer with the one for days.
    const span = (ms: number) =>
      TimerOfSvr.FmtDateMs(LT(ms < DAY ? Text.hours : Text.days), ms, true);
    // These values remain for an open race whose time is up: no clock, and the closing text if the
    // server has sent a time.
    let [time, state] = ['', changesAt ? LT(Text.over) : ''];
    if (!isOpen) {
      // A race 30 hours away shows its date, one 10 hours away only that it begins soon.
      const isSoon = left < DAY;
      time = isSoon ? LT(Text.soon) : chinaDate(LT(Text.date), changesAt * 1000);
      state = isSoon ? '' : LT(Text.begins);
    } else if (left >= HOUR) [time, state] = [span(left - HOUR), LT(Text.decided)];
    else if (left > 0) [time, state] = [span(left), LT(Text.prizes)];
    // With 90 minutes left in an open race the clock has shown 30 minutes to the decision; with 40
    // left it shows 40 minutes to the prizes.
    const color = isOpen ? GREEN : RED;
    this.fillChildren({
      clock: { dataSource: { labTime: { text: time, color }, openState: state } },
    });
  }

  private enter() {
    const { tpl, isOpen } = this.banner!;
    // A closed race answers with a message only. For an open one, the kind of race selects which
    // of the two windows opens.
    if (!isOpen) TipMsg.messageLocal(Text.notYet);
    else if (isAcross(tpl)) GlobalRef.s_KuafuLimitRK.open(tpl);
    else GlobalRef.s_LimitRank.open(tpl);
  }
}
