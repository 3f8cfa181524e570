/** Checks what the player can do with an ornament, for red dots. */

import { ownsAll } from '#logic/data/owned';
import type { CardLingShi } from '#logic/entity/CardLingShi';
import type { EntityCard } from '#logic/entity/EntityCard';
import { isAtTop, ornamentRow, stepTo } from '#logic/entity/ornaments';

type Ornament = Pick<CardLingShi, 'baseid' | 'intenlv'>;

export function canStrengthen(ornament: Ornament): boolean {
  return !isAtTop(ornament) && ownsAll(stepTo(ornament.intenlv + 1)!.qhcost);
}

/** The hero that wears it must have enough stars for the next ornament of the series. */
export function canUpgrade({ baseid }: Ornament, hero: EntityCard | undefined): boolean {
  const { newid, upgrade } = ornamentRow(baseid)!;
  const next = ornamentRow(newid);
  return !!next && (!hero || hero.Star >= next.drawstar) && ownsAll(upgrade);
}

export const canForge = (ornament: Ornament, hero: EntityCard) =>
  canStrengthen(ornament) || canUpgrade(ornament, hero);
