/** Packs the tables into the files that the client loads. */

import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { packBundle, type Table } from '#logic/tables/bundle';
import * as declared from '#logic/tables/declared/index';
import { TableNames } from '#logic/tables/TableNames';
import { CELLS, cellsOf } from '../tables/cells';
import { SOURCE } from '../tables/sheet';
import { readTable } from '../tables/source';
import { writeNew } from './files';
import { type Step, WORLD } from './step';

const SOURCES = 'assets/tables';
const TARGET = `${WORLD}/template`;
/** Loaded before all others, in a file of its own. */
const NAMES = 'thename_cp_utf8';
/** One word a line. */
const BANNED = 'bannedWords.txt';

export const tables: Step = {
  name: 'tables',
  inputs: [SOURCES, 'assets/balance', 'assets/activities', 'src/logic/tables', 'tools/tables'],
  outputs: [CELLS, ...['sgTabs', 'nameTable', 'bannedWords'].map((file) => `${TARGET}/${file}`)],
  run() {
    const all = readAll();
    mkdirSync(TARGET, { recursive: true });
    writeFileSync(`${TARGET}/nameTable`, packBundle(all.filter(({ name }) => name === NAMES)));
    writeFileSync(`${TARGET}/sgTabs`, packBundle(all.filter(({ name }) => name !== NAMES)));
    writeFileSync(`${TARGET}/bannedWords`, readFileSync(`${SOURCES}/${BANNED}`));
    writeNew(CELLS, JSON.stringify(cellsOf(all)));
  },
};

/** Every table by its name: those without a source are empty, so that lookups answer. */
function readAll(): Table[] {
  const empty = Object.values(TableNames).map(
    (name): Table => ({ name, titles: [], rows: new Map() }),
  );
  const tables = new Map(empty.map((table) => [table.name as string, table]));
  for (const type of Object.values(declared)) {
    for (const name of type.tables) tables.set(name, readTable(SOURCES, name, type));
  }
  for (const file of readdirSync(SOURCES)) {
    const name = file.replace(SOURCE, '');
    if (file !== BANNED && !tables.get(name)?.titles.length) {
      throw new Error(`${SOURCES}/${file}: no such table is declared in src/logic/tables`);
    }
  }
  return [...tables.values()];
}
