/** Places that are there whether somebody stands in them or not: the children "0", "1" and so on show an entry each, or none. */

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
