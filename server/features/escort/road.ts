/** The carts on the road, with their owners, freight and helpers. */

import { randomInt } from 'node:crypto';
import { isDeepStrictEqual } from 'node:util';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { Resource } from '#enmu/item';
import {
  BEST_CART,
  freightOf,
  hoursAt,
  Luck,
  luckAt,
  priceOfHaste,
  travelTime,
} from '#logic/entity/escort';
import type { OnlyId } from '#logic/net/onlyId';
import { GetLB } from '#logic/tables/CmnTable';
import type { Given, pbEscortQueryOpt, pbEscortSimpleInfo } from '#netData';
import { MINUTE } from '#utils/seconds';
import { fullName } from '../../core/accounts';
import { Deed, did } from '../../deeds';
import { ofPlayer, type Player, refuse, type World } from '../../feature';
import { reward, take } from '../../goods';
import { guildIdOf, guildOf, membersOf } from '../../guilds';
import { oneOf } from '../../luck';
import { everybody, introduced } from '../../people';
import { bestPower } from '../../player/lineUps';
import { residentsOf } from '../../residents';
import { announce } from '../notices';

/** Error codes of "31.119". */
export const ResultCode = {
  onTheRoad: 1,
  poor: 2,
  closed: 4,
  noneLeft: 5,
  noHelper: 7,
  helperIsAway: 8,
  otherGuild: 9,
  noCart: 10,
  robbedEnough: 11,
  hasArrived: 15,
  nothingSent: 16,
  isThere: 17,
  ownGuild: 18,
  noRobberies: 19,
  isBest: 20,
  notThere: 21,
  underDome: 22,
} as const;

/** Weight of each quality, lowest first. */
const SHARES = [32, 28, 20, 14, 6];
/**
 * Qualities count from 1, so the weight of quality 5 is SHARES[4].
 */
const QUALITIES = SHARES.map((_, at) => at + 1);
const GOLDEN_ROOF = 2661;
/**
 * Factor for the freight of a doubled cart, and the number sent to the client for it. A cart with
 * ordinary freight is sent as 0, not 1.
 */
const DOUBLE = 2;
/** Maximum number of other carts shown, and the number up to which residents send some. */
const MAX_VISIBLE = 12;
const MIN_CARTS = 8;
/** Residents' carts have been on the road for up to this time, and one in three has a helper. */
const HEAD_START = 14 * MINUTE;
const ACCOMPANIED = 3;

/**
 * A cart stays in the state after its arrival until it is unloaded. Whether it is still travelling
 * follows from comparing its end with the clock.
 */
interface Cart {
  quality: number;
  /**
   * Fixed at departure, so later changes of the lucky effects don't touch the freight.
   */
  isDouble: boolean;
  since: number;
  ends: number;
  /**
   * Number of successful robberies. Failed attempts don't count here, but they do count for the
   * robber.
   */
  robbed: number;
  helper?: OnlyId | undefined;
}

export const escort = ofPlayer(
  'escort',
  {
    /** Quality of the next cart; 0 before the first draw. */
    drawn: 0,
    cart: undefined as Cart | undefined,
    sent: 0,
    robberies: 0,
  },
  (player, { drawn, cart, sent, robberies }) =>
    player.send('31.122', {
      playeronlydid: player.id,
      currefreshqua: drawn,
      curescortqua: cart?.quality ?? 0,
      curescortendtick: cart?.ends ?? 0,
      dailyescortcount: sent,
      dailyescortrobcount: robberies,
      curescortmul: cart?.isDouble ? DOUBLE : 0,
    }),
);

/** The lucky effects last sent to the player. */
const luck = ofPlayer(
  'escortLuck',
  { all: [] as { buffid: number; endtick: number }[] },
  (player, { all }) => player.send('31.127', { playername: fullName(player), buffinfos: all }),
);

/**
 * Puts together the effects that hold now: those of the hour, and the dome while the player's own
 * cart is protected.
 */
export function renewLuck(player: Player) {
  const { now } = player.world;
  const { cart } = escort(player);
  // The dome depends on the departure alone, so the arrival is checked separately. Otherwise a
  // hurried cart would leave its dome among the effects after it has arrived.
  const dome = cart && cart.ends > now ? domeOf(cart) : 0;
  const all = [...luckAt(now), ...(dome > now ? [{ buffid: Luck.DOME, endtick: dome }] : [])];
  // This runs on each tick, so the list is replaced only if its content differs; a new but equal
  // array would count as a change.
  if (!isDeepStrictEqual(all, luck(player).all)) luck(player).all = all;
}

