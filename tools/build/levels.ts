/** Rejects skill levels with the same description as the previous level. */

import type { Table } from '#logic/tables/bundle';

/**
 * Compares the effect text of each skill level with that of the row before it under the same id,
 * and lists all repeats in one error.
 */
const SKILLS = 'jineng_cp';

export function checkLevels(tables: readonly Table[]) {
  const { titles, rows } = tables.find(({ name }) => name === SKILLS)!;
  const [name, level, words] = ['技能名称', '技能等级', '技能效果'].map((title) =>
    titles.indexOf(title),
  ) as [number, number, number];
  // For the first row, `levels[-1]` is undefined, so it has nothing to repeat.
  const faults = [...rows].flatMap(([id, levels]) =>
    levels
      .filter((row, i) => row[words] === levels[i - 1]?.[words])
      .map((row) => `${id} ${row[name]}, level ${row[level]}: ${row[words]}`),
  );
  if (faults.length) throw new Error(`Levels of skills that add nothing:\n${faults.join('\n')}`);
}
