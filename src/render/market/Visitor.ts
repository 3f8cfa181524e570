/** The customer at the counter: enters from the left, speaks, and leaves to the right. */

import { Ease, type Handler, handler, mainTimer, Tween } from '#engine';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import type { Views } from '#views';

export const PLACE = { away: -500, counter: 250, gone: 1200 };
const HEIGHT = 440;
/** The counter hides his legs. */
const FEET = 724;

const COMES_MS = 400;
const GOES_MS = 600;
/** Time in ms for which his reaction stays visible. */
const STAYS_MS = 2500;
const GROWS_MS = 268;
const SHRINKS_MS = 100;
/** Shake animation for a refusal. */
const SHAKE = { by: 6, ms: 60 };

export class Visitor {
  private model = 0;
  /** Whether he is visible but the deal is over. */
  isLeaving = false;

  constructor(private readonly view: Views['NiHongMiShi']) {}

  /** Whether he is at the counter or on the way there. */
  get isThere(): boolean {
    return this.view.npc.visible && !this.isLeaving;
  }

  look(model: number, raised = 0) {
    this.view.boxVisitor.y = FEET - raised;
    if (this.model === model) return;
    this.model = model;
    const { npc } = this.view;
    npc.destroyChildren();
    npc.addChild(FeatureUtils.getFigure(model, HEIGHT));
  }

  /** Positions him without animation. */
  place(isThere: boolean) {
    const { npc } = this.view;
    Tween.clearAll(npc);
    this.isLeaving = false;
    npc.visible = isThere;
    npc.x = isThere ? PLACE.counter : PLACE.away;
  }
  comes() {
    if (this.isThere) return;
    this.place(false);
    this.view.npc.visible = true;
    Tween.to(this.view.npc, { x: PLACE.counter }, COMES_MS, { ease: Ease.backOut });
  }
  /** Leaves after a moment. `gone` runs when he is out of sight. */
  leaves(gone: Handler) {
    if (!this.isThere) return;
    this.isLeaving = true;
    const { npc } = this.view;
    const done = handler(this, () => {
      this.place(false);
      gone.run();
    });
    Tween.completeAll(npc);
    Tween.to(npc, { x: PLACE.gone }, GOES_MS, { delay: STAYS_MS, done });
    mainTimer.once(STAYS_MS, this, this.silence);
  }
  shakes() {
    const { npc } = this.view;
    const { by, ms } = SHAKE;
    for (let i = 0; i < 4; i++) {
      const y = i % 2 ? 0 : by;
      Tween.to(npc, { y }, ms, { delay: i * ms });
    }
  }

  // ---- what he says -----------------------------------------------------------------------------

  says(words: string) {
    mainTimer.clear(this, this.silence);
    if (!words) return this.silence();
    // His reaction is hidden when he leaves.
    if (this.isLeaving) mainTimer.once(STAYS_MS, this, this.silence);
    const { imgWords, labWords } = this.view;
    Tween.clearAll(imgWords);
    imgWords.visible = true;
    imgWords.scale(0, 0);
    Tween.to(imgWords, { scaleX: 1, scaleY: 1 }, GROWS_MS, { ease: Ease.backOut });
    labWords.text = '';
    labWords.tickText(words);
  }
  private silence() {
    const { imgWords } = this.view;
    Tween.clearAll(imgWords);
    const done = handler(this, this.hush);
    Tween.to(imgWords, { scaleX: 0, scaleY: 0 }, SHRINKS_MS, { done });
  }
  /** Hides the text immediately. */
  hush() {
    mainTimer.clear(this, this.silence);
    Tween.clearAll(this.view.imgWords);
    this.view.imgWords.visible = false;
  }
}
