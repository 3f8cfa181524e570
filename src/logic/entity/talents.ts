/**
 * Talents of heroes: each job has a tree of eight tiers, and a hero can have one talent of each
 * unlocked tier.
 */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import { type Pair, pairsOf, summed } from '#utils/pairs';
import { CmnTable, GetLB, type Row } from '../tables/CmnTable';
import { IntPair } from '../tables/IntPair';

export type TalentRow = Row<'tianfuzhu_cp'>;

export const TIERS = 8;

export const talentsOfJob = (job: number): TalentRow[] =>
  CmnTable.GetLBList('tianfuzhu_cp').filter((row) => row.job === job);

export const talentOf = (id: number): TalentRow | undefined => GetLB('tianfuzhu_cp').find(id);

/** The skill that a talent grants. */
export function skillOfTalent({ skill }: TalentRow): Row<'jineng_cp'> | undefined {
  const [pair] = IntPair.parseToArray(skill);
  return pair && GetLB('jineng_cp').getDetail(pair.first)?.[pair.second];
}

const rowsOf = (active: readonly number[]) => active.flatMap((id) => talentOf(id) ?? []);

export function talentAttrs(active: readonly number[]): Attr[] {
  const attrs = rowsOf(active).flatMap((row) => {
    const value = skillOfTalent(row)?.bonusCP ?? 0;
    return [...AttrKind.GetStrToPair(row.attr), { type: AttrKind.ATAT_ExtScore, value }];
  });
  return AttrKind.AddAttrsByArray(
    [],
    attrs.filter(({ value }) => value),
  );
}

/** Skills of talents, in the format of tables. */
export const talentSkills = (active: readonly number[]): string =>
  rowsOf(active)
    .map(({ skill }) => skill)
    .join('|');

/** Total cost of talents. */
export const pricesOf = (active: readonly number[]): Pair[] =>
  summed(rowsOf(active).flatMap(({ cost }) => pairsOf(cost)));
