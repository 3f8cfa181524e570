/** A light that runs around a board, from its first place on, and stops at one of them. */

import { mainTimer } from '#engine';
import { ESoundNames } from '#enmu/ESoundNames';
import { GlobalRef } from '#logic/cmn/GlobalRef';

interface Pace {
  /** How long it stays at the first place, in ms, and how much longer at each further one. */
  first: number;
  slower?: number;
  /** So many times it passes all places before it stops. */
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
    /** Lights one place, and no other. */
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
    const { at, places, target } = this;
    this.light(at);
    GlobalRef.s_Sound.PlayEffVoice(ESoundNames.ESoundNames_Wheel);
    if (at === target && this.steps >= this.pace.rounds * places) {
      this.arrived();
      return;
    }
    this.at = (at + 1) % places;
    // The way back to the first isn't counted.
    if (this.at) this.steps++;
    this.delay += this.pace.slower ?? 0;
    mainTimer.once(this.delay, this, this.step);
  }
}
