/** The row of a hero's stars: at most five, whose colour shows the tier. */

import { LazyImage } from '#customUI/LazyImage';
import { Box } from '#engine';
import { resPath } from '#logic/loader/resTypes';
import { starPicture, starsShown } from '../../icon/heroMarks';

export class CardStarList extends Box {
  /** Distance between stars in px. */
  spaceX = 0;
  private _star = 0;

  /** The hero's total stars. */
  get Star(): number {
    return this._star;
  }
  set Star(stars: number) {
    if (stars === this._star) return;
    this._star = stars;
    const count = starsShown(stars);
    while (this.children.length < count) this.addChild(new LazyImage());
    this.children.forEach((star, i) => {
      star.visible = i < count;
      if (star.visible) this.draw(star as LazyImage, i);
    });
  }

  /** Size of a star in px, and whether to use the large picture. */
  protected get starLook() {
    return { side: 20, isBig: false };
  }

  private draw(star: LazyImage, i: number) {
    const { side, isBig } = this.starLook;
    star.skin = resPath('uiBaseImg', starPicture(this._star, isBig));
    star.size(side, side).pos(i * (side + this.spaceX), 0);
  }
}
