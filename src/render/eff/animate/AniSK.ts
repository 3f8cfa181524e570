/** An effect: a burst, a glow, a frame around an icon. One that plays once goes by itself when it has ended. */

import { mainTimer } from '#engine';
import { type Detail, GetLB } from '#logic/tables/CmnTable';
import { AniSKBase } from './AniSKBase';

export class AniSK extends AniSKBase {
  protected readonly kind = 'effect';
  /** False leaves an effect where it is when it has ended. */
  _stopDestroy = true;
  /** What the table says of its motions. */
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

  /** Plays a motion; the one that it was told last doesn't begin again, unless by `force`. */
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

  /** Whoever heard of the end may have begun another motion in the meantime. */
  private MComp() {
    if (this.IsMotionEnd) this.dispose();
  }

  private queryMotionCfg() {
    const id = Number.parseInt(this.resID, 10);
    this._cfgTpl = GetLB('texiaoparm_cp').find(id);
  }

  /** Places, times and blends the motion as the table says; one that it leaves out stays like the one before. */
  private updateMotionCfg() {
    const config = this._cfgTpl?.[this.motion];
    if (!config) return;
    this.pivotX = config.pivotX || 0;
    this.pivotY = config.pivotY || 0;
    this.circleT = config.cycleTime;
    if (config.addBlend) this.blend = 'add';
  }
}
