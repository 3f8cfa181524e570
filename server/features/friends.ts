/** Friends, friend requests and blocked players. Friends give each other points every day. */

import { GameValue, GlobalID } from '#enmu/GlobalID';
import { FriendList, FriendNews, GIFTS_A_DAY } from '#logic/entity/friends';
import type { OnlyId } from '#logic/net/onlyId';
import type { Given, stRelationInfo } from '#netData';
import { fullName, role } from '../core/accounts';
import { Deed, did } from '../deeds';
import {
  type Feature,
  ofPlayer,
  ofWorld,
  type Player,
  Refusal,
  refuse,
  type World,
} from '../feature';
import { give } from '../goods';
import { chance } from '../luck';
import { everybody, introduced, isHere, lastHere, personNamed } from '../people';
import { sendMail } from '../player/mail';
import { isResident, isUp, residentsOf } from '../residents';
import { endOfFrame } from './looks';

/** Result codes. */
const FRIENDS_FULL = 2;
const BLOCKED_BY_ME = 4;
const NOBODY = 5;
const NO_APPLICATIONS = 25;
const IS_FRIEND = 6;
const NO_FRIEND = 7;
const NOT_BLOCKED = 8;
const IS_BLOCKED = 9;
const NOT_ASKED = 10;
const MYSELF = 11;
const NOT_MYSELF = 12;
const NONE_LEFT_TO_TAKE = 14;
const NO_GIFT = 15;
/**
 * Reports success, like GIVEN and ASKED. The other codes here are reasons for a refusal.
 */
const TAKEN = 16;
const NONE_LEFT_TO_GIVE = 17;
const GIVEN_ALREADY = 18;
const GIVEN = 19;
const ASKED = 20;
const BLOCKS_ME = 22;
const THEIRS_FULL = 24;

/** The item that friends give. */
const POINT = 207011;
const SUGGESTED = 6;
/** Maximum number of pending requests. Each login sends them, and anybody can have many names. */
const MAX_REQUESTS = 100;
/** Seconds until residents answer. */
const ANSWER_DELAY = 5;

/**
 * A friendship is stored on both sides, so `accept` and `unfriend` change two circles. Requests
 * and gifts are stored only with the one who receives them.
 */
export const circle = ofPlayer('friends', {
  friends: [] as OnlyId[],
  blocked: [] as OnlyId[],
  /** Pending friend requests from others, with their time. */
  asking: {} as Record<OnlyId, number>,
  /** Friends whose gifts wait to be taken, and friends who received one today. */
  gifts: [] as OnlyId[],
  given: [] as OnlyId[],
  taken: 0,
});
/** People that the window currently suggests. */
const suggested = ofPlayer('suggestedFriends', { people: [] as OnlyId[] });
/** Players who were online at the last check. */
const presence = ofWorld('presence', { here: [] as OnlyId[] });

const maxFriends = () => GlobalID.getVal(GameValue.friends);
const without = (ids: readonly OnlyId[], id: OnlyId) => ids.filter((one) => one !== id);
/**
 * Ids that the world doesn't know are dropped, so the result can be shorter than the list.
 */
const peopleOf = (world: World, ids: readonly OnlyId[]) =>
  ids.flatMap((id) => world.player(id) ?? []);

export const friendsOf = (player: Player) => peopleOf(player.world, circle(player).friends);
/**
 * True if `player` has blocked `other`, not the other way round.
 */
export const hasBlocked = (player: Player, other: Player) =>
  circle(player).blocked.includes(other.id);

function infoOf(player: Player): Given<stRelationInfo> {
  const profile = introduced(player);
  return {
    szName: fullName(player),
    dwOnlyId: player.id,
    nSex: role(player).sex,
    btState: isHere(player) ? 1 : 0,
    dwFightScore: profile.fightscore?.[0] ?? 0,
    dwLevel: role(player).level,
    // The client sorts by it. Online players stand before residents.
    dwLastOnlineTime: isHere(player) ? role(player).seen : lastHere(player),
    headId: profile.headId ?? 0,
    headFrameId: profile.headframeid ?? 0,
    headFrameEndTime: endOfFrame(player),
  };
}

