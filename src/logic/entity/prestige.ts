/** Prestige: what people say of the player. Each of its levels brings goods, attributes for all heroes, or a new look. */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import { GlobalID } from '#enmu/GlobalID';
import { memoize } from '#utils/memoize';
import { CmnTable, type Row } from '../tables/CmnTable';

/** As whom the leader can appear, and from which level on: "1904_9|..." */
const LOOKS = 199;

export type PrestigeRow = Row<'shengwang_cp'>;

export const prestigeLevels = (): readonly PrestigeRow[] => CmnTable.GetLBList('shengwang_cp');

/** The level that so many points make. */
export function prestigeLevel(points: number): number {
  return prestigeLevels().findLast(({ cost }) => cost <= points)?.lev ?? 0;
}

/** What all levels up to one add to each hero. */
export const prestigeAttrs = memoize((level: number): readonly Attr[] => {
  const rows = prestigeLevels().filter(({ lev }) => lev <= level);
  const attrs = rows.flatMap(({ lookattr }) => AttrKind.GetStrToPair(lookattr));
  return AttrKind.AddAttrsByArray([], attrs);
});

/** A hero as whom the leader can appear, and the level whose reward that is. */
export interface LeaderLook {
  sign: number;
  level: number;
}

export function leaderLooks(): LeaderLook[] {
  const looks = AttrKind.GetStrToPair(GlobalID.getStrVal(LOOKS));
  return looks.map(({ type: sign, value: level }) => ({ sign, level }));
}
