/** Rejects mistyped costs and rewards, of which players would get or see only a part. */

import type { Table } from '#logic/tables/bundle';
import { places } from '../tables/source';

/** Tables of what a list can contain: items, resources and heroes. */
const KINDS = ['wuping_cp_utf8', 'ziyuanmeiju_cp', 'cards_cp'];
/** Its lists contain anything, such as seconds. */
const VALUES = 'globalvalue_cp';

/** An item or hero with its count, such as "480021_50", somewhere in a list. */
const GOODS = /(?:^|\|)(\d{6})[_:]\d+(?:$|\|)/;
/** Also those in which "-" was typed for "_". */
const LIST = /(?:^|\|)\s*(?:\d+[_:]|\d{6}-)/;
/** An entry with a count, and in some tables with more numbers. */
const ENTRY = /^\s*\d+(?:[_:]-?[\d.]+)+\s*$/;
const PAIR = /^\s*(\d+)[_:](-?[\d.]+)\s*$/;
/** The game skips these entries. */
const NOTHING = /^\s*(0([_:]0)?)?\s*$/;
/** Times and countdowns have no "_". */
const NUMBERS = /^\d+_[\d_:|,.-]+$/;
/** Some columns also contain sentences, such as "20:00登录就有". */
const WORDS = /\p{Script=Han}/u;

export function checkGoods(tables: readonly Table[]) {
  const kinds = tables.filter(({ name }) => KINDS.includes(name));
  const known = new Set(kinds.flatMap(({ rows }) => [...rows.keys()].map(String)));
  const faults = tables
    .filter(({ name }) => name !== VALUES)
    .flatMap(({ titles, rows: byKey }) => {
      const rows = [...byKey.values()].flat();
      return titles.flatMap((title, at) => {
        const hasGoods = rows.some((row) => known.has(GOODS.exec(row[at]!)?.[1] ?? ''));
        return rows.flatMap((row) => {
          const found = hasGoods ? faultsIn(row[at]!, known) : oddNumbers(row[at]!);
          return found.map((fault) => `${places.get(row)}, ${title}: ${fault}`);
        });
      });
    });
  if (faults.length) throw new Error(`Mistyped costs and rewards:\n${faults.join('\n')}`);
}

function faultsIn(cell: string, known: ReadonlySet<string>): string[] {
  if (!LIST.test(plain(cell)) || WORDS.test(cell)) return [];
  return cell.split('|').flatMap((entry) => {
    if (NOTHING.test(entry)) return [];
    if (!ENTRY.test(entry)) return `"${entry}" isn't an item with its count`;
    const [, id, count] = PAIR.exec(entry) ?? [];
    if (id && !known.has(id)) return `there is no item ${id}`;
    return /\D/.test(count ?? '') ? `${count} is no number of items` : [];
  });
}

/** Other lists: of "2_1,000" the game would read 2_1, and of "2_１００" nothing. */
function oddNumbers(cell: string): string[] {
  const isOdd = plain(cell) !== cell || /[_:]\d+,\d/.test(cell);
  return isOdd && NUMBERS.test(plain(cell)) ? [`"${cell}" isn't made of plain numbers`] : [];
}

/** Full-width characters look like the plain ones. */
const plain = (cell: string) => cell.normalize('NFKC');
