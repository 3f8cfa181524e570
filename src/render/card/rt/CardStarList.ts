/** The row of a hero's stars: five at most, in the colour of their band. */

import { LazyImage } from '#customUI/LazyImage';
import { Box } from '#engine';
import { resPath } from '#logic/loader/resTypes';
import { starPicture, starsShown } from '../../icon/heroMarks';

export class CardStarList extends Box {
  /** Pixels between two stars. */
  spaceX = 0;
  private _star = 0;

  /** All the stars that the hero has. */
  get Star(): number {
    return this._star;
  }
  set Star(stars: number) {
    if (stars === this._star) return;
    this._star = stars;
    const count = starsShown(stars);
    while (this.children.length < count) this.addChild(new LazyImage());
    this.children.forEach((star, at) => {
      star.visible = at < count;
      if (star.visible) this.draw(star as LazyImage, at);
    });
  }

  /** Side of a star, and which of its two pictures it has. */
  protected get starLook() {
    return { side: 20, isBig: false };
  }

  private draw(star: LazyImage, at: number) {
    const { side, isBig } = this.starLook;
    star.skin = resPath('uiBaseImg', starPicture(this._star, isBig));
    star.size(side, side).pos(at * (side + this.spaceX), 0);
  }
}
