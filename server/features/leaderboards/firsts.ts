/**
 * Achievements of a city: once someone there has been first to reach one, everyone there can claim
 * its reward. Residents who qualify are entered before the first player.
 */

import { FunctionID } from '#enmu/FunctionID';
import { FirstsAsk } from '#logic/entity/firsts';
import type { OnlyId } from '#logic/net/onlyId';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import type { Given, pbChartAchPlayerInfo, pbChartAchQueryOpt } from '#netData';
import { fullName, role } from '../../core/accounts';
import {
  byKind,
  type Feature,
  type Handler,
  ofPlayer,
  ofWorld,
  type Player,
  refuse,
} from '../../feature';
import { reward } from '../../goods';
import { introduced } from '../../people';
import { isResident } from '../../residents';
import { announceAtHome } from '../notices';
import { best, neighbours, reached } from './boards';

const DONE = 0;
/**
 * Refusal codes of `take`. `NOBODY_YET` also covers unknown achievements and an empty request.
 */
const ALREADY_TAKEN = 1;
const NOBODY_YET = 2;

const FIRST_IN_TOWN = 2701;
/** Maximum number of entries per achievement. */
const MAX_ENTRIES = 20;
/** Records whose change may mean that the player has reached an achievement. */
const WATCHED_RECORDS = ['powers', 'role', 'campaign', 'tower'];

interface Achiever {
  id: OnlyId;
  at: number;
}
/** By zone and achievement, the first one first. */
const firsts = ofWorld('firsts', { zones: {} as Record<number, Record<number, Achiever[]>> });

/**
 * Sends the whole list of claimed achievements, not just the latest.
 */
const gifts = ofPlayer('firstGifts', { taken: [] as number[] }, (player, { taken }) =>
  player.send('28.7', { prizegetlog: taken }),
);

const rows = () => CmnTable.GetLBList('paihangchengjiu_cp');

/** The lists of the player's city. New ones start with the residents who qualify. */
function achieversNear(player: Player): Record<number, Achiever[]> {
  const { zones } = firsts(player.world);
  const { zone } = role(player);
  // Lists are made once per zone, on first use, and kept from then on. As `addToLists` also comes
  // through here, residents are entered before the player who causes the creation.
  zones[zone] ??= begin(player, zone);
  return zones[zone];
}

function begin({ world }: Player, zone: number): Record<number, Achiever[]> {
  const people = neighbours({ world, zone }).filter(isResident);
  const types = new Set(rows().map(({ rankType }) => rankType));
  // Several achievements can share a `rankType`, so people are sorted once per type rather than
  // once per row.
  const lists = new Map([...types].map((type) => [type, best(people, type)]));
  return Object.fromEntries(
    rows().map(({ id, cond, rankType }) => {
      // The list is already sorted, so cutting it keeps the strongest. With `cond` 60 and values
      // 80, 60 and 40, the first two are entered. All get the same time, so their order alone
      // tells who was first.
      const reached = lists.get(rankType)!.filter(({ value }) => value >= cond);
      return [
        id,
        reached.slice(0, MAX_ENTRIES).map(({ player }) => ({ id: player.id, at: world.now })),
      ];
    }),
  );
}

/** Enters the player for all achievements reached. */
function addToLists(player: Player) {
  const near = achieversNear(player);
  for (const { id, cond, rankType, desc } of rows()) {
    // Lists made earlier may lack an achievement whose row was added to the table later.
    near[id] ??= [];
    const achievers = near[id];
    // Entries are never repeated, and a full list stays as it is. Testing this first saves working
    // out the player's value.
    if (achievers.length >= MAX_ENTRIES || achievers.some((one) => one.id === player.id)) continue;
    if (reached[rankType]!(player) < cond) continue;
    achievers.push({ id: player.id, at: player.world.now });
    // The length is 1 only right after the first entry, so the city hears of an achievement once.
    // If residents were entered at the start, later players cause no announcement.
    if (achievers.length === 1) tellAll(player, desc);
  }
}
function tellAll(first: Player, what: string) {
  announceAtHome(first, FIRST_IN_TOWN, { szSrcName: [fullName(first), what] });
  for (const one of first.world.online) {
    if (role(one).zone === role(first).zone) one.send('28.2', summaryFor(one));
  }
}

