/** Checks what the player can do with a cube or a hero's cube slots, for red dots. */

import { FunctionID } from '#enmu/FunctionID';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { owned, ownsAll } from '#logic/data/owned';
import { type CubeEntry, cubeBag } from '#logic/entity/cubeBag';
import { cubesForNext, levelOf, orderOf, standInFor } from '#logic/entity/cubes';
import type { EntityCard } from '#logic/entity/EntityCard';
import type { pbSingleCube } from '#netData';
import { pairsOf } from '#utils/pairs';

type Hero = Pick<EntityCard, 'cube'>;
type Cube = Partial<pbSingleCube>;

const isOpen = () => GlobalRef.s_FOpen.FunOK(FunctionID.FID_Cube);

/** Whether the bag has a cube for an empty slot, or a better one than the hero wears. */
export function hasBetterCube({ cube }: Hero, place: number): boolean {
  const worn = orderOf(cube[place] ?? {});
  const isBetter = ({ orderinfo }: CubeEntry) => !worn || (orderinfo?.pinzhi ?? 0) > worn.pinzhi;
  return isOpen() && cubeBag.bestFirst.some(isBetter);
}

export function canStrengthen(cube: Cube): boolean {
  if (!isOpen() || !cube.cubeidx) return false;
  const cost = pairsOf(levelOf(cube)?.qhdec ?? '');
  return cost.length > 0 && (cube.lev ?? 0) < (orderOf(cube)?.maxLev ?? 0) && ownsAll(cost);
}

export function canRaiseOrder(cube: Cube): boolean {
  const order = orderOf(cube);
  const needed = order ? cubesForNext(order) : 0;
  if (!isOpen() || !order || !needed) return false;
  const isMaterial = ({ info, orderinfo }: CubeEntry) =>
    info.oid !== cube.oid && orderinfo?.pinzhi === order.pinzhi;
  const same = cubeBag.bestFirst.filter(isMaterial).length;
  return same + owned(standInFor(order.pinzhi)) >= needed && ownsAll(order.costRes);
}

export function isWaitingAt(hero: Hero, place: number): boolean {
  const worn = hero.cube[place] ?? {};
  return hasBetterCube(hero, place) || canStrengthen(worn) || canRaiseOrder(worn);
}
