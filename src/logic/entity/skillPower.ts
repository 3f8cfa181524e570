/** Power of a hero's skills. */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import { GetLB } from '../tables/CmnTable';

/** `share` is the fraction of the listed power that counts. */
export function powerOfSkills(
  skills: readonly (readonly [id: number, level: number])[],
  share = 1,
): Attr[] {
  const value = skills.reduce((sum, [id, level]) => {
    const row = GetLB('jineng_cp').find(id)?.[level];
    return sum + (row?.bonusCP || 0);
  }, 0);
  return value ? [{ type: AttrKind.ATAT_ExtScore, value: Math.round(value * share) }] : [];
}
