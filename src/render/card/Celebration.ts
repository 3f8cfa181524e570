/**
 * Base of popups that celebrate a success, with light effects in the background. A tap anywhere
 * closes them.
 */

import { mainTimer, type Node, type PointerInput, type Timeline, type View } from '#engine';
import type { AniSK } from '../eff/animate/AniSK';
import { EffUtils } from '../eff/EffUtils';
import { StageMgr } from '../StageMgr';
import { TipsCmn } from '../tips/TipsCmn';

/** Views that include the piece `Celebration`. */
type Lit = View & { imgEff: Node; ani1: Timeline };

/** An effect with its first animation and the one that loops afterwards. */
type Light = readonly [effect: string, first: string, then: string];

export abstract class Celebration<V extends Lit, Data> extends TipsCmn<V, Data> {
  override readonly goesFirst = true;

  protected abstract readonly light: Light;
  /** Delay of the light in ms. */
  protected readonly lightDelay: number = 300;
  private readonly lights: AniSK[] = [];

  override InitLay() {
    StageMgr.GetMe().SetLayCfg(this.uiView!, { strict4Close: true, isMoment: true });
  }

  override Draw() {
    this.Closed();
    EffUtils.preload(this.light[0]);
    mainTimer.once(this.lightDelay, this, this.PlayEffect);
    this.uiView!.ani1.play(0, false);
  }

  override Closed() {
    mainTimer.clear(this, this.PlayEffect);
    for (const light of this.lights.splice(0)) light.dispose();
  }

  protected PlayEffect() {
    this.shineIn(this.uiView!.imgEff, this.light);
  }
  protected shineIn(box: Node, [effect, first, then]: Light) {
    const light = EffUtils.playSkEffect(box, effect, first);
    light.once('stopped', light, light.play, [then, true]);
    this.lights.push(light);
  }

  /** Ignores taps until the light has appeared. */
  override MClick(_input: PointerInput) {
    if (this.lights.length) this.TurnOff();
  }
}
