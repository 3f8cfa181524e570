/**
 * Plaque with a player's title, 210 x 66 px; data: the title's number, 0 for none. The highest
 * titles are animated.
 */

import { LazyImage } from '#customUI/LazyImage';
import { Box } from '#engine';
import { resPath } from '#logic/loader/resTypes';
import { GetLB } from '#logic/tables/CmnTable';
import { EffUtils } from '../../eff/EffUtils';

const WIDTH = 210;
const HEIGHT = 66;

export class TitlePlaque extends Box {
  private title = 0;

  constructor() {
    super();
    this.width = WIDTH;
    this.height = HEIGHT;
  }

  /** Doesn't restart the animation if the title stays the same. */
  protected override showData(title: number) {
    if (title === this.title) return;
    this.title = title;
    this.destroyChildren();
    const row = GetLB('title_cp').find(title);
    if (row?.eff) {
      EffUtils.playSkEffect(this, row.effid, 'texiao', true).pos(WIDTH / 2, HEIGHT / 2);
    } else if (row) this.addChild(new LazyImage(resPath('icon', `${row.titleRes}.png`)));
  }
}
