/** The plaque with a player's title, 210 x 66; data: the title's number, 0 for none. The highest titles move. */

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

  /** What is shown already goes on without a start. */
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
