/**
 * Prestige levels: each grants items, attributes for all heroes, or a new appearance for the
 * leader.
 */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import { GlobalID } from '#enmu/GlobalID';
import { memoize } from '#utils/memoize';
import { CmnTable, type Row } from '../tables/CmnTable';

/** Id of the value with the leader's appearances and the levels that unlock them: "1904_9|..." */
const LOOKS = 199;

export type PrestigeRow = Row<'shengwang_cp'>;

export const prestigeLevels = (): readonly PrestigeRow[] => CmnTable.GetLBList('shengwang_cp');

/** The level reached with these points. */
export function prestigeLevel(points: number): number {
  return prestigeLevels().findLast(({ cost }) => cost <= points)?.lev ?? 0;
}

/** Total bonus of all levels up to this one for each hero. */
export const prestigeAttrs = memoize((level: number): readonly Attr[] => {
  const rows = prestigeLevels().filter(({ lev }) => lev <= level);
  const attrs = rows.flatMap(({ lookattr }) => AttrKind.GetStrToPair(lookattr));
  return AttrKind.AddAttrsByArray([], attrs);
});

/** A hero whose appearance the leader can take on, and the level that unlocks it. */
export interface LeaderLook {
  sign: number;
  level: number;
}

export function leaderLooks(): LeaderLook[] {
  const looks = AttrKind.GetStrToPair(GlobalID.getStrVal(LOOKS));
  return looks.map(({ type: sign, value: level }) => ({ sign, level }));
}