/** People in one of the window's lists. */
function listOf(player: Player, list: number): Player[] {
  const { friends, blocked, asking, gifts } = circle(player);
  const lists: Record<number, readonly OnlyId[]> = {
    [FriendList.friends]: friends,
    [FriendList.blocked]: blocked,
    [FriendList.requests]: Object.keys(asking),
    [FriendList.gifts]: gifts,
    [FriendList.recent]: [],
  };
  // An unknown list number gives an empty list.
  return peopleOf(player.world, lists[list] ?? []);
}

/**
 * `btType` is one of the FriendList values. `showToFriends` also uses this message to refresh an
 * entry that is already there.
 */
function tellAdded(player: Player, btType: number, other: Player) {
  player.send('10.8', { btType, friendinfo: infoOf(other) });
}
function tellGone(player: Player, btType: number, other: Player) {
  player.send('10.9', { btType, szName: fullName(other), dwOnlyId: other.id });
}
/**
 * `onlineState` takes any of the FriendNews values, so it also reports new, declined and ended
 * friendships.
 */
function tellState(player: Player, onlineState: number, other: Player) {
  player.send('10.27', { onlineState, szName: fullName(other), dwOnlyId: other.id });
}
function tellGifts(player: Player) {
  const { given, taken } = circle(player);
  const names = peopleOf(player.world, given).map(fullName);
  player.send('10.7', { Give: given.length, Recieve: taken, names });
}

/** Updates a player's entry in all lists of friends who are online. */
export function showToFriends(player: Player) {
  for (const friend of friendsOf(player).filter(({ connection }) => connection)) {
    tellAdded(friend, FriendList.friends, player);
    if (circle(friend).gifts.includes(player.id)) tellAdded(friend, FriendList.gifts, player);
    // The gift summary contains names, so it has to be sent again when a friend's entry changes.
    if (circle(friend).given.includes(player.id)) tellGifts(friend);
  }
}

// ---- friend requests ----------------------------------------------------------------------------

function ask(player: Player, target: Player): number {
  const [own, theirs] = [circle(player), circle(target)];
  if (target === player) refuse(MYSELF);
  if (own.friends.includes(target.id)) refuse(IS_FRIEND);
  if (own.blocked.includes(target.id)) refuse(BLOCKED_BY_ME);
  if (theirs.blocked.includes(player.id)) refuse(BLOCKS_ME);
  // Only the asking player's own list is checked here. Whether the other one has room is checked
  // in `accept`.
  if (own.friends.length >= maxFriends()) refuse(FRIENDS_FULL);
  // Both have sent a request.
  if (target.id in own.asking) {
    accept(player, target);
    return ASKED;
  }
  const pending = listOf(target, FriendList.requests);
  // With 100 requests pending, the first in the list is withdrawn, so the new one brings the
  // number back to 100.
  if (pending.length >= MAX_REQUESTS) withdrawRequest(pending[0]!, target);
  // Asking again replaces the time, and residents then wait for ANSWER_DELAY from the new one.
  theirs.asking[player.id] = player.world.now;
  tellAdded(target, FriendList.requests, player);
  return ASKED;
}

/** Accepts a friend request. */
function accept(player: Player, target: Player) {
  const [own, theirs] = [circle(player), circle(target)];
  if (!(target.id in own.asking)) refuse(NOT_ASKED);
  if (own.friends.length >= maxFriends()) refuse(FRIENDS_FULL);
  // Both limits are checked before the loop below changes anything, so that a friendship can't end
  // up on one side only.
  if (theirs.friends.length >= maxFriends()) refuse(THEIRS_FULL);
  const both = [
    [player, target],
    [target, player],
  ] as const;
  for (const [person, partner] of both) {
    const state = circle(person);
    // Both may have asked each other, so pending requests are cleared on either side.
    if (partner.id in state.asking) tellGone(person, FriendList.requests, partner);
    delete state.asking[partner.id];
    // Removing the id first keeps it from being listed twice.
    state.friends = [...without(state.friends, partner.id), partner.id];
    tellAdded(person, FriendList.friends, partner);
    tellState(person, FriendNews.befriended, partner);
  }
  // Players who are online have just been notified.
  if (target.connection) return;
  sendMail(target, {
    sender: role(player).name,
    title: '我们是好友了',
    text: '桥头的茶馆见，第一壶算我的。',
  });
}

