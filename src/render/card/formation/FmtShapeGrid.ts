/** A cell with a team shape, or the level that unlocks it. */

import { Box } from '#engine';
import { GlobalData } from '#logic/data/GlobalData';
import { resPath } from '#logic/loader/resTypes';
import type { Row } from '#logic/tables/CmnTable';
import { LT } from '#utils/StrUtils';

/**
 * Fills the cell from its table row, comparing the player's level with the row's `lev` to decide
 * which of the two labels shows.
 */
const OPENS_AT = 100446;

export class FmtShapeGrid extends Box {
  protected override showData(shape: Row<'zhenxing_cp'> | null) {
    if (!shape) return;
    // The required level itself is enough: with `lev` 20, level 19 is locked and 20 is open.
    const isLocked = GlobalData.MyLev() < shape.lev;
    this.fillChildren({
      name: { text: shape.name, visible: !isLocked },
      limit: { text: shape.lev + LT(OPENS_AT), visible: isLocked },
      icon: resPath('uiAtlasClip', 'yingxiongbuzhen1', shape.icon),
    });
    this.disabled = isLocked;
  }
}
