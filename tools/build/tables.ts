/** Packs the tables into the files loaded by the client. */

import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { ALL_TABLES, DEFERRED_TABLES, FIRST_TABLES } from '#logic/loader/resTypes';
import { type Key, packBundle, type Table } from '#logic/tables/bundle';
import * as declared from '#logic/tables/declared/index';
import { TableNames } from '#logic/tables/TableNames';
import { CELLS, cellsOf } from '../tables/cells';
import { SOURCE } from '../tables/sheet';
import { readTable } from '../tables/source';
import { collectImports } from './collectImports';
import { filesIn, writeNew } from './files';
import { checkGoods } from './goods';
import { checkItemSources, recordsOf } from './itemSources';
import { checkLevels } from './levels';
import { checkStars } from './stars';
import { type Step, TYPES, WORLD } from './step';

const SOURCES = 'assets/tables';
/** Modules shared by generated tables. */
const MODULES = ['assets/balance', 'assets/activities'];
const TARGET = `${WORLD}/template`;
/** Loaded before all others, as a separate file. */
const NAMES = 'thename_cp_utf8';
/**
 * Large tables that are loaded in two parts, with the last key of the first part. It covers some
 * stages, so that new players can play while the rest is loading.
 */
const LAST_FIRST_KEYS: Record<string, number> = {
  fightfuben_cp: 1040,
  shuaguai_cp: 1040,
  guaiwu_cp: 1_000_409,
  racebot_cp_utf8: 0,
  tiantibots_cp_utf8: 0,
  paiweisai_bot_cp_utf8: 0,
  pantao_cp: 0,
};
/** The table of icons, and the module that names them by number, for the types of those who ask. */
const ICONS = 'zhujiemianicon_cp';
const ICON_NAMES = `${TYPES}/iconNames.ts`;
/** The table of activities, and the module that lists them, for the types of their pages. */
const ACTIVITIES = 'hdmain_cp_utf8';
const ACTIVITY_KEYS = `${TYPES}/activityKeys.ts`;
/** One word per line. */
const BANNED = 'bannedWords.txt';

export const tables: Step = {
  name: 'tables',
  get inputs() {
    const recipes = [SOURCES, ...MODULES].flatMap((folder) => filesIn(folder, /\.ts$/));
    return [
      ...new Set([
        SOURCES,
        ...MODULES,
        'src/logic/tables',
        'tools/tables',
        ...collectImports(recipes, true),
      ]),
    ];
  },
  outputs: [
    CELLS,
    ICON_NAMES,
    ACTIVITY_KEYS,
    ...[ALL_TABLES, FIRST_TABLES, DEFERRED_TABLES].map((path) => `${WORLD}/${path}`),
    ...['nameTable', 'bannedWords'].map((file) => `${TARGET}/${file}`),
  ],
  run() {
    const all = readAll();
    checkGoods(all);
    checkItemSources(all);
    checkLevels(all);
    checkStars(all);
    mkdirSync(TARGET, { recursive: true });
    writeFileSync(`${TARGET}/nameTable`, packBundle(all.filter(({ name }) => name === NAMES)));
    const others = all.filter(({ name }) => name !== NAMES);
    const write = (path: string, tables: Table[]) =>
      writeFileSync(`${WORLD}/${path}`, packBundle(tables));
    write(ALL_TABLES, others);
    write(FIRST_TABLES, others.map(beginning));
    write(
      DEFERRED_TABLES,
      others.filter(({ name }) => name in LAST_FIRST_KEYS),
    );
    writeFileSync(`${TARGET}/bannedWords`, readFileSync(`${SOURCES}/${BANNED}`));
    writeNew(CELLS, JSON.stringify(cellsOf(all)));
    writeNew(ICON_NAMES, iconNames(all.find(({ name }) => name === ICONS)!));
    writeNew(ACTIVITY_KEYS, activityKeys(all.find(({ name }) => name === ACTIVITIES)!));
  },
};

function iconNames({ rows, titles }: Table): string {
  const at = titles.indexOf('name');
  const lines = [...rows].map(([id, [row]]) => `  ${id}: '${row![at]}';\n`);
  return `/** Icons by number; written by the build. */\nexport interface IconNames {\n${lines.join('')}}\n`;
}

function activityKeys(activities: Table): string {
  const keys = recordsOf(activities).map(
    ({ '活动类型|ntype': group, nActivityType: kind }) => `  | { group: ${group}; kind: ${kind} }`,
  );
  return `/** Activities with a plan; written by the build. */\nexport type PlannedActivity =\n${[...new Set(keys)].join('\n')};\n`;
}

/** Returns the first part of a table. */
function beginning(table: Table): Table {
  const last = LAST_FIRST_KEYS[table.name] ?? Number.POSITIVE_INFINITY;
  const isFirst = (key: Key) => typeof key === 'string' || key <= last;
  return { ...table, rows: new Map([...table.rows].filter(([key]) => isFirst(key))) };
}

/** Returns all tables by name. Those without a source are empty, so that lookups don't fail. */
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
