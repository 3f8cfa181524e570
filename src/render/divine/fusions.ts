/** Which fates can become one, with what the player has. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { ownsAll } from '#logic/data/owned';
import { CmnTable, type Row } from '#logic/tables/CmnTable';

export type Fusion = Row<'fateronghe_cp'>;

export const GROWN = 10;

export const fusions = (): readonly Fusion[] => CmnTable.GetLBList('fateronghe_cp');

/** Both fates are there, and one of them is fully grown. */
function hasFates({ fateID_1, fateID_2 }: Fusion): boolean {
  const fates = [...GlobalRef.s_MingGe.Bag.values()];
  const highest = (id: number) =>
    Math.max(0, ...fates.filter(({ baseId }) => baseId === id).map(({ level }) => level));
  const levels = [highest(fateID_1), highest(fateID_2)];
  return Math.min(...levels) > 0 && Math.max(...levels) >= GROWN;
}

export const hasStuff = ({ fuseStuff }: Fusion): boolean => ownsAll(fuseStuff.slice(0, 1));

export const isPossible = (fusion: Fusion) => hasFates(fusion) && hasStuff(fusion);

/** The first fusion says what all of them take. */
export const canFuse = () => hasStuff(fusions()[0]!) && fusions().some(hasFates);
