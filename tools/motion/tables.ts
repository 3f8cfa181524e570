/** Reads what the tables' sources name: models, effects and sounds that somebody has to draw or play. */

import { filesIn } from '../build/files';
import { readSheet, SOURCE } from '../tables/sheet';

export interface Cell {
  title: string;
  text: string;
  /** The whole row, by its titles. */
  row: Record<string, string>;
}

/** Every filled cell below a title that fits. */
export function cellsUnder(titles: RegExp, tables = 'assets/tables'): Cell[] {
  return filesIn(tables, SOURCE).flatMap((file) => {
    const sheet = readSheet(file);
    const fitting = sheet.titles.filter((title) => titles.test(title));
    return sheet.rows.flatMap((row) =>
      fitting
        .map((title) => ({ title, text: row[title]!, row }))
        .filter(({ text }) => text && text !== '0'),
    );
  });
}
