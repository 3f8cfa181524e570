/**
 * Rules of cubes, shared by client and server. Heroes wear two of them. Cubes gain levels, and
 * orders for which they consume cubes of their quality. Here are the costs and refunds.
 */

import type { pbSingleCube } from '#netData';
import { type Pair, summed } from '#utils/pairs';
import { GetLB, type Row } from '../tables/CmnTable';
import { IntPair } from '../tables/IntPair';

type Cube = Partial<pbSingleCube>;

const ITEM = 30;
export const CUBE_PLACES = 2;
/** Id of the value with the number of cubes that can be taken apart at once. */
export const MAX_AT_ONCE = 985;

/** Items that can replace a cube of a quality. */
const standIns: Record<number, number> = { 2: 101304, 3: 101407, 4: 101504 };
export const standInFor = (quality: number): number => standIns[quality] ?? 0;

/** False also for cubes that only newer clients know. */
export const isCube = (item = 0): boolean => GetLB('wuping_cp_utf8').find(item)?.type === ITEM;

export const orderOf = ({ cubeidx = 0, orderlv = 0 }: Cube): Row<'mofangbase_cp'> | undefined =>
  GetLB('mofangbase_cp').find(cubeidx)?.[orderlv];

export const levelOf = ({ cubeidx = 0, lev = 0 }: Cube): Row<'mofangqianghua_cp'> | undefined =>
  GetLB('mofangqianghua_cp').find(cubeidx)?.[lev];

/** Cubes needed for the next order; 0 at the highest. */
export const cubesForNext = ({ costItm }: Pick<Row<'mofangbase_cp'>, 'costItm'>): number =>
  IntPair.parseToArray(costItm)[0]?.second ?? 0;

export function skillOfCube(order: Row<'mofangbase_cp'>): Row<'jineng_cp'> | undefined {
  const [pair] = IntPair.parseToArray(order.skill);
  return pair && GetLB('jineng_cp').find(pair.first)?.[pair.second];
}

/** Skills of cubes, in the format of tables. */
export const cubeSkills = (cubes: readonly Cube[]): string =>
  cubes.flatMap((cube) => orderOf(cube)?.skill ?? []).join('|');

/** Refunds for resetting cubes and for taking them apart. */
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
