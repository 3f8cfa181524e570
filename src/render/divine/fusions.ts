/** Fate fusions that are possible with the player's fates. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { ownsAll } from '#logic/data/owned';
import { CmnTable, type Row } from '#logic/tables/CmnTable';

export type Fusion = Row<'fateronghe_cp'>;

export const GROWN = 10;

export const fusions = (): readonly Fusion[] => CmnTable.GetLBList('fateronghe_cp');

/** The highest level of each type of fate. */
function bestLevels(): ReadonlyMap<number, number> {
  const best = new Map<number, number>();
  for (const { baseId, level } of GlobalRef.s_MingGe.Bag.values()) {
    best.set(baseId, Math.max(level, best.get(baseId) ?? 0));
  }
  return best;
}

/** Whether both fates exist and one of them is fully grown. */
function hasFates({ fateID_1, fateID_2 }: Fusion, best: ReadonlyMap<number, number>): boolean {
  const levels = [best.get(fateID_1) ?? 0, best.get(fateID_2) ?? 0];
  return Math.min(...levels) > 0 && Math.max(...levels) >= GROWN;
}

export const hasStuff = ({ fuseStuff }: Fusion): boolean => ownsAll(fuseStuff.slice(0, 1));

export const isPossible = (fusion: Fusion) => hasStuff(fusion) && hasFates(fusion, bestLevels());

/**
 * Checks the material first, which is the same for all fusions. Called on every change of the bag.
 */
export function canFuse(): boolean {
  if (!hasStuff(fusions()[0]!)) return false;
  const best = bestLevels();
  return fusions().some((fusion) => hasFates(fusion, best));
}
