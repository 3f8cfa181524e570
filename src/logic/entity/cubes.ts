/**
 * Cubes: heroes wear two of them. Each rises level by level, and order by order, for which it eats cubes of its quality.
 * Client and server ask here what that takes and what comes back.
 */

import type { pbSingleCube } from '#netData';
import { type Pair, summed } from '#utils/pairs';
import { CmnTable, GetLB, type Row } from '../tables/CmnTable';
import { IntPair } from '../tables/IntPair';

type Cube = Partial<pbSingleCube>;

const ITEM = 30;
export const CUBE_PLACES = 2;
/** The value with how many can be taken apart at once. */
export const MOST_AT_ONCE = 985;

/** What stands in for a cube of a quality. */
const standIns: Record<number, number> = { 2: 101304, 3: 101407, 4: 101504 };
export const standInFor = (quality: number): number => standIns[quality] ?? 0;

export const isCube = (item: number): boolean => CmnTable.GetItemLB(item)?.type === ITEM;

export const orderOf = ({ cubeidx = 0, orderlv = 0 }: Cube): Row<'mofangbase_cp'> | undefined =>
  GetLB('mofangbase_cp').find(cubeidx)?.[orderlv];

export const levelOf = ({ cubeidx = 0, lev = 0 }: Cube): Row<'mofangqianghua_cp'> | undefined =>
  GetLB('mofangqianghua_cp').find(cubeidx)?.[lev];

/** How many cubes the next order takes, 0 for the highest one. */
export const cubesForNext = ({ costItm }: Pick<Row<'mofangbase_cp'>, 'costItm'>): number =>
  IntPair.parseToArray(costItm)[0]?.second ?? 0;

/** The skill that it brings. */
export function skillOfCube(order: Row<'mofangbase_cp'>): Row<'jineng_cp'> | undefined {
  const [pair] = IntPair.parseToArray(order.skill);
  return pair && GetLB('jineng_cp').find(pair.first)?.[pair.second];
}

/** As tables write them. */
export const cubeSkills = (cubes: readonly Cube[]): string =>
  cubes.flatMap((cube) => orderOf(cube)?.skill ?? []).join('|');

/** What comes back when cubes begin anew, or are taken apart. */
export const refundOfReset = (cube: Cube): Pair[] =>
  goodsOf([...(orderOf(cube)?.resetItem ?? []), ...(levelOf(cube)?.qhbackdec ?? [])]);

export const refundOfMelting = (cubes: readonly Cube[]): Pair[] =>
  goodsOf(
    cubes.flatMap((cube) => [
      ...(orderOf(cube)?.meltItem ?? []),
      ...(levelOf(cube)?.qhbackdec ?? []),
    ]),
  );

const goodsOf = (goods: readonly { type: number; value: number }[]): Pair[] =>
  summed(goods.map(({ type, value }) => [type, value]));
