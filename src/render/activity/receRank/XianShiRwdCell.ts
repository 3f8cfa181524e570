/** Prize for a range of places in a ranking. */

import { Box } from '#engine';
import { thingsOf } from '#logic/entity/ItemTool';

export interface PrizeBand {
  /** First and last place. */
  param1: number;
  param2: number;
  /** Goods, such as "1001_5|2003_1". */
  rwds: string;
  /** An additional condition for `extra`. */
  param4Desc?: string;
  /** Extra prize for meeting the condition. */
  extra?: string;
}

const METALS = ['1st', '2nd', '3rd'];

export class XianShiRwdCell extends Box {
  protected override showData(band: PrizeBand | null) {
    if (!band) return;
    const { param1: first, param2: last, rwds, param4Desc: goal = '', extra = '' } = band;
    const metal = first === last ? METALS[first - 1] : undefined;
    this.fillChildren({
      metal: { visible: !!metal, skin: metal ? `ui/baseImg/${metal}.png` : '' },
      rank: metal ? '' : first === last ? first : `${first}-${last}`,
      goal,
      things: { array: thingsOf(rwds) },
      extra: { array: thingsOf(extra) },
    });
  }
}