/** Time until which a cart can't be robbed. */
export const domeOf = ({ since }: Cart): number =>
  since + (GetLB('yunbiaobuff_cp').find(Luck.DOME)?.dureTime ?? 0);

/**
 * A player's cart while it is on the road. Ignores residents' carts that were sent while the clock
 * was ahead.
 */
export function cartOf(player: Player): Cart | undefined {
  const { cart } = escort(player);
  const { now } = player.world;
  // A cart that ends exactly now has arrived, while one that sets out exactly now is already on
  // the road.
  return cart && cart.since <= now && cart.ends > now ? cart : undefined;
}

/** If the cart set out while the clock was ahead, it sets out now. */
export function correctTimes(player: Player) {
  const { cart } = escort(player);
  if (!cart) return;
  // The end comes first because it needs the original duration. With since 100, ends 160 and the
  // clock at 40 the duration is 60; if since were lowered to 40 first, it would come out as 120.
  cart.ends = player.world.endsWithin(cart.ends, cart.ends - cart.since);
  cart.since = Math.min(cart.since, player.world.now);
}

/** Whether a player is helping with a cart. */
export const isHelping = ({ world, id }: Player): boolean =>
  world.look(() => everybody(world).some((one) => cartOf(one)?.helper === id));

/**
 * Draws a quality by weight, leaving out the given one; the default 0 excludes none. The weights
 * add up to 100, so quality 5 has a chance of 6 in 100. When redrawing from quality 1 the rest add
 * up to 68, which makes it 6 in 68.
 */
export const draw = (but = 0): number =>
  oneOf(
    QUALITIES.filter((quality) => quality !== but),
    (quality) => SHARES[quality - 1]!,
  );

// ---- the player's cart --------------------------------------------------------------------------

export function redraw(player: Player, { param2: isBest }: pbEscortQueryOpt) {
  const state = escort(player);
  // A cart that has arrived blocks this too, until it is unloaded.
  if (state.cart) refuse(ResultCode.onTheRoad);
  if (state.drawn === BEST_CART) refuse(ResultCode.isBest);
  const price = GlobalID.getVal(isBest ? GameValue.bestCart : GameValue.otherCart);
  take(player, [[Resource.INGOTS, price]], ResultCode.poor);
  // The higher price buys the best cart outright. The other one buys a draw that can't give the
  // same quality again.
  state.drawn = isBest ? BEST_CART : draw(state.drawn);
  return { param1: state.drawn };
}

/**
 * Sends the drawn cart, with a helper if one is named. The checks come before the first change to
 * the state, and the quality is used up: a new one is drawn for the next cart.
 */
export function setOut(player: Player, { targetonlyid: helper }: pbEscortQueryOpt) {
  const state = escort(player);
  if (state.cart) refuse(ResultCode.onTheRoad);
  // A negative result of hoursAt means that the road is closed.
  if (hoursAt(player.world.now) < 0) refuse(ResultCode.closed);
  if (state.sent >= GlobalID.getVal(GameValue.escorts)) refuse(ResultCode.noneLeft);
  if (helper) needHelper(player, helper);
  state.cart = cartWith(player.world, state.drawn, helper || undefined);
  state.sent++;
  // Has to precede the next draw, which overwrites the quality that is announced here.
  if (state.drawn === BEST_CART) announce(player, GOLDEN_ROOF);
  state.drawn = draw();
  // The new cart brings its dome, which the player then sees without waiting for the next tick.
  renewLuck(player);
  return {};
}

function needHelper(player: Player, id: OnlyId) {
  const helper = player.world.player(id);
  if (!helper || helper === player) refuse(ResultCode.noHelper);
  const guild = guildIdOf(player);
  // Having no guild is refused first; otherwise two players without one would pass as members of
  // the same guild.
  if (!guild || guildIdOf(helper) !== guild) refuse(ResultCode.otherGuild);
  if (isHelping(helper)) refuse(ResultCode.helperIsAway);
}

/**
 * Doubling and travel time go by the departure, not by the current time, because residents' carts
 * are given a departure in the past.
 */
