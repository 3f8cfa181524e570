/** Describes a hero that can be summoned, with its initial attributes. */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import type { EntityCard } from '#logic/entity/EntityCard';
import { GetLB } from '#logic/tables/CmnTable';
import { TipBasicHeroInfo } from './TipBasicHeroInfo';

export class MgrcardTips extends TipBasicHeroInfo {
  /** The hero's base attributes plus the growth of its first level. */
  protected override attrsOf({ OnlyID, Tpl, Attrs, Sign }: EntityCard): Attr[] {
    const own = OnlyID ? Attrs : AttrKind.GetStrToPair(Tpl.attrs);
    const growth = GetLB('chengzhangattr_cp').find(Sign)?.attrs;
    const sums: Record<number, Attr> = {};
    for (const { type, value } of [...own, ...AttrKind.GetStrToPair(growth ?? '')]) {
      if (type > AttrKind.ATAT_Speed) continue;
      sums[type] = { type, value: value + (sums[type]?.value ?? 0) };
    }
    return Object.values(sums);
  }
}
