/**
 * Table cells that name pictures, figures and sounds, stored separately so that changes of other
 * cells, such as prices, don't cause assets to be rendered again.
 */

import { readFileSync } from 'node:fs';
import type { Table } from '#logic/tables/bundle';

/** Written by the step `tables`. */
export const CELLS = 'build/stamps/cells.json';

/** Titles of columns that name an asset. */
const NAMING =
  /图标|飘字|特写|头像|立绘|称号|气泡|资源|模型|特效|音乐|音效|语音|icon$|^head$|^技能名称$/i;
/** Other columns that affect its appearance. */
const TELLING = /品质$|名|^name$|^技能(id|效果)$|^类型描述$/;
/** Any cell may contain the path of a picture. */
const PATH = /\b(ui\/\w+|icon)\/[\w$+-]+\.(png|jpg)/;

export interface Cell {
  title: string;
  text: string;
  /** Other cells of the row that describe the asset, by title. */
  row: Record<string, string>;
}

interface Kept {
  titles: string[];
  cells: Cell[];
}

export function cellsOf(tables: readonly Table[]): Kept {
  const inOrder = [...tables].sort((a, b) => (a.name < b.name ? -1 : 1));
  const titles = new Set(inOrder.flatMap((table) => table.titles));
  const cells = inOrder.flatMap(({ titles, rows }) => {
    const told = titles.flatMap((title, at) => (TELLING.test(title) ? [{ title, at }] : []));
    return [...rows.values()].flat().flatMap((cells) => {
      const named = titles.flatMap((title, at) => {
        const text = cells[at]!;
        const isWanted = text && text !== '0' && (NAMING.test(title) || PATH.test(text));
        return isWanted ? [{ title, text }] : [];
      });
      if (!named.length) return [];
      const row = Object.fromEntries(told.map(({ title, at }) => [title, cells[at]!]));
      return named.map((cell) => ({ ...cell, row }));
    });
  });
  return { titles: [...titles].filter((title) => NAMING.test(title)), cells };
}

let kept: Kept | undefined;

/** Returns all non-empty cells in matching columns. */
export function cellsUnder(titles: RegExp): Cell[] {
  kept ??= JSON.parse(readFileSync(CELLS, 'utf8')) as Kept;
  if (!kept.titles.some((title) => titles.test(title))) {
    throw new Error(`NAMING in tools/tables/cells.ts knows no column ${titles}`);
  }
  return kept.cells.filter(({ title }) => titles.test(title));
}
