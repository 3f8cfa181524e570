/** The rows of all activities, from the plans in this folder: a file a feature, found by itself. */

import { readdirSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { require as load } from 'tsx/cjs/api';
import { type Plan, rowsOf } from './make';

const folder = fileURLToPath(new URL('.', import.meta.url));
const own = ['index.ts', 'make.ts'];

const rows = readdirSync(folder)
  .filter((file) => !own.includes(file))
  .flatMap((file): Plan[] => load(folder + file, import.meta.url).default)
  .map(rowsOf);

/** Those of one table. */
export const rowsFor = (table: keyof ReturnType<typeof rowsOf>) =>
  rows.flatMap((all): object[] => all[table]);
