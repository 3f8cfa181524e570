/** The pond of the wish altar: who could come floats on it, and a wish shoots up from there. */

import { type Handler, mainTimer } from '#engine';
import type { EntityCard } from '#logic/entity/EntityCard';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import type { Views } from '#views';

const HEIGHT = 312;
/** Two stand beside each other, so far from the middle. */
const ASIDE = 135;
/** Somebody whom the player has chosen has a larger lotus. */
const LARGER = 1.2;
/** Until the light of a wish has shot up, in ms. */
const WISH_MS = 550;

export class Pond {
  private shown: readonly (number | EntityCard)[] = [];
  private whenWished: Handler | undefined;

  constructor(private readonly view: Views['longshenjitan1']) {}

  /** One or two figures, each in a lotus: models, or the hero whom the player has chosen. */
  show(figures: readonly (number | EntityCard)[]) {
    const { boxLotus0, boxLotus1, boxModel0, boxModel1, boxPond } = this.view;
    const isPair = figures.length > 1;
    boxLotus1.visible = isPair;
    boxLotus0.x = isPair ? -ASIDE : 0;
    boxLotus1.x = ASIDE;
    boxPond.scaleX = boxPond.scaleY = typeof figures[0] === 'object' ? LARGER : 1;
    for (const [at, place] of [boxModel0, boxModel1].entries()) {
      const figure = figures[at];
      if (figure === this.shown[at]) continue;
      place.destroyChildren();
      if (figure) place.addChild(FeatureUtils.getFigure(figure, HEIGHT));
    }
    this.shown = figures;
  }

  /** The petals close, light shoots up, and then comes who comes. */
  wish(done: Handler) {
    this.end();
    this.whenWished = done;
    this.view.boxWish.visible = true;
    this.view.ani2.play(0, false);
    mainTimer.once(WISH_MS, this, this.end);
  }

  /** Goes on at once. */
  end() {
    const { whenWished } = this;
    this.whenWished = undefined;
    mainTimer.clear(this, this.end);
    this.view.boxWish.visible = false;
    whenWished?.run();
  }
}