function cartWith(world: World, quality: number, helper?: OnlyId, since = world.now): Cart {
  const isDouble = luckAt(since).some(({ buffid }) => buffid === Luck.DOUBLE);
  const ends = since + travelTime(quality, since);
  return { quality, isDouble, since, ends, robbed: 0, helper };
}

export function hurry(player: Player) {
  const cart = escort(player).cart ?? refuse(ResultCode.nothingSent);
  const { now } = player.world;
  if (cart.ends <= now) refuse(ResultCode.isThere);
  // The price depends on the time that is left, so waiting makes it cheaper or at least changes
  // it; a cart that has arrived was refused above.
  take(player, [[Resource.INGOTS, priceOfHaste(cart.ends - now)]], ResultCode.poor);
  // Ending now is all it takes to arrive: unload accepts a cart as soon as its end is no longer in
  // the future.
  cart.ends = now;
  renewLuck(player);
  return {};
}

export function unload(player: Player) {
  const state = escort(player);
  // The values are taken out before the cart is removed. The freight depends on quality, doubling,
  // the number of robberies and the time of arrival.
  const { quality, isDouble, robbed, ends } = state.cart ?? refuse(ResultCode.nothingSent);
  if (ends > player.world.now) refuse(ResultCode.notThere);
  state.cart = undefined;
  reward(player, freightOf(quality, isDouble ? DOUBLE : 1, robbed, ends));
  did(player, Deed.ESCORT);
  return {};
}

// ---- the road -----------------------------------------------------------------------------------

/** The player's own cart, even if it has arrived, and those of others with similar power. */
export function visibleCarts(player: Player): Player[] {
  // Similar power means the smallest difference in either direction, so a much weaker player ranks
  // as low as a much stronger one.
  const distance = (one: Player) => Math.abs(bestPower(one) - bestPower(player));
  const byStrength = (a: Player, b: Player) => distance(a) - distance(b);
  const { world } = player;
  const others = world.look(() => everybody(world).filter((one) => one !== player && cartOf(one)));
  // Residents fill the road during the hours only. With 5 other carts travelling, the 3 free
  // residents closest in power are sent, which makes 8.
  if (hoursAt(player.world.now) >= 0 && others.length < MIN_CARTS) {
    // A resident whose cart has arrived is free as well; the new cart replaces the old one.
    const free = residentsOf(player.world).filter((one) => !cartOf(one));
    const sent = free.sort(byStrength).slice(0, MIN_CARTS - others.length);
    for (const one of sent) sendResident(one);
    others.push(...sent);
  }
  // The player's own cart comes first and isn't counted in the maximum, so up to 13 can be shown.
  return [
    ...(escort(player).cart ? [player] : []),
    ...others.sort(byStrength).slice(0, MAX_VISIBLE),
  ];
}

function sendResident(resident: Player) {
  const { world } = resident;
  const guild = guildOf(resident);
  const others = guild ? membersOf(world, guild).filter((one) => one !== resident) : [];
  // randomInt gives 0, 1 or 2 here, and a helper is looked for only on 0. Without a guild, or if
  // its other members are all busy, the cart travels alone.
  const helpers = randomInt(ACCOMPANIED) ? [] : others.filter((one) => !isHelping(one));
  const helper = helpers.length ? oneOf(helpers).id : undefined;
  // A random departure in the past spreads the carts along the way instead of having them start
  // together.
  const since = world.now - randomInt(HEAD_START);
  escort(resident).cart = cartWith(world, draw(), helper, since);
}

/**
 * Needs an owner who has a cart; visibleCarts and detailsOf see to that before they call it. The
 * helper's name and power are left out if there is no helper or they can't be found.
 */
export function shownOnRoad(owner: Player): Given<pbEscortSimpleInfo> {
  const cart = escort(owner).cart!;
  const helper = cart.helper ? owner.world.player(cart.helper) : undefined;
  const { lev, viplev, headId, headframeid } = introduced(owner);
  return {
    playeronlyid: owner.id,
    playername: fullName(owner),
    clanname: guildOf(owner)?.name ?? '',
    quality: cart.quality,
    escortendtick: cart.ends,
    robbedcount: cart.robbed,
    ...(helper && { assistname: fullName(helper), assistfightscore: bestPower(helper) }),
    headid: headId,
    headframeid,
    playerlev: lev,
    playerviplev: viplev,
    fightscore: bestPower(owner),
    mulnum: cart.isDouble ? DOUBLE : 0,
    protectendtick: domeOf(cart),
  };
}
