/** Robberies: the robber fights the cart's owner, who is supported by a hero of the helper. */

import { GameValue, GlobalID } from '#enmu/GlobalID';
import { isLootHalved, lootOf } from '#logic/entity/escort';
import type { Given, pbEscortDetailInfo, pbEscortQueryOpt, pbEscortRecInfo } from '#netData';
import { MINUTE } from '#utils/seconds';
import { fullName, withNamesNow } from '../../core/accounts';
import { Deed, did } from '../../deeds';
import { ofPlayer, type Player, refuse } from '../../feature';
import type { Team } from '../../fight/teams';
import { give } from '../../goods';
import { guildIdOf } from '../../guilds';
import { oneOf } from '../../luck';
import { everybody } from '../../people';
import { fightNow } from '../../player/fights';
import { bestPower, lordIn, placedIn, powerOf, waitingIn } from '../../player/lineUps';
import { teamWith } from '../../player/team';
import { isResident } from '../../residents';
import { cartOf, domeOf, escort, ResultCode, shownOnRoad } from './road';

const FIGHT = 38001;
/**
 * Places in a line-up are numbered from 0 to 8.
 */
const PLACES = 9;
const MAX_REPORTS = 20;

/** Result in a report, as seen by its reader. */
const Report = { ROBBED: 0, DEFENDED: 1, FAILED: 2, TAKEN: 3 } as const;

/**
 * Reports are kept with the newest first. The flag isNew is set for the victim of a robbery and
 * cleared on reading.
 */
const reports = ofPlayer('escortReports', { all: [] as Given<pbEscortRecInfo>[], isNew: false });

/** Returns all reports and marks them as read. */
export function readReports(player: Player) {
  reports(player).isNew = false;
  return withNamesNow(player.world, 'targetname', reports(player).all);
}
export const hasNews = (player: Player): boolean => reports(player).isNew;

/**
 * Puts the report in front. Once there are 20, the oldest one drops out.
 */
function note(player: Player, report: Given<pbEscortRecInfo>) {
  reports(player).all = [report, ...reports(player).all].slice(0, MAX_REPORTS);
}

/**
 * Gives undefined if there is no cart, no helper, or no player with that id any more.
 */
const helperOf = (owner: Player): Player | undefined => {
  const helper = escort(owner).cart?.helper;
  return helper ? owner.world.player(helper) : undefined;
};

/** The owner's heroes, and the helper's best one if a place is free. */
function guardsOf(owner: Player): Team {
  const placed = placedIn(owner, 0);
  const helper = helperOf(owner);
  const free = Array.from({ length: PLACES }, (_, at) => at).find(
    (at) => !placed.some(({ place }) => place === at),
  );
  // The helper sends one hero, the strongest of their own line-up, to the lowest place the owner
  // has left free: if 0, 1 and 3 are taken, to 2.
  const sent = helper
    ? placedIn(helper, 0)
        .map(({ hero }) => ({ hero, owner: helper, place: free! }))
        .sort((a, b) => powerOf(helper, b.hero) - powerOf(helper, a.hero))
        .slice(0, 1)
    : [];
  return teamWith(owner, [...placed, ...sent], lordIn(owner, 0), true, waitingIn(owner, 0));
}

/** The cart of a player, if it can be robbed now. */
function cartToRob(player: Player, owner: Player) {
  // Refuses for the first reason that applies: the state of the cart, then a shared guild, then
  // the dome, and last the robber's own limit for the day.
  const { now } = player.world;
  const cart = escort(owner).cart ?? refuse(ResultCode.noCart);
  if (cart.ends <= now) refuse(ResultCode.hasArrived);
  if (cart.robbed >= GlobalID.getVal(GameValue.robberiesOfCart)) refuse(ResultCode.robbedEnough);
  // Two players without a guild aren't companions, hence the separate test that there is one.
  if (guildIdOf(player) && guildIdOf(player) === guildIdOf(owner)) refuse(ResultCode.ownGuild);
  if (domeOf(cart) > now) refuse(ResultCode.underDome);
  if (escort(player).robberies >= GlobalID.getVal(GameValue.robberies)) {
    refuse(ResultCode.noRobberies);
  }
  return cart;
}

