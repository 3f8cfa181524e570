/** The base of popups that celebrate a success: light behind it all, and a tap anywhere closes them. */

import { mainTimer, type Node, type PointerInput, type Timeline, type View } from '#engine';
import type { AniSK } from '../eff/animate/AniSK';
import { EffUtils } from '../eff/EffUtils';
import { StageMgr } from '../StageMgr';
import { TipsCmn } from '../tips/TipsCmn';

/** Views of the piece `Celebration`. */
type Lit = View & { imgEff: Node; ani1: Timeline };

export abstract class Celebration<V extends Lit, Data> extends TipsCmn<V, Data> {
  /** The light: its effect, how that begins, and how it goes on. */
  protected abstract readonly light: readonly [effect: string, first: string, then: string];
  /** In ms. */
  protected readonly lightDelay: number = 300;
  private m_Sk: AniSK | undefined;

  override InitLay() {
    const lay = this.uiView!;
    StageMgr.GetMe().SetLayCfg(lay, { strict4Close: true, noShield: true });
    lay.on('click', this, this.MClick);
  }

  override Draw() {
    this.Closed();
    mainTimer.once(this.lightDelay, this, this.PlayEffect);
    this.uiView!.ani1.play(0, false);
  }

  override Closed() {
    mainTimer.clear(this, this.PlayEffect);
    this.m_Sk?.dispose();
    this.m_Sk = undefined;
  }

  private PlayEffect() {
    const [effect, first] = this.light;
    this.m_Sk = EffUtils.playSkEffect(this.uiView!.imgEff, effect, first);
    this.m_Sk.once('stopped', this, this.shine);
  }
  private shine() {
    this.m_Sk?.play(this.light[2], true);
  }

  /** Not before there was something to see. */
  override MClick(_input: PointerInput) {
    if (this.m_Sk) this.TurnOff();
  }
}
