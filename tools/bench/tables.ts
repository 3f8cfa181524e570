/**
 * Speed of loading and querying the game's tables, compared with the same data as JSON and in a
 * map.
 */

import { packBundle, type Table } from '#logic/tables/bundle';
import { GetLB } from '#logic/tables/CmnTable';
import * as declared from '#logic/tables/declared/index';
import { TableNames } from '#logic/tables/TableNames';
import { TableParser } from '#logic/tables/TableParser';

/**
 * Fills all the game's tables with generated rows and packs them both as a bundle and as JSON. It
 * then compares three things: opening everything, the first lookup of a record, and repeated
 * lookups. The order matters, because the first lookups must be timed before anything else has
 * touched the records.
 */
const ROWS = 300_000;
/** The queried table; the remaining rows are spread over all others. */
const ITEMS = 'wuping_cp_utf8';
const ITEM_ROWS = 20_000;
const CELLS = [
  '0',
  '1',
  '25',
  '1001_5|2003_1',
  '3_1500|4_200',
  '召唤',
  '提升攻击并治疗全体伙伴',
  'a.png',
];

function makeTables(): Table[] {
  const titles = new Map<string, string[]>();
  for (const name of Object.values(TableNames)) titles.set(name, [...'abcdefghijkl']);
  for (const type of Object.values(declared)) {
    // Tables with a declared type get its real titles in place of the twelve placeholder letters.
    for (const name of type.tables) titles.set(name, type.titles);
  }
  // The queried table has its own number of rows, hence the subtraction of one table.
  const share = Math.ceil((ROWS - ITEM_ROWS) / (titles.size - 1));
  return [...titles].map(([name, titles]) => {
    const ids = Array.from({ length: name === ITEMS ? ITEM_ROWS : share }, (_, i) => i + 1);
    return { name, titles, rows: new Map(ids.map((id) => [id, [makeRow(id, titles)]])) };
  });
}

function makeRow(id: number, titles: string[]): string[] {
  // The first column is the id, the others cycle through `CELLS`: id 2 in column 1 gives (14 + 3)
  // % 8 = 1, the cell '1'.
  return titles.map((_, i) => (i ? CELLS[(id * 7 + i * 3) % CELLS.length]! : `${id}`));
}

/** Best time of a few rounds in ms, each continuing where the last one ended. */
function time(calls: number, run: (call: number) => unknown): number {
  const rounds = [0, 1, 2, 3, 4].map((round) => {
    const start = performance.now();
    for (let call = 1; call <= calls; call++) run(round * calls + call);
    return performance.now() - start;
  });
  return Math.min(...rounds);
}

const tables = makeTables();
const file = packBundle(tables);
/**
 * JSON would turn a `Map` into an empty object, so the rows are written as arrays.
 */
const json = JSON.stringify(tables.map(({ rows, ...table }) => [table, [...rows.values()]]));
const parser = new TableParser();
const open = time(1, () => parser.parse(file)) / time(1, () => JSON.parse(json));

const items = GetLB(ITEMS);
/**
 * `time` runs five rounds with continuing numbers, so 4000 calls each cover the ids 1 to 20,000
 * exactly once, and no lookup in `first` repeats an earlier one.
 */
const count = ITEM_ROWS / 5;
const first = time(count, (id) => items.getDetail(id));
const records = new Map(items.where(null).map((item) => [item.id, item]));
const texts = [...records.values()].map((item) => JSON.stringify(item));
const parsed = time(count, (id) => JSON.parse(texts[id - 1]!));
const calls = 50 * ITEM_ROWS;
/**
 * Wraps around within the ids 1 to 20,000: call 19,999 asks for id 20,000, and call 20,000 for id
 * 1.
 */
const again = time(calls, (call) => items.getDetail((call % ITEM_ROWS) + 1));
const plain = time(calls, (call) => records.get((call % ITEM_ROWS) + 1));

console.log(
  `opening ${tables.length} tables with ${ROWS} rows: ${open.toFixed(4)} x parsing them as JSON`,
);
console.log(`a record's first lookup: ${(first / parsed).toFixed(1)} x parsing it as JSON`);
console.log(`a record's further lookups: ${(again / plain).toFixed(1)} x a plain map`);
