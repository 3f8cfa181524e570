/** A row of the achievement list, with its points beside the title. */

import type { Label } from '#engine';
import { GiftRow } from '../../runtime/runtime/GiftRow';
import type { AchievementRow } from '../chapters';

/**
 * Adds points, deed and lock text to the common gift row and fades rows already done.
 */
const SPACE = 12;

export class AchListBox extends GiftRow {
  protected override showData(row: AchievementRow | null) {
    super.showData(row);
    if (!row) return;
    const title = this.getChildByName<Label>('title')!;
    // Measured after the base class has handled the row: a title at 20 with width 100 puts the
    // points at 132.
    const x = title.x + title.textWidth + SPACE;
    const alpha = row.state === 'done' ? 0.6 : 1;
    this.fillChildren({
      tag: { x, alpha },
      points: { x, text: `+${row.points}`, alpha },
      deed: { text: row.deed, alpha },
      count: row.countText,
      lock: row.unlocksAt,
      ...(row.unlocksAt && { off: { visible: false } }),
    });
  }
}
