/**
 * Plays an effect on the node to which a scene attaches it:
 *
 *   <script runtime="render.runtime.runtime.EffBox" _effID="11020" _effMotion="texiao" />
 *
 * With two animations, "idle|show", the first one loops, and the second one is inserted between two
 * cycles every few seconds.
 */

import { combatTimer, type Handler, Script } from '#engine';
import { StrUtils } from '#utils/StrUtils';
import type { AniSK } from '../../eff/animate/AniSK';
import { EffUtils } from '../../eff/EffUtils';

export class EffBox extends Script {
  // Scenes set these properties as strings.
  _effID = '';
  _effMotion = 'texiao';
  /** Minimum time between two starts of the second animation, in ms; 0 alternates both. */
  _motionDelay: number | string = 3000;
  _rtSK: boolean | string = true;
  rotation: number | string = 0;

  private effect: AniSK | undefined;
  private motionStart = 0;

  override awake() {
    if (!this.aniSk) this.begin();
  }

  set effId(id: string | number) {
    this._effID = String(id);
    if (this.aniSk) this.aniSk.resID = id;
    else if (this.owner.displayed) this.begin();
  }

  /** Undefined if there is no effect, or if it has ended. */
  get aniSk(): AniSK | undefined {
    return this.effect?.parent ? this.effect : undefined;
  }

  /** Plays another animation; `removed` is called when one that doesn't loop has ended. */
  playMotion(motion: string, loop: boolean, removed?: Handler) {
    const effect = this.aniSk ?? this.play(motion);
    effect.off('cycle', this);
    effect.Change(motion, loop);
    if (removed && !loop) effect.once('removed', removed, removed.run);
  }

  private begin() {
    if (StrUtils.isEmpty(this._effID)) return;
    const [first = '', second] = this._effMotion.split('|');
    this.motionStart = combatTimer.now;
    this.play(first);
    if (second) this.effect!.on('cycle', this, this.cycled, [first, second]);
  }

  private play(motion: string): AniSK {
    const play = String(this._rtSK) === 'true' ? EffUtils.playSkEffect : EffUtils.playSkRtEff;
    this.effect = play(this.owner, this._effID, motion, true);
    this.effect.rotation = Number(this.rotation);
    return this.effect;
  }

  private cycled(first: string, second: string) {
    const delay = Number(this._motionDelay);
    const isSecond = this.effect!.motion === second;
    if (delay && isSecond) this.effect!.Change(first);
    if (combatTimer.now - this.motionStart < delay) return;
    this.motionStart = combatTimer.now;
    this.effect!.Change(delay || !isSecond ? second : first, true, true);
  }
}
