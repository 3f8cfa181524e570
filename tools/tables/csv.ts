/** Reads the sources of tables, each once a run. */

import { readFileSync, statSync } from 'node:fs';
import { parse } from 'csv-parse/sync';

export interface Sheet {
  titles: string[];
  /** Each row's cells by their titles. */
  rows: Record<string, string>[];
}

const read = new Map<string, { changed: number; sheet: Sheet }>();

/**
 * The modification time decides whether the kept sheet is still valid, so an edited file is parsed
 * again. Callers share the returned object, and changes to it would reach them all.
 */
export function readSheet(file: string): Sheet {
  const changed = statSync(file).mtimeMs;
  const known = read.get(file);
  if (known?.changed === changed) return known.sheet;
  // Taken from the header, as a file without rows has no row objects to read titles from.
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
  const sheet = { titles, rows };
  read.set(file, { changed, sheet });
  return sheet;
}
