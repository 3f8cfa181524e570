/** The pond of the wish altar, with figures of possible heroes and the animation of a wish. */

import { type Handler, mainTimer } from '#engine';
import type { EntityCard } from '#logic/entity/EntityCard';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import type { Views } from '#views';

const HEIGHT = 312;
/** Distance from the centre if there are two figures. */
const ASIDE = 135;
/** Scale of a chosen hero's lotus. */
const LARGER = 1.2;
/** Duration of the wish animation in ms. */
const WISH_MS = 550;

export class Pond {
  private shown: readonly (number | EntityCard)[] = [];
  private whenWished: Handler | undefined;

  constructor(private readonly view: Views['longshenjitan1']) {}

  /** Shows one or two figures, given as models or as the chosen hero. */
  show(figures: readonly (number | EntityCard)[]) {
    const { boxLotus0, boxLotus1, boxModel0, boxModel1, boxPond } = this.view;
    const isPair = figures.length > 1;
    boxLotus1.visible = isPair;
    boxLotus0.x = isPair ? -ASIDE : 0;
    boxLotus1.x = ASIDE;
    boxPond.scaleX = boxPond.scaleY = typeof figures[0] === 'object' ? LARGER : 1;
    for (const [i, place] of [boxModel0, boxModel1].entries()) {
      const figure = figures[i];
      if (figure === this.shown[i]) continue;
      place.destroyChildren();
      if (figure) place.addChild(FeatureUtils.getFigure(figure, HEIGHT));
    }
    this.shown = figures;
  }

  get isPlaying(): boolean {
    return !!this.whenWished;
  }
  /** Plays the animation, then calls `done`. */
  wish(done: Handler) {
    this.end();
    this.whenWished = done;
    this.view.boxWish.visible = true;
    this.view.ani2.play(0, false);
    mainTimer.once(WISH_MS, this, this.end);
  }

  /** Skips the animation. */
  end() {
    const { whenWished } = this;
    this.whenWished = undefined;
    mainTimer.clear(this, this.end);
    this.view.boxWish.visible = false;
    whenWished?.run();
  }
}
