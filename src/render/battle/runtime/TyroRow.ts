/** A stage with its reward for new players. */

import { Box } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { thingsOf } from '#logic/entity/ItemTool';
import type { Row } from '#logic/tables/CmnTable';
import { LT } from '#utils/StrUtils';

/**
 * Shows the stage and only the first thing of its reward. The mark appears once `GotLog` has
 * reached the row's id. Without a row, nothing changes.
 */
export class TyroRow extends Box {
  protected override showData(row: Row<'maoxiannewprize_cp'> | null) {
    if (!row) return;
    this.fillChildren({
      labStage: row.reqStage + LT(100330),
      item: thingsOf(row.rwd)[0],
      imgGot: { visible: GlobalRef.s_Fight5.GotLog >= row.id },
    });
  }
}
