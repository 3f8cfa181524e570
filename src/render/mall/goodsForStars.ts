/**
 * Finds goods of the camp exchange that help the first team to its next stars, and that the player
 * can pay for.
 */

import { CardFormatDefine } from '#enmu/card';
import { owned } from '#logic/data/owned';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { priceOf } from '#logic/entity/mall';
import { purchases } from '#logic/entity/purchases';
import { tasksDone, tasksOf } from '#logic/entity/rise';
import {
  type CampCost,
  costsOfTask,
  type GoodsCost,
  SUPERB,
  standInsFor,
  starRule,
} from '#logic/entity/starRules';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { whyClosed } from '../card/hero/starGate';
import { heroesLacking } from '../card/hero/starMaterial';
import { exchanged, type GoodsWare, left } from './goods';

/** Missing heroes of a template, or of a camp and number of stars. */
type MissingHeroes = GoodsCost | CampCost;

export function goodsForStars(): GoodsWare['goods'][] {
  const sold = exchanged().filter((row) => {
    const { id, count } = priceOf(row);
    return owned(id) >= count && left(row, purchases.of(row.id)) > 0;
  });
  if (!sold.length) return [];
  const team = CardUtils.getOwnLineUp(CardFormatDefine.CardFormatDefine_Normal);
  const lacks = team.flatMap(missingFor);
  return sold.filter(({ dwBaseId }) => lacks.some((lack) => helpsWith(dwBaseId, lack)));
}

/** Heroes missing for the next star, or for the task that it requires. */
function missingFor(hero: EntityCard): MissingHeroes[] {
  const rule = hero.strength < SUPERB && !hero.isTryUse ? starRule(hero.CardID) : undefined;
  if (!rule || whyClosed(rule, hero)) return [];
  const task = tasksOf(hero.CardID)[tasksDone(hero.Task)];
  if (rule.task.length && !task) return [];
  const { named, others } = heroesLacking(hero, task ? costsOfTask(task) : rule);
  return [
    ...named.map(({ id, left: count }) => ({ id, count })),
    ...others.map(({ left: count, ...one }) => ({ ...one, count })),
  ].filter(({ count }) => count > 0);
}

function helpsWith(item: number, lack: MissingHeroes): boolean {
  // Stand-ins are cheaper than heroes if any hero of the camp will do.
  if ('camp' in lack) return standInsFor(lack).some(({ id }) => id === item);
  const hero = GetLB('cards_cp').find(CmnTable.GetItemLB(item)?.cardID ?? 0);
  const wanted = GetLB('cards_cp').getDetail(lack.id)!;
  if (hero?.sign !== wanted.sign) return false;
  // A hero with fewer stars must be raised first, which takes two copies per star.
  const need = lack.count * 2 ** (wanted.star - hero.star);
  return hero.id === wanted.id || CardUtils.getNumByCardClear(hero.id) < need;
}
