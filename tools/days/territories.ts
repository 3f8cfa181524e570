/** Territories: collects income, and sends free heroes to conquer further towns. */

import { CardFormatDefine } from '#enmu/card';
import { TownAsk } from '#logic/entity/territories';
import { CmnTable } from '#logic/tables/CmnTable';
import { freeLineUp, holdingOf, townsOf } from '../../server/features/territories/towns';
import { heroes } from '../../server/player/heroes';
import {
  IN_TOWNS,
  idsInLineUp,
  MAX_HEROES,
  placesOf,
  powerIn,
  powerOf,
  together,
} from '../../server/player/lineUps';
import { type Regular, repeat } from './Regular';
import { bestLord } from './summon';

/**
 * Claims the chest and the income of each town the player holds, then conquers in the areas whose
 * request succeeds. Each round saves a new line-up first, because its power decides which towns
 * are within reach. The last of these in table order is attacked, and the rounds end when a
 * request fails or no town is left.
 */
const TEAM = CardFormatDefine.NCFT_SF_ATTACK;
/**
 * Chooses the places and is also sent with the line-up, so both describe the same formation.
 */
const SHAPE = 1;

export function territories(regular: Regular) {
  const { player, world } = regular;
  const ask = (querytype: number, more: object = {}) =>
    regular.ask('31.214', { querytype, ...more });
  ask(TownAsk.chest);
  for (const town of townsOf(player)) ask(TownAsk.collect, { parm2: town });

  // Asked once, before the rounds; an area whose request fails is left out of all of them.
  const areas = CmnTable.GetLBList('Territory_cp')
    .filter(({ id }) => ask(TownAsk.area, { parm1: id }))
    .map(({ id }) => id);
  repeat(() => {
    // Must come before `powerIn`, which reads the line-up saved here.
    if (!setOut(regular)) return false;
    const might = powerIn(player, TEAM);
    // A held town is compared with its owner's line-up there, others with the row's `cp`. Equal
    // power isn't enough: 5000 against 5000 is left out.
    const within = CmnTable.GetLBList('SeizeTerritory_cp').filter(({ index, type, cp }) => {
      if (!areas.includes(type)) return false;
      const held = holdingOf(world, index);
      const owner = held && world.player(held.owner);
      return owner !== player && might > (owner ? powerIn(owner, held!.lineUp) : cp);
    });
    const town = within.at(-1);
    if (!town) return false;
    const owner = holdingOf(world, town.index)?.owner;
    const stays = Number(!!freeLineUp(player));
    const where = { parm1: town.type, parm2: town.index, parm3: stays };
    return owner
      ? ask(TownAsk.fightOwner, { ...where, parm64_1: owner })
      : ask(TownAsk.fightGuards, where);
  });
}

/** The best heroes who don't guard a town. */
function setOut(regular: Regular): boolean {
  const { player, world } = regular;
  const away = IN_TOWNS.flatMap((kind) => idsInLineUp(player, kind));
  const able = heroes(player).all.filter(({ cardonlyid }) => !away.includes(cardonlyid));
  // Powers are computed once per hero, so that sorting doesn't repeat the work for each
  // comparison.
  const power = new Map(able.map((hero) => [hero, world.run(() => powerOf(player, hero))]));
  const best = able.sort((a, b) => power.get(b)! - power.get(a)!);
  const team = world.run(() => together(player, best)).slice(0, MAX_HEROES);
  const places = placesOf(player, SHAPE);
  const cardids = team.map(({ cardonlyid }, i) => ({
    cardonlyid,
    belongtype: TEAM,
    postype: places[i]!,
  }));
  // The answer is passed on, so a refused line-up ends the conquests.
  return regular.ask('7.2', {
    ftype: TEAM,
    cardids,
    zhenxingindex: SHAPE,
    godweaponindex: bestLord(regular),
  });
}
