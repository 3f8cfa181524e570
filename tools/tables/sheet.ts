/** Reads sources of tables, both CSV files and generating scripts, once per run. */

import { readFileSync, statSync } from 'node:fs';
import { resolve } from 'node:path';
import { parse } from 'csv-parse/sync';
import { require as load } from 'tsx/cjs/api';

export interface Sheet {
  titles: string[];
  /** Cells of each row by title. */
  rows: Record<string, string>[];
}

/** Extensions of both types. */
export const SOURCE = /\.(csv|ts)$/;

const read = new Map<string, { changed: number; sheet: Sheet }>();

/**
 * The sheet is kept only once reading has succeeded, so a source that throws is tried again on the
 * next call. Both kinds end up as titles plus rows of text, and callers needn't know which one
 * they read.
 */
export function readSheet(file: string): Sheet {
  const changed = statSync(file).mtimeMs;
  const known = read.get(file);
  if (known?.changed === changed) return known.sheet;
  const sheet = file.endsWith('.ts') ? workOut(file) : readList(file);
  read.set(file, { changed, sheet });
  return sheet;
}

function readList(file: string): Sheet {
  let titles: string[] = [];
  const rows: Sheet['rows'] = parse(readFileSync(file), {
    columns: (found: string[]) => {
      titles = found;
      return found;
    },
    bom: true,
    skip_empty_lines: true,
    comment: '#',
    comment_no_infix: true,
  });
  return { titles, rows };
}

function workOut(file: string): Sheet {
  // An absolute path, as a relative one would be looked up from this module instead of the working
  // directory.
  const { default: made } = load(resolve(file), import.meta.url);
  if (!Array.isArray(made)) throw new Error('a recipe exports its rows as default');
  const rows = made.map((row: object) =>
    Object.fromEntries(Object.entries(row).map(([title, value]) => [title, textOf(title, value)])),
  );
  // Rows of a recipe may have different keys: `{a}` and `{a, b}` give the titles a, b, in order of
  // first appearance.
  return { titles: [...new Set(rows.flatMap((row) => Object.keys(row)))], rows };
}

/**
 * Null and undefined become an empty cell, while 0 stays "0". NaN has to be caught before the
 * conversion, which would turn it into the text "NaN".
 */
function textOf(title: string, value: unknown): string {
  if (Number.isNaN(value)) throw new Error(`${title} is not a number`);
  return String(value ?? '');
}
