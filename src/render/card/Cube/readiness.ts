/** Checks what the player can do with a cube or a hero's cube slots, for red dots. */

import { AttrKind } from '#enmu/AttrKind';
import { FunctionID } from '#enmu/FunctionID';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { owned, ownsAll } from '#logic/data/owned';
import { type CubeEntry, cubeBag } from '#logic/entity/cubeBag';
import { CUBE_PLACES, cubesForNext, levelOf, orderOf, standInFor } from '#logic/entity/cubes';
import type { EntityCard } from '#logic/entity/EntityCard';
import { cubeAttrs } from '#logic/entity/gearAttrs';
import type { pbSingleCube } from '#netData';
import { pairsOf } from '#utils/pairs';

type Hero = Pick<EntityCard, 'cube'>;
type Cube = Partial<pbSingleCube>;

export const PLACES = Array.from({ length: CUBE_PLACES }, (_, place) => place);

const isOpen = () => GlobalRef.s_FOpen.FunOK(FunctionID.FID_Cube);

const scoreOf = (cube: Cube) => AttrKind.GetFightScoreByAttrArray(cubeAttrs([cube]));

/**
 * The strongest cube in the bag for a slot, if it is stronger than the worn one with all that was
 * invested in it. Ignores those in `without`.
 */
export function betterCube(
  { cube }: Hero,
  place: number,
  without?: ReadonlySet<CubeEntry>,
): CubeEntry | undefined {
  if (!isOpen()) return undefined;
  const worn = cube[place];
  let best: CubeEntry | undefined;
  let bestScore = worn?.cubeidx ? scoreOf(worn) : -1;
  for (const entry of cubeBag.byId.values()) {
    const score = without?.has(entry) ? -1 : scoreOf(entry.info);
    if (score > bestScore) [best, bestScore] = [entry, score];
  }
  return best;
}

/** The cubes that these heroes should put on, without using one twice. */
export function cubesWantedBy(heroes: readonly Hero[]): ReadonlySet<CubeEntry> {
  const wanted = new Set<CubeEntry>();
  for (const hero of heroes) {
    for (const place of PLACES) {
      const better = betterCube(hero, place, wanted);
      if (better) wanted.add(better);
    }
  }
  return wanted;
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
  return !!betterCube(hero, place) || canStrengthen(worn) || canRaiseOrder(worn);
}
