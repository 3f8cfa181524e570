/** The hall of glory: heroes enshrined there don't fight, and strengthen all others. */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import { GlobalID } from '#enmu/GlobalID';
import { GetLB, type Row } from '../tables/CmnTable';
import { SUPERB } from './starRules';

/** Camps with their own seats. */
export const HALL_CAMPS = [1, 2, 3, 4] as const;

/** Id of the value with the lowest and highest star admitted: "5|9". */
const STARS = 1096;

const starsAdmitted = () => GlobalID.getStrVal(STARS).split('|').map(Number);

export function isWorthy({ star, zizhi }: Pick<Row<'cards_cp'>, 'star' | 'zizhi'>): boolean {
  const [lowest = 0, highest = 0] = starsAdmitted();
  return star >= lowest && star <= highest && zizhi < SUPERB;
}

/** Bonus of the enshrined heroes for each hero, by their templates. */
export function gloryAttrs(templates: readonly number[]): Attr[] {
  const attrs = templates.flatMap((id) => AttrKind.GetStrToPair(honourOf(id)));
  return AttrKind.AddAttrsByArray([], attrs).sort((a, b) => a.type - b.type);
}

/** Heroes who have gained more stars than the hall admits honour it as much as before. */
function honourOf(template: number): string {
  const { HonourAttr, sign = 0, star = 0 } = GetLB('cards_cp').getDetail(template) ?? {};
  const [, highest = 0] = starsAdmitted();
  if (HonourAttr || star <= highest) return HonourAttr ?? '';
  return GetLB('cards_cp').whereNumbers({ sign, star: highest })[0]?.HonourAttr ?? '';
}