/**
 * Tells the applicant about it, which `withdrawRequest` does not. A request that doesn't exist is
 * no error here, since `delete` ignores missing keys.
 */
function decline(player: Player, applicant: Player) {
  delete circle(player).asking[applicant.id];
  tellGone(player, FriendList.requests, applicant);
  tellState(applicant, FriendNews.declined, player);
}

/** Withdraws a friend request. */
function withdrawRequest(player: Player, target: Player) {
  // The roles are the reverse of those in `decline`: `player` is the one who asked, and the
  // request is stored with `target`.
  delete circle(target).asking[player.id];
  tellGone(target, FriendList.requests, player);
}

function unfriend(player: Player, friend: Player) {
  if (!circle(player).friends.includes(friend.id)) refuse(NO_FRIEND);
  for (const [person, partner] of [[player, friend] as const, [friend, player] as const]) {
    const state = circle(person);
    // A waiting gift ends with the friendship. `given` is left alone, so parting and befriending
    // again doesn't allow a second gift on the same day.
    if (state.gifts.includes(partner.id)) tellGone(person, FriendList.gifts, partner);
    state.friends = without(state.friends, partner.id);
    state.gifts = without(state.gifts, partner.id);
    tellGone(person, FriendList.friends, partner);
  }
  tellState(friend, FriendNews.parted, player);
}

function block(player: Player, target: Player) {
  const own = circle(player);
  if (target === player) refuse(NOT_MYSELF);
  if (own.blocked.includes(target.id)) refuse(IS_BLOCKED);
  // Everything between the two is cleared before the block: the friendship, then requests in both
  // directions. `unfriend` refuses for people who aren't friends, so it needs the condition.
  if (own.friends.includes(target.id)) unfriend(player, target);
  if (target.id in own.asking) decline(player, target);
  if (player.id in circle(target).asking) withdrawRequest(player, target);
  own.blocked.push(target.id);
  tellAdded(player, FriendList.blocked, target);
}

function unblock(player: Player, target: Player) {
  const own = circle(player);
  if (!own.blocked.includes(target.id)) refuse(NOT_BLOCKED);
  // Lifts the block only. A friendship that `block` ended doesn't come back.
  own.blocked = without(own.blocked, target.id);
  tellGone(player, FriendList.blocked, target);
}

/** Finds the person whom a message identifies by id or name. */
function findPerson(
  { world }: Player,
  { szName, dwOnlyId }: { szName: string; dwOnlyId: OnlyId },
): Player {
  // An id takes precedence, and the name is looked up only if the id is 0. An unknown id is
  // refused even if a name came with it.
  return (dwOnlyId ? world.player(dwOnlyId) : personNamed(world, szName)) ?? refuse(NOBODY);
}

/** People to suggest: preferably online, in the player's zone and of a similar level. */
function peopleToSuggest(player: Player): Player[] {
  const { friends, blocked } = circle(player);
  const known = new Set([player.id, ...friends, ...blocked]);
  const { world } = player;
  // Lower values are better. Someone 10 levels away without a connection, not here but in the same
  // zone, gets 10 + 20 + 40 = 70 plus the random part. A person of the same level in another zone
  // starts at 500, so the zone outweighs all but huge level differences.
  const distance = (person: Player) =>
    Math.abs(role(person).level - role(player).level) +
    (person.connection ? 0 : 20) +
    (isHere(person) ? 0 : 40) +
    (role(person).zone === role(player).zone ? 0 : 500) +
    chance() * 30;
  const ranked = world.look(() =>
    everybody(world)
      .filter((one) => !known.has(one.id) && !(player.id in circle(one).asking))
      .filter((one) => !hasBlocked(one, player))
      .map((one) => ({ one, far: distance(one) })),
  );
  // Sorts by the stored distances. Computing them while comparing would draw new random numbers
  // each time and make the order inconsistent.
  ranked.sort((a, b) => a.far - b.far);
  return ranked.slice(0, SUGGESTED).map(({ one }) => one);
}

function suggest(player: Player) {
  const people = peopleToSuggest(player);
  // Remembered so that '10.30' without a name can ask the people who were shown.
  suggested(player).people = people.map(({ id }) => id);
  player.send('10.29', { _infos: people.map(infoOf) });
}

// ---- gifts --------------------------------------------------------------------------------------