function seen(player: Player, { id, at: achievedAt }: Achiever): Given<pbChartAchPlayerInfo> {
  const achiever = player.world.player(id);
  // An id that no longer leads to a player yields empty information, but its entry still counts
  // for claiming.
  if (!achiever) return {};
  const { headId, lev } = introduced(achiever);
  const looks = { playerlevel: lev, headid: headId, playername: fullName(achiever) };
  return { playeronlyid: id, timetick: Math.floor(achievedAt), ...looks };
}

function summaryFor(player: Player) {
  // Object keys are strings, hence `Number(id)`. Achievements with an empty list are left out.
  const infos = Object.entries(achieversNear(player)).flatMap(([id, [first]]) =>
    first ? [{ chartachindex: Number(id), playerinfo: seen(player, first) }] : [],
  );
  return { infos };
}

/**
 * Asks whether anyone in the city has reached it, not whether this player has.
 */
const isReached = (player: Player, id: number) => !!achieversNear(player)[id]?.length;

function take(player: Player, ids: readonly number[]) {
  const { taken } = gifts(player);
  // The set turns a request like [5, 5] into one claim, which would otherwise be refused as
  // already taken at the second 5.
  const goods = [...new Set(ids)].map((id) => {
    const row = GetLB('paihangchengjiu_cp').find(id);
    if (taken.includes(id)) refuse(ALREADY_TAKEN);
    if (!row || !isReached(player, id)) refuse(NOBODY_YET);
    taken.push(id);
    return row.reward;
  });
  if (!goods.length) refuse(NOBODY_YET);
  // All rewards are joined into one string and given together, so `takeAll` pays out once.
  reward(player, goods.join('|'));
}

/**
 * Claims return a code as their answer. The two queries send their own message instead and return
 * undefined.
 */
const handlers: Record<number, Handler<pbChartAchQueryOpt>> = {
  [FirstsAsk.take](player, { chartachindex: id }) {
    take(player, [id]);
    return { code: DONE, parm1: FirstsAsk.take, parm2: id };
  },
  [FirstsAsk.summary](player) {
    player.send('28.2', summaryFor(player));
    return undefined;
  },
  [FirstsAsk.achievers](player, { chartachindex }) {
    // An unknown index gives an empty list rather than an error.
    const achievers = achieversNear(player)[chartachindex] ?? [];
    const playerinfos = achievers.map((one) => seen(player, one));
    player.send('28.3', { chartachindex, playerinfos });
    return undefined;
  },
  [FirstsAsk.takeAll](player, { arrayindex }) {
    take(player, arrayindex);
    return { code: DONE, parm1: FirstsAsk.takeAll };
  },
};

export const feature: Feature = {
  opensWith: FunctionID.FID_Rank,
  atLogin: { '28.2': summaryFor },
  // The achievers' levels and looks may have changed.
  newDay: (player) => player.resend('28.2'),
  // The values in `reached` are compared again only when one of these records changes. A new kind
  // of value that rests on another record needs that name in `WATCHED_RECORDS`, or its achievers
  // are noticed late.
  changed(player, names) {
    if (names.some((name) => WATCHED_RECORDS.includes(name))) addToLists(player);
  },

  requests: {
    '28.1': byKind('opttype', handlers),
    /** Returns the types with rewards to claim, for the given leaderboards or for all. */
    '28.8'(player, { chartachtypes: rankings }) {
      const { taken } = gifts(player);
      // Selects by `rankType` but answers with `type`, two different columns. An empty request
      // means all leaderboards.
      const open = rows().filter(
        ({ id, rankType }) =>
          (!rankings.length || rankings.includes(rankType)) &&
          !taken.includes(id) &&
          isReached(player, id),
      );
      player.send('28.8', { chartachtypes: [...new Set(open.map(({ type }) => type))] });
      return undefined;
    },
  },
};
