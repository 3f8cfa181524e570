/** Calls heroes for all orders and hearts, and lets the strongest five fight. */

import { FunctionID } from '#enmu/FunctionID';
import { isAwake, powerOfLord } from '#logic/entity/lords';
import { GetLB } from '#logic/tables/CmnTable';
import { countOf } from '../../server/goods';
import { wornBy } from '../../server/player/equipment';
import { type Hero, heroes, leaderOf } from '../../server/player/heroes';
import { lordIn, onlyAssists, placedIn, together, waitingIn } from '../../server/player/lineUps';
import { lords } from '../../server/player/lords';
import { isOpen } from '../../server/player/role';
import { type Regular, repeat } from './Regular';

/** The kinds of summons with what they cost, and how many are made at once. */
const KINDS = [
  [2, 207011],
  [3, 207012],
] as const;
const ONE = 0;
const TEN = 1;
const LANTERNS = 20;

const FIGHTERS = 5;
const HELPERS = 3;
/** By their jobs: who is hit first stands in front. */
export const PLACES = [0, 4, 5, 3, 6];
export const SHAPE = 1;
const OFF = 1;

export const rowOf = ({ cardid }: Hero) => GetLB('cards_cp').getDetail(cardid)!;
export const team = ({ player }: Regular) => placedIn(player, 0).map(({ hero }) => hero);

/** The lord who adds most goes along; 0 as long as all sleep. */
export function bestLord({ player }: Regular): number {
  const awake = lords(player).all.filter(isAwake);
  return awake.sort((one, other) => powerOfLord(other) - powerOfLord(one))[0]?.index ?? 0;
}

export function summon(regular: Regular) {
  for (const [choukatype, order] of KINDS) {
    const isLeft = () => countOf(regular.player, order) >= 10;
    regular.ask('3.62', { choukatype, counttype: ONE });
    repeat(() => isLeft() && regular.ask('3.62', { choukatype, counttype: TEN }));
  }
  for (let nindex = 1; nindex <= LANTERNS; nindex++) {
    regular.ask('3.133', { nindex });
    regular.ask('3.135', { nindex });
  }
  lineUp(regular);
}

/**
 * The leader has to fight; of all others those with the most stars do, and rather those who do already. Who can only help
 * waits beside them.
 */
function lineUp(regular: Regular) {
  const before = team(regular);
  const leader = leaderOf(regular.player);
  const worth = (hero: Hero) =>
    (hero.cardonlyid === leader ? 100 : 0) + rowOf(hero).star + (before.includes(hero) ? 0.5 : 0);
  const ranked = [...heroes(regular.player).all].sort((one, other) => worth(other) - worth(one));
  const fighters = together(regular.player, ranked)
    .slice(0, FIGHTERS)
    .sort((one, other) => rowOf(one).job - rowOf(other).job);
  const lord = bestLord(regular);
  const helpers = helpersOf(regular);
  const areSame = (now: readonly Hero[], then: readonly Hero[]) =>
    now.length === then.length && now.every((one) => then.includes(one));
  const waiting = waitingIn(regular.player, 0).map(({ hero }) => hero);
  const isSame = areSame(fighters, before) && areSame(helpers, waiting);
  if (isSame && lord === lordIn(regular.player, 0)) return;
  for (const hero of before) if (!fighters.includes(hero)) undress(regular, hero);
  regular.ask('7.2', {
    cardids: fighters.map(({ cardonlyid }, at) => ({ cardonlyid, postype: PLACES[at]! })),
    afinfos: helpers.map(({ cardonlyid }, afpostype) => ({ cardonlyid, afpostype })),
    zhenxingindex: SHAPE,
    godweaponindex: lord,
    syncother: true,
  });
}

function helpersOf({ player }: Regular): Hero[] {
  if (!isOpen(player, FunctionID.FID_ZhuZhan)) return [];
  return heroes(player)
    .all.filter(onlyAssists)
    .sort((one, other) => rowOf(other).star - rowOf(one).star)
    .slice(0, HELPERS);
}

function undress(regular: Regular, { cardonlyid, lsitms = [] }: Hero) {
  for (const { i64ItemID: itemid } of wornBy(regular.player, cardonlyid)) {
    regular.ask('3.7', { itemid, cardonlyid });
  }
  const itms = lsitms.map(({ onlyid }) => ({ itemid: onlyid, itemcount: 1 }));
  if (itms.length) regular.ask('3.165', { optype: OFF, cardonlyid, itms });
}