function giveTo(player: Player, friend: Player) {
  const own = circle(player);
  if (!own.friends.includes(friend.id)) refuse(NO_FRIEND);
  if (own.given.includes(friend.id)) refuse(GIVEN_ALREADY);
  if (own.given.length >= GIFTS_A_DAY) refuse(NONE_LEFT_TO_GIVE);
  own.given.push(friend.id);
  const theirs = circle(friend);
  // `given` is cleared daily but `gifts` isn't, so an older gift may still be waiting. The new one
  // then counts as given without adding a second entry.
  if (theirs.gifts.includes(player.id)) return;
  theirs.gifts.push(player.id);
  tellAdded(friend, FriendList.gifts, player);
}

function takeFrom(player: Player, friend: Player) {
  const own = circle(player);
  if (!own.gifts.includes(friend.id)) refuse(NO_GIFT);
  // Refused before the gift is removed, so it stays in the list and can be taken on another day.
  if (own.taken >= GIFTS_A_DAY) refuse(NONE_LEFT_TO_TAKE);
  own.gifts = without(own.gifts, friend.id);
  own.taken++;
  give(player, [[POINT, 1]]);
  tellGone(player, FriendList.gifts, friend);
}

function forEach(player: Player, names: readonly string[], act: typeof giveTo) {
  // Players may have changed their names meanwhile.
  const read = names.slice(0, maxFriends());
  // The set merges names that lead to the same person, and names that nobody has are dropped.
  const others = new Set(read.flatMap((name) => personNamed(player.world, name) ?? []));
  const reason = withAll(player, [...others], act);
  tellGifts(player);
  return reason;
}

/**
 * Acts on everyone possible, and returns why the first of the others was refused. Refuses if all
 * were.
 */
function withAll(
  player: Player,
  others: readonly Player[],
  act: (player: Player, other: Player) => unknown,
): number | undefined {
  const refusals = others.flatMap((other) => attempt(() => act(player, other)) ?? []);
  // With 3 people and 1 refusal, the code of that one is returned, and with 3 refusals the first
  // is thrown. An empty list also counts as all refused, but has no refusal to throw, so NOBODY
  // stands in.
  if (refusals.length === others.length) throw refusals[0] ?? new Refusal({ code: NOBODY });
  return refusals[0]?.result.code;
}

/** Runs an action and returns its refusal, if any. */
function attempt(act: () => unknown): Refusal | undefined {
  // Nothing is undone after a refusal, so actions passed in have to make their checks before they
  // change anything.
  try {
    act();
    return undefined;
  } catch (error) {
    if (error instanceof Refusal) return error;
    throw error;
  }
}

// ---- residents ----------------------------------------------------------------------------------

/** Residents accept friend requests and return gifts. */
function answerAll(world: World) {
  for (const resident of residentsOf(world).filter(isUp)) {
    const { asking, gifts } = circle(resident);
    // Requests that are too recent stay in `asking` for a later tick.
    const waiting = Object.entries(asking).filter(
      ([, since]) => !world.isRecent(since, ANSWER_DELAY),
    );
    for (const player of peopleOf(
      world,
      waiting.map(([id]) => id),
    )) {
      // `accept` is refused if one of the two lists is full. Declining then removes the request,
      // which would otherwise be tried again on each tick.
      if (attempt(() => accept(resident, player))) decline(resident, player);
    }
    if (!gifts.length) continue;
    // Assigns a new list instead of emptying the old one, because `gifts` still refers to that one
    // in the loop below.
    circle(resident).gifts = [];
    // Return gifts that are refused, such as a second one on the same day, are simply skipped.
    for (const player of peopleOf(world, gifts)) attempt(() => giveTo(resident, player));
  }
}

/** Notifies players when friends log in or out. */
function notifyFriends(world: World) {
  const state = presence(world);
  const now = world.online.map(({ id }) => id);
  // Ids that are only in the new list have logged in, and ids that are only in the old one have
  // logged out.
  const changed = [
    ...now.filter((id) => !state.here.includes(id)).map((id) => [id, FriendNews.online] as const),
    ...state.here.filter((id) => !now.includes(id)).map((id) => [id, FriendNews.offline] as const),
  ];
  if (!changed.length) return;
  state.here = now;
  for (const [id, news] of changed) {
    const player = world.player(id);
    if (!player) continue;
    for (const friend of friendsOf(player).filter(({ connection }) => connection)) {
      tellState(friend, news, player);
    }
    // Entries contain the online state and the last time online, so friends need them again after
    // either change.
    showToFriends(player);
  }
}

