/**
 * The crystal: the six best heroes fill it, heroes on its places share their level, and its light
 * strengthens all heroes.
 */

import { FunctionID } from '#enmu/FunctionID';
import {
  CHOIR,
  crystalAttrs,
  FIRST_PLACES,
  lightRow,
  MAX_PLACES,
  type Prices,
  priceOfPlace,
  priceOfRest,
  REST,
  starBand,
  starsNeeded,
} from '#logic/entity/crystal';
import { role } from '../core/accounts';
import { type Feature, type Handler, ofPlayer, type Player, refuse } from '../feature';
import { take } from '../goods';
import { type Hero, heroes, heroOf, leaderOf, starsOf } from '../player/heroes';
import { resetPowers } from '../player/lineUps';
import { isOpen } from '../player/role';

/** Result codes, shared by all requests. */
const ResultCode = {
  done: 0,
  notOpen: 1,
  lacksResource: 6,
  lacksItem: 7,
  allPlaces: 8,
  placeTooExpensive: 9,
  placeLacksItem: 10,
  noSuchPlace: 11,
  rests: 12,
  isTaken: 13,
  inChoir: 14,
  isPlaced: 15,
  noSuchHero: 16,
  nobodyThere: 17,
  left: 18,
  placed: 19,
  opened: 20,
  raised: 21,
  isAwake: 23,
  restTooExpensive: 24,
  restLacksItem: 25,
  lacksStars: 26,
  isHighest: 27,
  isLeader: 34,
} as const;

const BY_RESOURCE = 1;

/** Trial value to measure how much a rate adds to the power. */
const TRIED = 1_000_000;

export const crystal = ofPlayer(
  'crystal',
  {
    /**
     * Number of open places, the heroes there with their original level, and the end of rest for
     * places that were left.
     */
    places: FIRST_PLACES,
    placed: {} as Record<number, { hero: number; level: number }>,
    resting: {} as Record<number, number>,
    /** Level of the light; 0 until the crystal is open. */
    light: 0,
    /** Highest number of stars that the six best heroes ever had together. */
    stars: 0,
    /** Extra rate of residents. It stands for everything that other players have besides heroes. */
    more: 0,
  },
  tell,
);

function tell(player: Player) {
  const { places, placed, resting, light, stars } = crystal(player);
  const { level } = role(player);
  player.send('3.110', {
    lev: level,
    maxLev: level,
    heros: bestSix(player),
    slotVal: places,
    attrLev: light,
    starVal: stars,
    slotInfo: Array.from({ length: places }, (_, i) => {
      const { hero = 0, level: nOldLev } = placed[i + 1] ?? {};
      const cardInfo = heroOf(player, hero);
      const cdVal = Math.max(0, (resting[i + 1] ?? 0) - player.world.now);
      return { index: i + 1, cdVal, ...(cardInfo && { cardInfo, nOldLev }) };
    }),
  });
}

export const lightOf = (player: Player) => crystal(player).light;

export const isPlaced = (player: Player, id: number) =>
  Object.values(crystal(player).placed).some(({ hero }) => hero === id);

/** The six best that share their level, which placed heroes receive. */
const bestSix = (player: Player) =>
  mostStars(heroes(player).all.filter(({ cardonlyid }) => !isPlaced(player, cardonlyid)));

const mostStars = (all: readonly Hero[]): Hero[] =>
  [...all]
    .sort((one, other) => starsOf(other) - starsOf(one) || other.lev - one.lev)
    .slice(0, CHOIR);

/** Gives the six best and all placed heroes the player's level, and updates the record of stars. */
function shareLevel(player: Player) {
  if (!isOpen(player, FunctionID.FID_Shuijing)) return;
  const own = crystal(player);
  const six = bestSix(player);
  const others = Object.values(own.placed).flatMap(({ hero }) => heroOf(player, hero) ?? []);
  for (const hero of [...six, ...others]) hero.lev = Math.max(hero.lev, role(player).level);
  own.light = Math.max(1, own.light);
  own.stars = Math.max(
    own.stars,
    // A placed hero may have risen above them since.
    mostStars(heroes(player).all).reduce((sum, hero) => sum + starsOf(hero), 0),
  );
}

function pay(player: Player, way: number, { resource, item }: Prices, codes: [number, number]) {
  const [price, code] = way === BY_RESOURCE ? [resource, codes[0]] : [item, codes[1]];
  take(player, [price], code);
}

