/** Light that runs around a board, starting at the first place, and stops at a given one. */

import { mainTimer } from '#engine';
import { ESoundNames } from '#enmu/ESoundNames';
import { GlobalRef } from '#logic/cmn/GlobalRef';

interface Pace {
  /** Time at the first place, and additional time at each further one, in ms. */
  first: number;
  slower?: number;
  /** Full rounds before it stops. */
  rounds: number;
}

export class RunningLight {
  private at = 0;
  private steps = 0;
  private delay = 0;
  private places = 0;
  private target = 0;

  constructor(
    private readonly pace: Pace,
    /** Lights this place only. */
    private readonly light: (at: number) => void,
    private readonly arrived: () => void,
  ) {}

  run(places: number, target: number) {
    Object.assign(this, { places, target, at: 0, steps: 0, delay: this.pace.first });
    mainTimer.once(this.delay, this, this.step);
  }
  stop() {
    mainTimer.clear(this, this.step);
  }

  private step() {
    const { at: place, places, target } = this;
    this.light(place);
    GlobalRef.s_Sound.PlayEffVoice(ESoundNames.ESoundNames_Wheel);
    if (place === target && this.steps >= this.pace.rounds * places) {
      this.arrived();
      return;
    }
    this.at = (place + 1) % places;
    // The step back to the first place isn't counted.
    if (this.at) this.steps++;
    this.delay += this.pace.slower ?? 0;
    mainTimer.once(this.delay, this, this.step);
  }
}
