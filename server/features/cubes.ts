/** Heroes wear cubes, which can be levelled up, raised to higher orders, reset and dismantled. */

import { QueryType } from '#enmu/cmn/QueryType';
import { FunctionID } from '#enmu/FunctionID';
import { GlobalID } from '#enmu/GlobalID';
import {
  CUBE_PLACES,
  cubesForNext,
  levelOf,
  MAX_AT_ONCE,
  orderOf,
  refundOfMelting,
  refundOfReset,
  standInFor,
} from '#logic/entity/cubes';
import type { pbPublicQuery, pbSingleCube } from '#netData';
import { role } from '../core/accounts';
import { Deed, did } from '../deeds';
import { type Feature, type Handler, type Player, refuse } from '../feature';
import { give, handOver, take } from '../goods';
import { heroOf } from '../player/heroes';
import { isOpen, opensAt } from '../player/role';
import { takeOut } from '../singles';
import { cubes } from './cubeBag';

/** Result codes, reported under "2.181". */
const DONE = 0;
const NO_SUCH_HERO = 1;
const NOT_OPEN = 2;
const NO_SUCH_CUBE = 3;
const LACKS_ITEMS = 4;
const TOO_EXPENSIVE = 5;
const IS_HIGHEST = 6;
const PLACE_IS_TAKEN = 8;
const WEARS_NONE = 9;
const IS_NEW = 10;
const WRONG_STAND_IN = 14;
const WRONG_QUALITY = 15;
const TOO_FEW = 17;
const TWICE = 18;
const NEEDS_ORDER = 19;
const OTHER = 20;

const FIRST = '380001_1';
/**
 * One object shared by all empty places, so it must never be changed. Searches skip oid 0 to keep
 * it from being treated as a cube.
 */
const NOTHING: pbSingleCube = { oid: 0, cubeidx: 0, lev: 0, orderlv: 0 };

function inBag(player: Player, id: number): pbSingleCube {
  return cubes(player).bag.find(({ oid }) => oid === id) ?? refuse(NO_SUCH_CUBE);
}
/** Finds a cube, worn by the hero or in the bag. */
function cubeOf(player: Player, hero: number, id: number): pbSingleCube {
  const worn = heroOf(player, hero)?.cube?.find(({ oid }) => oid && oid === id);
  return worn ?? inBag(player, id);
}

/**
 * Removes the cubes from the bag and returns them. Callers that refuse afterwards rely on the
 * whole request being undone.
 */
const fromBag = (player: Player, ids: readonly number[]) =>
  takeOut(cubes(player), ids, ({ oid }) => oid, NO_SUCH_CUBE, TWICE);

/**
 * Two limits apply: the last level in the table, then the maximum of the cube's order, which
 * raiseOrder lifts. A cube whose order allows 10 levels is refused at level 10 with NEEDS_ORDER.
 * The price belongs to the current level, so it must be taken before lev goes up.
 */
function strengthen(player: Player, { parm1, parm2 }: pbPublicQuery) {
  const cube = cubeOf(player, parm1, parm2);
  if (!levelOf({ ...cube, lev: cube.lev + 1 })) refuse(IS_HIGHEST);
  if (cube.lev >= orderOf(cube)!.maxLev) refuse(NEEDS_ORDER);
  take(player, levelOf(cube)!.qhdec, LACKS_ITEMS);
  cube.lev++;
  did(player, Deed.GROWTH);
}

/** Consumes cubes of the same quality, or items that replace them. */
function raiseOrder(player: Player, query: pbPublicQuery) {
  const { parm1, parm2, parm3: standIn, parm4: count, repparm1: eaten } = query;
  const cube = cubeOf(player, parm1, parm2);
  const order = orderOf(cube)!;
  const needed = cubesForNext(order);
  if (!needed) refuse(IS_HIGHEST);
  // The cube may lie in the bag itself, where fromBag would take it out as food for its own rise.
  if (eaten.includes(cube.oid)) refuse(TWICE);
  if (fromBag(player, eaten).some((one) => orderOf(one)!.pinzhi !== order.pinzhi)) {
    refuse(WRONG_QUALITY);
  }
  if (count && standIn !== standInFor(order.pinzhi)) refuse(WRONG_STAND_IN);
  if (eaten.length + count < needed) refuse(TOO_FEW);
  if (eaten.length + count > needed) refuse(OTHER);
  if (count) take(player, [[standIn, count]], LACKS_ITEMS);
  take(player, order.costRes, TOO_EXPENSIVE);
  cube.orderlv++;
  did(player, Deed.GROWTH);
}

