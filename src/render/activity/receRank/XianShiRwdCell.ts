/** The prize of some places in a ranking. */

import { Box } from '#engine';
import { ItemTool } from '#logic/entity/ItemTool';

export interface PrizeBand {
  /** The first and the last place. */
  param1: number;
  param2: number;
  /** "1001_5|2003_1" */
  rwds: string;
  /** What one must have reached for it besides. */
  param4Desc?: string;
  /** What that brings, where it is something of its own. */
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
      things: { array: ItemTool.Parse2Itm(rwds) },
      extra: { array: ItemTool.Parse2Itm(extra) },
    });
  }
}
