/** A slot for an assist. */

import { Box, Ease, Tween } from '#engine';
import type { EntityCard } from '#logic/entity/EntityCard';
import type { CardGrid } from '../../../runtime/runtime/CardGrid';

/** A new hero appears enlarged and shrinks into the slot. */
const POP_SCALE = 1.25;
const POP_MS = 100;

interface Slot {
  cardinfo: EntityCard | null;
  /** Whether the assists have changed since the slots were last drawn. */
  afChange: boolean;
}

export class AssistCardGrid1 extends Box {
  protected get cell(): CardGrid {
    return this.getChildByName('cardinfo')!;
  }

  protected override showData(slot: Slot | null) {
    const { cell } = this;
    this.visible = !!slot;
    cell.dataSource = slot?.cardinfo ?? null;
    if (!slot?.afChange) return;
    Tween.clearAll(cell);
    cell.scale(POP_SCALE);
    Tween.to(cell, { scaleX: 1, scaleY: 1 }, POP_MS, { ease: Ease.cubicOut });
  }
}
