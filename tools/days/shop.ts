/** Spends money as people do who know what they need: on what is short, and the best bargains first. */

import { copper, worth } from '#balance';
import { Resource } from '#enmu/item';
import { type Goods, priceOf } from '#logic/entity/mall';
import { CmnTable } from '#logic/tables/CmnTable';
import { role } from '../../server/core/accounts';
import { countOf } from '../../server/goods';
import type { Regular } from './Regular';

/** What is used up at once, every day. */
const SHORT = [
  ...[207012, 207015, 207011, 207021, 480001, 480002, 480011, 480012, 480013, 480031, 480032],
  ...[480033, 480034, 480035, 480036, 390002, 600000, 206193, 430038, 206087],
];
/** What the heroes of a team wear, and how many of it they need. */
const WORN = new Map([
  ...[430051, 430052, 430053, 430054, 300611].map((id) => [id, 5] as const),
  ...[450101, 450102, 450103, 450104, 450105].map((id) => [id, 1] as const),
  ...[390001, 380001].map((id) => [id, 10] as const),
  ...[511001, 512001, 513001, 515001].map((id) => [id, 4] as const),
]);
/** Without it the beast stays where it is. */
const GRADE = 480004;
const GRADES = 4;
/** More than any bargain. */
const FIRST = 1000;
/** Copper is first for heroes and their gear: so many minutes' hunting are kept. */
const KEPT = 700;

export function shop(regular: Regular) {
  const { player, bought } = regular;
  const { level } = role(player);
  const isWanted = ({ dwBaseId: id }: Goods) =>
    (id === GRADE ? countOf(player, id) < GRADES : SHORT.includes(id)) ||
    (bought.get(id) ?? 0) < (WORN.get(id) ?? 0);
  /** How much more it is worth than its price; what all else waits for comes first. */
  const bargain = (row: Goods) => {
    const { id, count } = priceOf(row);
    if (WORN.has(row.dwBaseId) || row.dwBaseId === GRADE) return FIRST;
    return (worth(row.dwBaseId) * row.dwCount) / (worth(id, level) * count);
  };
  const offers = CmnTable.GetLBList('shangcheng_cp')
    .filter((row) => isWanted(row) && isMoney(priceOf(row).id))
    .map((row) => ({ row, gain: bargain(row) }))
    .sort((one, other) => other.gain - one.gain);
  for (const { row } of offers) {
    const { id, count } = priceOf(row);
    const kept = id === Resource.COPPER ? KEPT * copper(level) * 2 : 0;
    while (isWanted(row) && countOf(player, id) - kept >= count) {
      if (!regular.ask('4.19', { dwGoodsID: row.id, nCount: 1 })) break;
      bought.set(row.dwBaseId, (bought.get(row.dwBaseId) ?? 0) + row.dwCount);
    }
  }
}

/** Ingots, copper, points of the campaign, friends and fates. */
const isMoney = (id: number) => [Resource.INGOTS, Resource.COPPER, 19, 4, 12].includes(id);
