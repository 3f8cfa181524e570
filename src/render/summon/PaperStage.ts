/**
 * The animation before the cards: the circle closes, the lantern flares up, and the hall goes dark.
 */

import { type Channel, type Handler, mainTimer } from '#engine';
import { ESoundNames } from '#enmu/ESoundNames';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { Views } from '#views';
import { EffUtils } from '../eff/EffUtils';

const FLARE = 11036;
/** Start of the flare, and total duration in ms. */
const FLARE_MS = 500;
const DARK_MS = 1150;
/** First frame of the hall's entry animation. */
const ENTRY = 150;

export class PaperStage {
  private whenDark: Handler | undefined;
  private sounds: (Channel | undefined)[] = [];

  constructor(private readonly hall: { uiView: Views['zhaohuan'] | undefined }) {}

  get isPlaying(): boolean {
    return !!this.whenDark;
  }

  play(whenDark: Handler) {
    this.end();
    this.whenDark = whenDark;
    const { imgNight, ani1 } = this.hall.uiView!;
    imgNight.mouseEnabled = true;
    ani1.play(0, false);
    GlobalRef.s_SunmmonTab.tween2Hide();
    GlobalRef.s_FunEntry.hideChat(this, true);
    this.sounds = [GlobalRef.s_Sound.PlayEffVoice(ESoundNames.ZM_PAPER)];
    mainTimer.once(FLARE_MS, this, this.flare);
    mainTimer.once(DARK_MS, this, this.dark);
  }

  private flare() {
    EffUtils.playSkEffect(this.hall.uiView!.boxEffPaper, FLARE);
  }

  /** Shows the cards, with the hall still dark behind them. */
  private dark() {
    this.sounds.push(GlobalRef.s_Sound.PlayEffVoice(ESoundNames.ZM_VIDEO));
    this.call();
  }
  private call() {
    const { whenDark } = this;
    this.whenDark = undefined;
    whenDark?.run();
  }

  /** Skips to the cards. */
  skip() {
    if (!this.whenDark) return;
    mainTimer.clearAll(this);
    this.call();
  }

  /** Restores the hall's light. */
  end() {
    const { imgNight, ani1 } = this.hall.uiView!;
    this.skip();
    mainTimer.clearAll(this);
    for (const sound of this.sounds) sound?.stop();
    imgNight.mouseEnabled = false;
    ani1.play(ENTRY, false);
    GlobalRef.s_SunmmonTab.tween2Show();
    GlobalRef.s_FunEntry.hideChat(this, false);
  }
}
