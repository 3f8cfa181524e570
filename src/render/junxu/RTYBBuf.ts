/** Icon of a road buff with its remaining time. A tap shows the details. */

import { Box, handler, type Label, Tween } from '#engine';
import { TimerCountType } from '#enmu/type';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GetLB } from '#logic/tables/CmnTable';
import type { pbEscortBuff } from '#netData';
import { SECOND } from '#utils/ms';
import { serverSeconds } from '#utils/player';
import { TimerOfSvr } from '#utils/TimerOfSvr';

/** Remaining time at which the icon starts to blink. */
const LAST = 60 * SECOND;
const FADE = 300;

export const iconOf = (buff: number): string =>
  `ui/liangcaoxianxing/${GetLB('yunbiaobuff_cp').find(buff)?.buffRes}.png`;

/**
 * The countdown ties the methods together: showData starts it for a new buff, tick redraws the
 * text on its calls, and reaching zero is reported to s_JunXu through BuffEnd. Leaving the display
 * ends the run, so no tick works on a hidden icon.
 */
export class RTYBBuf extends Box {
  private readonly timer = new TimerOfSvr(TimerCountType.CTT_Down, true, '[h]:[mm]:[ss]');

  created() {
    this.timer.ListenFun = handler(this, this.tick);
    this.on('click', this, () => GlobalRef.s_JunXuBuf.TurnOn());
    this.on('undisplay', this, () => this.timer.EndRun());
  }

  protected override showData(buff: pbEscortBuff | null) {
    this.timer.EndRun();
    if (!buff) return;
    const icon = this.getChildByName('imgBuff')!;
    // A fade left over from the previous buff would go on lowering the alpha that the next line
    // sets back to 1.
    Tween.clearAll(icon);
    this.fillChildren({ imgBuff: { skin: iconOf(buff.buffid), alpha: 1 }, time: '' });
    // Both times are in seconds while the timer takes milliseconds: a buff ending 90 seconds from
    // now gives 90 * SECOND. An expired one gives zero or less, starts no timer and keeps its time
    // text empty.
    const left = (buff.endtick - serverSeconds()) * SECOND;
    if (left > 0) this.timer.StartRun(left);
  }

  private tick(left: number, text: string) {
    // Drops the hour only when it is a single leading zero: 0:05:09 becomes 05:09, while 10:05:09
    // stays whole.
    this.getChildByName<Label>('time')!.text = text.replace(/^0:/, '');
    if (!left) return GlobalRef.s_JunXu.BuffEnd();
    const icon = this.getChildByName('imgBuff')!;
    // Once the fade has begun the alpha is below 1, so later ticks do not start it again.
    if (left <= LAST && icon.alpha === 1) Tween.to(icon, { alpha: 0 }, FADE);
  }
}
