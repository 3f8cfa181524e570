/** Reads what the tables' sources name: models, effects and sounds that somebody has to draw or play. */

import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { parse } from 'csv-parse/sync';

export interface Cell {
  title: string;
  text: string;
  /** The whole row, by its titles. */
  row: Record<string, string>;
}

/** Every filled cell below a title that fits. */
export function cellsUnder(titles: RegExp, tables = 'assets/tables'): Cell[] {
  const files = existsSync(tables)
    ? (readdirSync(tables, { recursive: true }) as string[]).sort()
    : [];
  return files
    .filter((name) => name.endsWith('.csv'))
    .flatMap((name): Record<string, string>[] =>
      parse(readFileSync(join(tables, name)), {
        columns: true,
        bom: true,
        skip_empty_lines: true,
        comment: '#',
        comment_no_infix: true,
      }),
    )
    .flatMap((row) =>
      Object.entries(row)
        .filter(([title, text]) => text && text !== '0' && titles.test(title))
        .map(([title, text]) => ({ title, text, row })),
    );
}
