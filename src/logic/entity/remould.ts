/** Remoulding of the leader; each part has its own level. */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import { GetLB, type Row } from '../tables/CmnTable';

export const PARTS = 6;

/** The levels of a part, starting with 0. */
export const levelsOf = (part: number): Row<'zhujuegaizao_cp'>[] =>
  GetLB('zhujuegaizao_cp').find(part) ?? [];

/** Total bonus of all parts. */
export function remouldAttrs(levels: readonly number[]): Attr[] {
  const attrs = levels.slice(0, PARTS).flatMap((lev, part) => levelsOf(part)[lev]?.attr ?? []);
  return AttrKind.AddAttrsByArray([], attrs);
}
