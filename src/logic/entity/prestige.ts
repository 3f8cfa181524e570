/** Prestige: what people say of the player. Each of its levels brings goods, attributes for all heroes, or a new look. */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import { GlobalID } from '#enmu/GlobalID';
import { CmnTable, type Row } from '../tables/CmnTable';

/** As whom the leader can appear, and from which level on: "1904_9|..." */
const LOOKS = 199;

export type PrestigeRow = Row<'shengwang_cp'>;

export const prestigeLevels = (): readonly PrestigeRow[] => CmnTable.GetLBList('shengwang_cp');

/** The level that so many points make. */
export function prestigeLevel(points: number): number {
  return prestigeLevels().findLast(({ cost }) => cost <= points)?.lev ?? 0;
}

let last: { level: number; sum: readonly Attr[] } = { level: 0, sum: [] };

/** What all levels up to one add to each hero. Hundreds of heroes ask for the same sum. */
export function prestigeAttrs(level: number): readonly Attr[] {
  if (level !== last.level) {
    const rows = prestigeLevels().filter(({ lev }) => lev <= level);
    const attrs = rows.flatMap(({ lookattr }) => AttrKind.GetStrToPair(lookattr));
    last = { level, sum: AttrKind.AddAttrsByArray([], attrs) };
  }
  return last.sum;
}

/** A hero as whom the leader can appear, and the level whose reward that is. */
export interface LeaderLook {
  sign: number;
  level: number;
}

export function leaderLooks(): LeaderLook[] {
  const looks = AttrKind.GetStrToPair(GlobalID.getStrVal(LOOKS));
  return looks.map(({ type: sign, value: level }) => ({ sign, level }));
}
