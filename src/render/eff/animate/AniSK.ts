/**
 * A skeletal effect, such as a burst, a glow or a frame around an icon. Removes itself after a
 * motion that plays once.
 */

import { mainTimer } from '#engine';
import { type Detail, GetLB } from '#logic/tables/CmnTable';
import { AniSKBase } from './AniSKBase';

export class AniSK extends AniSKBase {
  protected readonly kind = 'effect';
  /** Set to false to keep the effect after its end. */
  _stopDestroy = true;
  /** The table rows of its motions. */
  private _cfgTpl: Detail<'texiaoparm_cp'> | undefined;

  override get resID(): string {
    return super.resID;
  }
  override set resID(value: string | number) {
    const before = super.resID;
    super.resID = value;
    if (super.resID === before) return;
    this.queryMotionCfg();
    this.updateMotionCfg();
  }

  /** Plays a motion. Does nothing if it was the last one set, unless `force` is set. */
  override Change(motion: string, loop = true, force = false) {
    if (force || motion !== this.motion || loop !== this.loop) this.play(motion, loop);
  }

  override play(...how: Parameters<AniSKBase['play']>) {
    super.play(...how);
    this.updateMotionCfg();
  }

  protected override ended() {
    super.ended();
    if (this._stopDestroy) mainTimer.callLater(this, this.MComp);
  }

  /** A listener may have started another motion in the meantime. */
  private MComp() {
    if (this.IsMotionEnd) this.dispose();
  }

  private queryMotionCfg() {
    const id = Number.parseInt(this.resID, 10);
    this._cfgTpl = GetLB('texiaoparm_cp').find(id);
  }

  /**
   * Applies position, duration and blend mode from the table. A motion without a row keeps the
   * previous values.
   */
  private updateMotionCfg() {
    const config = this._cfgTpl?.[this.motion];
    if (!config) return;
    this.pivotX = config.pivotX || 0;
    this.pivotY = config.pivotY || 0;
    this.circleT = config.cycleTime;
    if (config.addBlend) this.blend = 'add';
  }
}
