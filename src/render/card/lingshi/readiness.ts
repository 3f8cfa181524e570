/** What can be done for an ornament right now, for red dots. */

import { GlobalData } from '#logic/data/GlobalData';
import type { CardLingShi } from '#logic/entity/CardLingShi';
import type { EntityCard } from '#logic/entity/EntityCard';
import { isAtTop, ornamentRow, stepTo } from '#logic/entity/ornaments';
import { IdCount } from '#logic/tables/IdCount';

type Ornament = Pick<CardLingShi, 'baseid' | 'intenlv'>;

/** The first cost decides. */
function canPayFirst(costs: string): boolean {
  const [cost] = IdCount.parseToArray(costs);
  return !!cost && GlobalData.data.GetBag.GetItemCnt(cost.id) >= cost.cnt;
}

export function canStrengthen(ornament: Ornament): boolean {
  return !isAtTop(ornament) && canPayFirst(stepTo(ornament.intenlv + 1)!.qhcost);
}

/** The hero must have the stars for the next one of its line. */
export function canUpgrade({ baseid }: Ornament, hero: EntityCard | undefined): boolean {
  const { newid, upgrade } = ornamentRow(baseid)!;
  const next = ornamentRow(newid);
  return !!next && (!hero || hero.Star >= next.drawstar) && canPayFirst(upgrade);
}

export const canForge = (ornament: Ornament, hero: EntityCard) =>
  canStrengthen(ornament) || canUpgrade(ornament, hero);
