/** A treasure recipe with the available material. */

import type { Row } from '#logic/tables/CmnTable';
import { RTIconGridWithName1 } from '../../runtime/runtime/RTIconGridWithName1';
import { materialOf } from './recipes';

export interface TreasureRecipe {
  /** Whether the cell has no recipe. */
  empty: boolean;
  jCombTpl?: Row<'itemmerage_cp'>;
  dwBaseId?: number;
}

export class JewCombBox extends RTIconGridWithName1 {
  protected override showData(recipe: TreasureRecipe | null) {
    // Null, a cell marked empty and a cell without a template all end as an undefined row, so the
    // rest tests just that.
    const row = recipe?.empty ? undefined : recipe?.jCombTpl;
    if (row) super.showData({ dwBaseId: row.id, dwCount: 1 });
    if (this.icon) this.icon.canOperate = false;
    this.mouseEnabled = !!row;
    const needed = row ? materialOf(row) : [];
    const met = needed.filter(({ isMet }) => isMet).length;
    // With 3 of 4 materials met the bar stands at 0.75 and the text reads 3/4. The length check
    // avoids dividing by zero when nothing is needed.
    this.fillChildren({
      barNum: { visible: !!row, value: needed.length ? met / needed.length : 0 },
      srcNum: { visible: !!row, text: `${met}/${needed.length}` },
      tip: { visible: !!row && met === needed.length },
    });
  }
}
