/** The hall of glory: heroes whose names shine there don't fight, and strengthen all others. */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import { GlobalID } from '#enmu/GlobalID';
import { GetLB, type Row } from '../tables/CmnTable';
import { SUPERB } from './starRules';

/** Camps with seats of their own. */
export const HALL_CAMPS = [1, 2, 3, 4] as const;

/** The lowest and the highest star that the hall takes: "5|9". */
const STARS = 1096;

export function isWorthy({ star, zizhi }: Pick<Row<'cards_cp'>, 'star' | 'zizhi'>): boolean {
  const [lowest = 0, highest = 0] = GlobalID.getStrVal(STARS).split('|').map(Number);
  return star >= lowest && star <= highest && zizhi < SUPERB;
}

/** What those who sit there give to each hero, by their templates. */
export function gloryAttrs(templates: readonly number[]): Attr[] {
  const attrs = templates.flatMap((id) =>
    AttrKind.GetStrToPair(GetLB('cards_cp').getDetail(id)?.HonourAttr ?? ''),
  );
  return AttrKind.AddAttrsByArray([], attrs).sort((a, b) => a.type - b.type);
}
