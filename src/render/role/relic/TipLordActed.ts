/** Celebrates a lord's awakening: the statue gets its colours, and he casts for the first time. */

import { brightness, mainTimer, shake, stopShake } from '#engine';
import { ESoundNames } from '#enmu/ESoundNames';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { LORDS, lordAt } from '#logic/entity/lords';
import { resPath } from '#logic/loader/resTypes';
import { LT } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { Celebration } from '../../card/Celebration';
import { StageMgr } from '../../StageMgr';
import { LordFigure } from './LordFigure';

/**
 * `Draw` sets up the home, the names and the grey statue and starts the sound. `PlayEffect` then
 * wakes him with a white flash and a shake, and `Closed` ends whatever of this still runs.
 * `MgrLord` sets the lord's index in `m_Data` before it opens this.
 */
const WORDS = 101835;
/** Time in ms until the climax of the sound, when the statue gets its colours. */
const WAKE_MS = 500;
/**
 * Shorter than the shake, so he is visible again after 80 ms while he still trembles until 300.
 */
const WHITE_MS = 80;
const WHITE = [brightness(255)];
const PUSH = { x: 0, y: 8 };
const PUSH_MS = 300;

export class TipLordActed extends Celebration<Views['shenqijihuotishi'], { index: number }> {
  protected readonly light = ['11017', 'show', 'loop'] as const;
  protected override readonly lightDelay = WAKE_MS;

  private readonly figure = new LordFigure();

  constructor() {
    super(view('shenqijihuotishi'));
  }

  override InitLay() {
    StageMgr.GetMe().SetLayCfg(this.uiView!, { isMoment: true, maxZOrder: true });
    this.uiView!.imgLord.addChild(this.figure);
  }

  override Draw() {
    super.Draw();
    const { imgHome, labname, labRelic } = this.uiView!;
    const { index } = this.m_Data!;
    const lord = lordAt(index)!;
    imgHome.skin = resPath('uiBgs', `lord_home_${index}.jpg`);
    // The lord is left out on purpose: an awake one would be drawn in colour at once, with nothing
    // left for `wake` to change.
    this.figure.show(lord, undefined);
    labname.text = lord.name;
    // One text holds the words for all lords, split by `|` in the order of `LORDS`; a missing part
    // leaves the label empty.
    labRelic.text = LT(WORDS).split('|')[LORDS.indexOf(index)] ?? '';
    GlobalRef.s_Sound.PlayEffVoice(ESoundNames.ESoundNames_UPSTAR);
  }

  protected override PlayEffect() {
    super.PlayEffect();
    const { boxLord } = this.uiView!;
    this.figure.wake();
    boxLord.filters = WHITE;
    shake(boxLord, PUSH, PUSH_MS);
    mainTimer.once(WHITE_MS, this, this.endFlash);
  }
  private endFlash() {
    this.uiView!.boxLord.filters = [];
  }

  override Closed() {
    super.Closed();
    // When closed within the 80 ms, the timer is dropped and the filter removed directly, or the
    // box would stay white.
    mainTimer.clear(this, this.endFlash);
    this.endFlash();
    stopShake(this.uiView!.boxLord);
  }

  override MClick() {
    this.TurnOff();
  }
}
