/** What the player could do for the cubes of a hero, for red dots. */

import { FunctionID } from '#enmu/FunctionID';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { owned, ownsAll } from '#logic/data/owned';
import { cubeBag } from '#logic/entity/cubeBag';
import { CUBE_PLACES, cubesForNext, levelOf, orderOf, standInFor } from '#logic/entity/cubes';
import type { EntityCard } from '#logic/entity/EntityCard';
import { pairsOf } from '#utils/pairs';

type Hero = Pick<EntityCard, 'cube'>;

const isOpen = () => GlobalRef.s_FOpen.FunOK(FunctionID.FID_Cube);
const qualitiesInBag = () =>
  [...cubeBag.byId.values()].map(({ orderinfo }) => orderinfo?.pinzhi ?? 0);

/** The bag has one for an empty place, or a better one. */
export function hasBetterCube({ cube }: Hero, place: number): boolean {
  const worn = orderOf(cube[place] ?? {});
  return isOpen() && qualitiesInBag().some((quality) => !worn || quality > worn.pinzhi);
}

export function canStrengthen({ cube }: Hero, place: number): boolean {
  const worn = cube[place];
  if (!isOpen() || !worn?.cubeidx) return false;
  const cost = pairsOf(levelOf(worn)?.qhdec ?? '');
  return cost.length > 0 && worn.lev < (orderOf(worn)?.maxLev ?? 0) && ownsAll(cost);
}

export function canRaiseOrder({ cube }: Hero, place: number): boolean {
  const order = orderOf(cube[place] ?? {});
  const needed = order ? cubesForNext(order) : 0;
  if (!isOpen() || !order || !needed) return false;
  const same = qualitiesInBag().filter((quality) => quality === order.pinzhi).length;
  const others = owned(standInFor(order.pinzhi));
  return same + others >= needed && ownsAll(order.costRes);
}

/** The same for any place of the hero. */
export const inAnyPlace = (test: (hero: Hero, place: number) => boolean, hero: Hero): boolean =>
  Array.from({ length: CUBE_PLACES }, (_, place) => place).some((place) => test(hero, place));

export const isWaitingAt = (hero: Hero, place: number): boolean =>
  [hasBetterCube, canStrengthen, canRaiseOrder].some((test) => test(hero, place));
