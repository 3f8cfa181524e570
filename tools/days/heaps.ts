/** Unused resources at the end, most valuable first. Scarce ones should last only a few days. */

import { nameOf, worthOf } from '#logic/entity/worth';
import { CmnTable } from '#logic/tables/CmnTable';
import { summed } from '#utils/pairs';
import { role } from '../../server/core/accounts';
import { countOf } from '../../server/goods';
import { bag } from '../../server/player/bag';
import type { Regular } from './Regular';

/**
 * Prices each stock at his current level, ranks them all by total worth, and sets each against its
 * recent daily income from the ledger.
 */
const SHOWN = 25;
const SOURCES = 6;

export function heapsOf({ player, ledger }: Regular): string[] {
  const { level } = role(player);
  const resources = CmnTable.GetLBList('ziyuanmeiju_cp').map(
    ({ id }) => [id, countOf(player, id)] as const,
  );
  const items = summed(bag(player).items.map(({ dwBaseID, dwCount }) => [dwBaseID, dwCount]));
  return [...resources, ...items]
    .map(([id, count]) => ({ id, count, m: Math.round(worthOf(id, level) * count) }))
    .sort((one, other) => other.m - one.m)
    .slice(0, SHOWN)
    .map(({ id, count, m }) => {
      // Income comes week by week, so after reversing, the current week stands first.
      const [last = 0, before = 0] = ledger.income(id).reverse();
      // The better of the last two weeks counts, so a week that has just begun doesn't exaggerate:
      // 300 pieces at 20 and 50 a day make 6.0 days. Without income in either, the result is
      // Infinity.
      const days = (count / Math.max(last, before)).toFixed(1);
      const from = ledger.sourcesOf(id).slice(0, SOURCES).join(', ');
      return `  ${nameOf(id)} ${id} x${count}: ${m} m, ${days} days; a day ${from}`;
    });
}
