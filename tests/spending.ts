/**
 * Returns what a player has spent, in the format of tables. One line at the end of a test checks
 * the whole price:
 *
 *   const spent = spending(ann);
 *   await tap('btnUpgrade');
 *   await until(() => level() === 2);
 *   expect(spent()).toBe('1_500|480012_2');
 */

import { CmnTable } from '#logic/tables/CmnTable';
import type { Player } from '../server/feature';
import { countOf } from '../server/goods';
import { bag } from '../server/player/bag';

export function spending(player: Player): () => string {
  const resources = CmnTable.GetLBList('ziyuanmeiju_cp').map(({ id }) => id);
  const items = bag(player).items.map(({ dwBaseID }) => dwBaseID);
  const before = new Map([...resources, ...items].map((id) => [id, countOf(player, id)]));
  return () =>
    [...before]
      .map(([id, had]) => [id, had - countOf(player, id)] as const)
      .filter(([, gone]) => gone > 0)
      .sort(([one], [other]) => one - other)
      .map((pair) => pair.join('_'))
      .join('|');
}
