/** A stage, and what a new player gets for it. */

import { Box } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { Row } from '#logic/tables/CmnTable';
import { IntPair } from '#logic/tables/IntPair';
import { LT } from '#utils/StrUtils';

export class TyroRow extends Box {
  protected override showData(row: Row<'maoxiannewprize_cp'> | null) {
    if (!row) return;
    this.fillChildren({
      labStage: row.reqStage + LT(100330),
      item: IntPair.parseToArray(row.rwd)[0]?.toEntityItem(),
      imgGot: { visible: GlobalRef.s_Fight5.GotLog >= row.id },
    });
  }
}
