/** Countdown in the `TimeLeft` of a page. */

import { handler, type Node } from '#engine';
import { TimerCountType } from '#enmu/type';
import { serverNow } from '#utils/player';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import type { ColorfulLab } from '../runtime/runtime/ColorfulLab';
import { GetTimeShowMod } from './timeLeft';

export class EventClock {
  private readonly clock = new TimerOfSvr(TimerCountType.CTT_Down);

  /** `over` is called when the time is up. */
  constructor(private readonly over?: () => void) {}

  /** Counts down to `endsAt`, in ms. Hides the label if that is 0: unknown so far, or over. */
  start(label: ColorfulLab | undefined, endsAt: number) {
    if (!label) return;
    (label.parent as Node).visible = !!endsAt;
    if (!endsAt) return this.stop();
    this.clock.ListenFun = handler(this, this.show, [label]);
    this.clock.StartRun(Math.max(0, endsAt - serverNow()));
  }
  stop() {
    this.clock.EndRun();
  }
  private show(label: ColorfulLab, left: number) {
    const { str, isShort } = GetTimeShowMod(left);
    Object.assign(label, { text: str, state: !isShort });
    if (left <= 0) this.over?.();
  }
}