/**
 * Serves requests of players and, through robPlayer, attacks by residents, so both follow the same
 * rules and leave the same reports.
 */
export function rob(player: Player, { targetonlyid: id }: Pick<pbEscortQueryOpt, 'targetonlyid'>) {
  const owner = player.world.player(id);
  if (!owner || owner === player) refuse(ResultCode.noCart);
  const cart = cartToRob(player, owner);
  // The attempt is counted before the fight and whatever its result, whereas the cart's own count
  // rises only with a victory.
  escort(player).robberies++;

  const { win, record } = fightNow(player, FIGHT, { foes: guardsOf(owner) });
  // The part that both reports share. Here mulnum tells whether the loot was halved, not whether
  // the freight is doubled.
  const told = {
    rectime: player.world.now,
    quality: cart.quality,
    mulnum: isLootHalved(cart.ends) ? 1 : 0,
  };
  if (win) {
    cart.robbed++;
    give(player, lootOf(cart.quality, cart.ends));
  }
  // One fight gives two reports from opposite sides: a victory reads TAKEN for the robber and
  // ROBBED for the owner.
  note(player, {
    ...told,
    targetname: fullName(owner),
    rectype: win ? Report.TAKEN : Report.FAILED,
  });
  note(owner, {
    ...told,
    targetname: fullName(player),
    rectype: win ? Report.ROBBED : Report.DEFENDED,
  });
  // Only the owner has news, since the robber gets the result with the answer.
  reports(owner).isNew = true;
  owner.send('31.125', { playeronlyid: owner.id });
  did(player, Deed.ROBBERY);
  return { targetonlyid: id, fightresult: record };
}

/** Details of a cart. If they are empty, the client closes its window. */
export function detailsOf(owner: Player | undefined): Given<pbEscortDetailInfo> {
  if (!owner || !cartOf(owner)) return {};
  // Two fields have other names in this message, and mulnum is taken out so that it doesn't end up
  // in the rest.
  const { playerviplev: viplev, robbedcount: robcount, mulnum: _, ...shown } = shownOnRoad(owner);
  const placed = placedIn(owner, 0);
  return {
    ...shown,
    viplev,
    robcount,
    assistonlyid: helperOf(owner)?.id,
    cardinfos: Array.from({ length: PLACES }, (_, at) => {
      // A free place gives an empty entry, so that the index in the list remains the place.
      const hero = placed.find(({ place }) => place === at)?.hero;
      return hero ? { cardid: hero.cardid, cardlev: hero.lev } : {};
    }),
  };
}

// ---- robberies by residents ---------------------------------------------------------------------

/**
 * Minimum pause between attacks on a player, and the maximum power of the robber relative to
 * theirs.
 */
const ROBBERY_INTERVAL = 10 * MINUTE;
/**
 * A player with a power of 1000 is attacked only by residents below 1100.
 */
const MAX_POWER_RATIO = 1.1;
const attacks = ofPlayer('escortAttacks', { last: 0 });

/** Makes a resident rob a player's cart. Returns false if there is none. */
export function robPlayer(resident: Player): boolean {
  const { world } = resident;
  // Repeats the conditions of cartToRob, so that rob doesn't refuse the owner picked below, and
  // adds three: the owner is no resident, the power fits, and the last attack is long enough ago.
  const canStop = (owner: Player) => {
    const cart = isResident(owner) ? undefined : cartOf(owner);
    return (
      !!cart &&
      domeOf(cart) <= world.now &&
      cart.robbed < GlobalID.getVal(GameValue.robberiesOfCart) &&
      escort(resident).robberies < GlobalID.getVal(GameValue.robberies) &&
      (!guildIdOf(owner) || guildIdOf(owner) !== guildIdOf(resident)) &&
      bestPower(resident) < bestPower(owner) * MAX_POWER_RATIO &&
      !world.isRecent(attacks(owner).last, ROBBERY_INTERVAL)
    );
  };
  const owners = world.look(() => everybody(world).filter(canStop));
  if (!owners.length) return false;
  const owner = oneOf(owners);
  // Noted for the owner, not the robber, so the pause holds for attacks by any resident, won or
  // lost.
  attacks(owner).last = world.now;
  rob(resident, { targetonlyid: owner.id });
  return true;
}