export const feature: Feature = {
  newDay(player) {
    // Only the daily limits start again. Waiting gifts and requests stay.
    Object.assign(circle(player), { given: [], taken: 0 });
    tellGifts(player);
  },

  tick(world) {
    // Also runs when nobody is online, so that the last logout is noticed.
    notifyFriends(world);
    if (world.online.length) answerAll(world);
  },

  /** Gives a point to a friend, or sends a request to a player with few friends. */
  lives(resident) {
    const { given } = circle(resident);
    const friend = friendsOf(resident).find(({ id }) => !given.includes(id));
    if (friend && given.length < GIFTS_A_DAY) {
      giveTo(resident, friend);
      return true;
    }
    // Looks for real players without pending requests, so residents don't pile up requests for the
    // same one.
    const lonely = resident.world.online.find(
      (one) =>
        !isResident(one) && friendsOf(one).length < 3 && !Object.keys(circle(one).asking).length,
    );
    if (!lonely || role(lonely).zone !== role(resident).zone) return false;
    // `attempt` returns nothing on success, so this is true only if the request went through.
    return !attempt(() => ask(resident, lonely));
  },

  requests: {
    '10.1'(player, { btType }) {
      player.send('10.2', { btType, friendlist: listOf(player, btType).map(infoOf) });
      if (btType === FriendList.friends) tellGifts(player);
    },
    '10.28'(player) {
      suggest(player);
    },
    '10.12'(player, { szName, onlyid }) {
      const { world } = player;
      const zone = `s${role(player).zone}.`;
      // A name may consist of digits, which the client sends as an id.
      const name = szName || `${onlyid}`;
      // Tries the id, then the name as typed, then the name with the player's own zone in front:
      // in zone 1, "Ann" is also looked up as "s1.Ann".
      const found =
        world.player(onlyid) ?? personNamed(world, name) ?? personNamed(world, zone + name);
      if (!found) refuse(NOBODY);
      player.send('10.13', { results: [infoOf(found)] });
    },
    '10.3'(player, { btType, ...whom }) {
      // `btType` is the list that should gain the person. For friends this only sends a request,
      // while for requests it accepts one.
      const target = findPerson(player, whom);
      if (btType === FriendList.friends) return ask(player, target);
      if (btType === FriendList.blocked) block(player, target);
      if (btType === FriendList.requests) accept(player, target);
      return undefined;
    },
    '10.23'(player, { btType, ...whom }) {
      const target = findPerson(player, whom);
      if (btType === FriendList.friends) unfriend(player, target);
      if (btType === FriendList.blocked) unblock(player, target);
      if (btType === FriendList.requests) decline(player, target);
    },
    '10.30'(player, { name }) {
      const shown = peopleOf(player.world, suggested(player).people);
      // The id of 0 makes `findPerson` go by the name.
      const chosen = name ? [findPerson(player, { szName: name, dwOnlyId: 0 })] : shown;
      // Refuses if nobody could be asked, and then no new suggestions are sent. Single refusals
      // among several people aren't reported.
      withAll(player, chosen, ask);
      suggest(player);
      return ASKED;
    },
    '10.32'(player, { nType }) {
      const applicants = listOf(player, FriendList.requests);
      if (!applicants.length) refuse(NO_APPLICATIONS);
      // An `nType` of 1 accepts all requests, and any other value declines them all.
      return withAll(player, applicants, nType === 1 ? accept : decline);
    },
    '10.4'(player, { sznames }) {
      const { length: before } = circle(player).given;
      const reason = forEach(player, sznames, giveTo);
      // Counts by the growth of `given`, because some names may have been refused: from 3 to 5
      // makes 2 gifts.
      did(player, Deed.FRIEND_GIFT, circle(player).given.length - before);
      return reason ?? GIVEN;
    },
    '10.5'(player, { sznames }) {
      // Returns the reason of the first refusal if some gifts couldn't be taken, and TAKEN if all
      // could.
      return forEach(player, sznames, takeFrom) ?? TAKEN;
    },
  },
};
