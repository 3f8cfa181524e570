/** Shows rewards of the neon market. Any tap closes it. */

import { type Handler, mainTimer, Tween } from '#engine';
import { ESoundNames } from '#enmu/ESoundNames';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { stBaseItemInfo } from '#netData';
import { type Taps, type Views, view } from '#views';
import type { AniSK } from '../eff/animate/AniSK';
import { EffUtils } from '../eff/EffUtils';
import { StageMgr } from '../StageMgr';
import { TipsCmn } from '../tips/TipsCmn';

const LIGHT = '11008';
const LIGHT_DELAY = 100;
const [CELL, WIDEST] = [138, 560];

/**
 * `Draw` unfolds the background and, a moment later, starts a light that plays once and then goes
 * over into a loop. `Closed` ends whichever of them is waiting or running.
 */
export class LayGotNeonRwd extends TipsCmn<Views['NiHongJiangLi'], readonly stBaseItemInfo[]> {
  override readonly comesLast = true;
  private light: AniSK | undefined;
  private whenClosed: Handler | undefined;

  constructor() {
    super(view('NiHongJiangLi'));
  }

  override InitLay() {
    StageMgr.GetMe().SetLayCfg(this.uiView!, { isIgnore: true, noShield: true, noTween: true });
  }

  /** Doesn't open for an empty list. `closed` runs once. */
  OpenLay(items: readonly stBaseItemInfo[], closed?: Handler) {
    // Stored before opening, and replaces the handler of an earlier call.
    this.whenClosed = closed;
    if (items.length) this.open(items);
  }

  override Draw() {
    const { imgBg, listLay } = this.uiView!;
    const items = this.m_Data!;
    const { length } = items;
    // Fits the cells and the gaps between them: three items need 3 * 138 = 414 plus two gaps. From
    // five items on, the limit of 560 applies.
    listLay.width = Math.min(WIDEST, length * CELL + (length - 1) * listLay.spaceX);
    listLay.array = [...items];
    // Tweens left from an earlier drawing would work against the new ones.
    Tween.clearAll(imgBg);
    Object.assign(imgBg, { scaleY: 0, alpha: 0 });
    Tween.to(imgBg, { scaleY: 0.8, alpha: 0.4 }, 80);
    // Starts after the first tween, which ends at 80 ms, so the two don't overlap.
    Tween.to(imgBg, { scaleY: 1, alpha: 1 }, 120, { delay: 100 });
    // Drawing again would otherwise leave the former light under the new one.
    this.stop();
    mainTimer.once(LIGHT_DELAY, this, this.shine);
    GlobalRef.s_Sound.PlayEffVoice(ESoundNames.ESoundNames_GotItem);
  }
  private shine() {
    this.light = EffUtils.playSkEffect(this.uiView!.boxEff, LIGHT, 'show');
    this.light.clock = mainTimer;
    this.light.once('stopped', this, this.shineOn);
  }
  private shineOn() {
    this.light = EffUtils.playSkEffect(this.uiView!.boxEff, LIGHT, 'loop', true);
    this.light.clock = mainTimer;
  }
  private stop() {
    mainTimer.clear(this, this.shine);
    // The listener goes first, so that ending the light here can't start the loop.
    this.light?.offAll('stopped').dispose();
    this.light = undefined;
  }
  override Closed() {
    super.Closed();
    this.stop();
    const closed = this.whenClosed;
    // Cleared before it runs, because the handler may open this panel again with a new one, which
    // must be kept.
    this.whenClosed = undefined;
    closed?.run();
  }

  protected override taps(): Taps<'NiHongJiangLi'> {
    return { dianjiquyu: () => this.TurnOff() };
  }
}
