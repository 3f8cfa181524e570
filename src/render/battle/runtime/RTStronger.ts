/** A way to get stronger. */

import { Box } from '#engine';
import { resPath } from '#logic/loader/resTypes';
import type { Row } from '#logic/tables/CmnTable';

/**
 * Fills the icon and the label from one table row. Without a row, the previous contents stay.
 */
export class RTStronger extends Box {
  protected override showData(way: Row<'shibaibianqing_cp'> | null) {
    if (!way) return;
    this.fillChildren({ icon: resPath('uiAtlasClip', 'jiesuan', way.res), labName: way.funName });
  }
}