/**
 * Works only on cubes in the bag; a worn one must be taken off first. The refund is computed from
 * level and order, so it has to be read before they are set back.
 */
function reset(player: Player, { parm1 }: pbPublicQuery) {
  const cube = inBag(player, parm1);
  const refund = refundOfReset(cube);
  if (!refund.length) refuse(IS_NEW);
  Object.assign(cube, { lev: 0, orderlv: 1 });
  handOver(player, refund);
}

function dismantle(player: Player, { repparm1: ids }: pbPublicQuery) {
  if (!ids.length) refuse(NO_SUCH_CUBE);
  // The limit is checked before fromBag touches the bag; the refund is then worked out from the
  // removed cubes.
  if (ids.length > GlobalID.getVal(MAX_AT_ONCE)) refuse(OTHER);
  handOver(player, refundOfMelting(fromBag(player, ids)));
}

function wear(player: Player, { parm1, parm2, parm3: place }: pbPublicQuery) {
  const hero = heroOf(player, parm1) ?? refuse(NO_SUCH_HERO);
  // Written as a negated range so that a missing or non-numeric place fails too.
  if (!(place >= 0 && place < CUBE_PLACES)) refuse(OTHER);
  // A hero may have no cube list yet, or a short one. Filling it up keeps index and place the
  // same.
  const worn = Array.from({ length: CUBE_PLACES }, (_, at) => hero.cube?.[at] ?? NOTHING);
  if (worn[place]!.oid) refuse(PLACE_IS_TAKEN);
  [worn[place]] = fromBag(player, [parm2]);
  hero.cube = worn;
}

function takeOff(player: Player, { parm1, parm2 }: pbPublicQuery) {
  const hero = heroOf(player, parm1) ?? refuse(NO_SUCH_HERO);
  const cube = hero.cube?.find(({ oid }) => oid && oid === parm2) ?? refuse(WEARS_NONE);
  // The place is emptied rather than cut out, or a cube on a later place would move forward.
  hero.cube = hero.cube!.map((one) => (one === cube ? NOTHING : one));
  cubes(player).bag.push(cube);
}

/**
 * Actions report failure through refuse, so returning at all means success.
 */
const answer =
  (act: (player: Player, query: pbPublicQuery) => void): Handler<pbPublicQuery> =>
  (player, query) => {
    if (!isOpen(player, FunctionID.FID_Cube)) refuse(NOT_OPEN);
    act(player, query);
    return DONE;
  };

export const feature: Feature = {
  newTester(player) {
    give(player, '380001_3|380002_3|380003_3|380004_3|480032_1000|101407_3|101504_3');
    // Each kind comes in threes, so in a bag that was empty the first of each kind gets its index
    // as level: 0, 3, 6 and 9.
    for (const [at, cube] of cubes(player).bag.entries()) cube.lev = at % 3 ? 0 : at;
  },
  levelUp(player) {
    // Equality gives the cube on reaching the opening level and not again on later ones.
    if (role(player).level === opensAt(FunctionID.FID_Cube)) give(player, FIRST);
  },
  losesHero(player, id) {
    // The hero must still be in the player's list at this point. Emptying the hero's list
    // afterwards keeps a cube from having two owners.
    const hero = heroOf(player, id)!;
    cubes(player).bag.push(...(hero.cube ?? []).filter(({ oid }) => oid));
    hero.cube = [];
  },

  queries: {
    [QueryType.QT_Cube_Order]: answer(raiseOrder),
    [QueryType.QT_Cube_Inten]: answer(strengthen),
    [QueryType.QT_Cube_Reburn]: answer(reset),
    [QueryType.QT_Cube_Resolve]: answer(dismantle),
    [QueryType.QT_Cube_Wear]: answer(wear),
    [QueryType.QT_Cube_TakeOff]: answer(takeOff),
  },
};
