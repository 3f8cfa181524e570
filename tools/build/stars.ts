/** Rejects tables without rows for all stars that heroes can reach. */

import type { Table } from '#logic/tables/bundle';
import { recordsOf } from './itemSources';

const HEROES = 'cards_cp';
/** Heroes with at least this aptitude can't be reverted. */
const SUPERB = 120;

type Hero = Record<'family' | 'star' | 'aptitude' | 'camp', number>;

interface Lookup {
  table: string;
  /** Column of the stars, and of the hero's family if the rows depend on it. */
  star: string;
  family?: string;
  /** Heroes that are looked up in the table; by default all. */
  asks?: (hero: Hero) => boolean;
}

const LOOKUPS: readonly Lookup[] = [
  { table: 'danyao_cp', star: '英雄星级' },
  { table: 'fujiangxingji_cp', star: 'star', family: 'id' },
  { table: 'herograde_cp', star: '进阶所需星数' },
  // Leaders have no camp, and can't be reverted either.
  {
    table: 'hd_herohuitui_cp',
    star: '星数',
    asks: ({ aptitude, camp }) => aptitude < SUPERB && camp > 0,
  },
];

export function checkStars(tables: readonly Table[]) {
  const rowsOf = (name: string) => recordsOf(tables.find((table) => table.name === name)!);
  const heroes = rowsOf(HEROES).map((row) => ({
    family: Number(row.英雄标识),
    star: Number(row.星级),
    aptitude: Number(row.武将资质),
    camp: Number(row.阵营),
  }));
  const faults = LOOKUPS.flatMap(({ table, star, family, asks = () => true }) => {
    const rows = rowsOf(table).map((row) => ({
      family: family ? Number(row[family]) : 0,
      star: Number(row[star]),
    }));
    const first = Math.min(...rows.map((row) => row.star));
    const families = new Set(rows.map((row) => row.family));
    const known = new Set(rows.map((row) => `${row.family} ${row.star}`));
    return heroes
      .filter((hero) => hero.star >= first && asks(hero))
      .map((hero) => ({ ...hero, family: family ? hero.family : 0 }))
      .filter((hero) => families.has(hero.family) && !known.has(`${hero.family} ${hero.star}`))
      .map((hero) => `${table}: ${hero.star} stars${family ? ` of ${hero.family}` : ''}`);
  });
  if (faults.length) throw new Error(`Stars without a row:\n${[...new Set(faults)].join('\n')}`);
}
