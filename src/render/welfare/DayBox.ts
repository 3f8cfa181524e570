/** A day with its gift. The frame pulsates while it can be claimed. */

import { type Image, mainTimer, Tween } from '#engine';
import { RTIconGridWithName1 } from '../runtime/runtime/RTIconGridWithName1';

const FADE_MS = 1000;
const EACH_MS = 2500;

export class DayBox<Day> extends RTIconGridWithName1<Day> {
  created() {
    mainTimer.loop(EACH_MS, this, this.flash);
  }

  private flash() {
    const frame = this.part<Image>('LEDborder');
    if (!this.displayed || !frame?.visible) return;
    Tween.to(frame, { alpha: 0 }, FADE_MS);
    Tween.to(frame, { alpha: 1 }, FADE_MS, { delay: FADE_MS });
  }
}
