/** A slot for a hero who assists, with the hero who has it. */

import { Box, Ease, Tween } from '#engine';
import type { EntityCard } from '#logic/entity/EntityCard';
import type { CardGrid } from '../../../runtime/runtime/CardGrid';

/** He comes large, and shrinks into his slot. */
const LARGE = 1.25;
const POP_MS = 100;

interface Slot {
  cardinfo: EntityCard | null;
  /** Somebody has come or gone since the slots were drawn last. */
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
    cell.scale(LARGE);
    Tween.to(cell, { scaleX: 1, scaleY: 1 }, POP_MS, { ease: Ease.cubicOut });
  }
}
