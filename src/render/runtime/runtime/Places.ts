/** A fixed number of places: the children "0", "1" and so on show one entry each, or null. */

import { Box } from '#engine';

export class Places extends Box {
  protected override showData(entries: readonly unknown[] | null) {
    for (const child of this.children) {
      if (child instanceof Box && /^\d+$/.test(child.name)) {
        child.dataSource = entries?.[Number(child.name)] ?? null;
      }
    }
  }
}
