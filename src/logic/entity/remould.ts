/** The leader is remoulded part by part; each has a level of its own. */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import { GetLB, type Row } from '../tables/CmnTable';

export const PARTS = 6;

/** The levels of a part, from 0. */
export const levelsOf = (part: number): Row<'zhujuegaizao_cp'>[] =>
  GetLB('zhujuegaizao_cp').find(part) ?? [];

/** What all parts give together. */
export function remouldAttrs(levels: readonly number[]): Attr[] {
  const attrs = levels.slice(0, PARTS).flatMap((lev, part) => levelsOf(part)[lev]?.attr ?? []);
  return AttrKind.AddAttrsByArray([], attrs);
}
