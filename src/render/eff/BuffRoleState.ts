/** A frame effect on a fighter, with a limited duration. */

import type { Handler } from '#engine';
import { AniEff } from './animate/AniEff';

export class BuffRoleState extends AniEff {
  constructor(private readonly _callback?: Handler) {
    super();
  }

  /** Ends the effect after `ms`; with 0 it stays. */
  updateTime(ms: number) {
    if (ms > 0) this.clock.once(ms, this, this.dispose);
  }

  override dispose() {
    if (this.destroyed) return;
    this.clock.clear(this, this.dispose);
    this._callback?.run();
    super.dispose();
  }
}