const answered =
  <Body>(
    answer: (player: Player, body: Body) => number | [number, number, number],
  ): Handler<Body> =>
  (player, body) => {
    if (!isOpen(player, FunctionID.FID_Shuijing)) refuse(ResultCode.notOpen);
    const result = answer(player, body);
    // Placing or removing a hero may change who the six best are.
    shareLevel(player);
    if (typeof result === 'number') return result;
    const [code, parm1, parm2] = result;
    return { code, parm1, parm2 };
  };

const rate = (player: Player) =>
  (starBand(crystal(player).stars)?.rate ?? 0) + crystal(player).more;

/**
 * Sets a resident's extra rate so that the first line-up reaches this power. A stronger one stays
 * as it is.
 */
export function raiseToPower(resident: Player, power: number) {
  const own = crystal(resident);
  const powerWith = (more: number) => {
    own.more = more;
    return resetPowers(resident);
  };
  own.light = Math.max(1, own.light);
  const without = powerWith(0);
  if (without >= power) return;
  const each = (powerWith(TRIED) - without) / TRIED;
  powerWith(Math.round((power - without) / each));
}

export const feature: Feature = {
  login(player) {
    const { resting } = crystal(player);
    for (const [place, end] of Object.entries(resting))
      resting[Number(place)] = player.world.endsWithin(end, REST);
    shareLevel(player);
  },
  levelUp: shareLevel,
  changed(player, names) {
    if (names.includes('heroes')) shareLevel(player);
  },

  grown: (player) => ({ gains: crystalAttrs(crystal(player).light, rate(player)) }),
  shows: (player) => ({ cryslev: crystal(player).light, crysPer: rate(player) }),
  usesHero: (player, id) => isPlaced(player, id) && 'resonates',

  requests: {
    '3.110'(player) {
      shareLevel(player);
      tell(player);
    },

    /** Opens the next place. */
    '3.113': answered((player, { fromType }) => {
      const own = crystal(player);
      if (own.places >= MAX_PLACES) refuse(ResultCode.allPlaces);
      const codes: [number, number] = [ResultCode.placeTooExpensive, ResultCode.placeLacksItem];
      pay(player, fromType, priceOfPlace(own.places + 1), codes);
      own.places++;
      return ResultCode.opened;
    }),

    '3.114': answered((player, { cellIndex: place, cardonlyid: id }) => {
      const { places, placed, resting } = crystal(player);
      const hero = heroOf(player, id) ?? refuse(ResultCode.noSuchHero);
      if (id === leaderOf(player)) refuse(ResultCode.isLeader);
      if (place < 1 || place > places) refuse(ResultCode.noSuchPlace);
      if (placed[place]) refuse(ResultCode.isTaken);
      if ((resting[place] ?? 0) > player.world.now) refuse(ResultCode.rests);
      if (isPlaced(player, id)) refuse(ResultCode.isPlaced);
      if (bestSix(player).includes(hero)) refuse(ResultCode.inChoir);
      placed[place] = { hero: id, level: hero.lev };
      delete resting[place];
      return [ResultCode.placed, id, hero.lev];
    }),

    /** Removes a hero, whose original level returns. */
    '3.115': answered((player, { cellIndex: place }) => {
      const { placed, resting } = crystal(player);
      const { hero, level } = placed[place] ?? refuse(ResultCode.nobodyThere);
      delete placed[place];
      resting[place] = player.world.now + REST;
      heroOf(player, hero)!.lev = level;
      return ResultCode.left;
    }),

    /** Ends the rest of a place. */
    '3.116': answered((player, { fromType, index }) => {
      const { resting } = crystal(player);
      if ((resting[index] ?? 0) <= player.world.now) refuse(ResultCode.isAwake);
      pay(player, fromType, priceOfRest, [ResultCode.restTooExpensive, ResultCode.restLacksItem]);
      delete resting[index];
      return ResultCode.done;
    }),

    /** Levels up the light. */
    '3.117': answered((player) => {
      const own = crystal(player);
      const next = lightRow(own.light + 1) ?? refuse(ResultCode.isHighest);
      if (own.stars < starsNeeded()) refuse(ResultCode.lacksStars);
      take(player, [next.reqItem], ResultCode.lacksItem);
      take(player, [next.reqRes], ResultCode.lacksResource);
      own.light++;
      return ResultCode.raised;
    }),
  },
};
