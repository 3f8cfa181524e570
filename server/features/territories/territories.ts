/**
 * The fight for towns: players who win one leave their heroes there and collect what it produces.
 * After two weeks, all towns are vacated.
 */

import { FunctionID } from '#enmu/FunctionID';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { Pass } from '#enmu/Pass';
import { TownAsk, TownChange } from '#logic/entity/territories';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import type { Given, Pushes, pbStreetFightQuery } from '#netData';
import { type Pair, summed } from '#utils/pairs';
import { DAY, HOUR } from '#utils/seconds';
import { nextDay } from '../../calendar';
import { role } from '../../core/accounts';
import { Deed, did } from '../../deeds';
import {
  answeredBy,
  byKind,
  type Feature,
  type Handler,
  ofWorld,
  type Player,
  refuse,
  type World,
} from '../../feature';
import { give, itemsIn, reward, take } from '../../goods';
import { guildIdOf, guilds, memberSince, membersOf } from '../../guilds';
import { shown } from '../../people';
import { IN_TOWNS, idsInLineUp, placedIn, powerIn, topPower } from '../../player/lineUps';
import { sendMail } from '../../player/mail';
import { isOpen } from '../../player/role';
import { ofRun } from '../../player/runs';
import { isResident, residentsOf } from '../../residents';
import { seasonOf } from '../../season';
import { triesOf } from '../../tries';
import { runsWith } from '../passes/kinds';
import { hasPass, passes } from '../passes/passes';
import { attackAndTell, attackPlayer, markReportsRead } from './attacks';
import { buyLevel } from './pass';
import {
  camp,
  clearIdleLineUps,
  collect,
  deliverFullStores,
  freeLineUp,
  heldTowns,
  holdingOf,
  MEDALS,
  occupy,
  rowOf,
  shownTown,
  TO_TOWNS,
  tellChange,
  tellTowns,
  townsOf,
  vacate,
} from './towns';

/**
 * Codes that reach the client as `thecode` of 31.215 when a request is refused. `moved` and
 * `protected` come from TownChange. The numbers are part of the protocol, so they must not be
 * renumbered.
 */
const ResultCode = {
  ...TownChange,
  noArea: 3,
  noTown: 4,
  closed: 6,
  own: 7,
  noLetter: 12,
  noTries: 13,
  noLineUp: 16,
  noTeam: 17,
  watches: 18,
  onlyToStay: 19,
  noCharmToday: 20,
  noCharm: 21,
  noNeed: 22,
  notOwn: 23,
  empty: 24,
  noGuild: 25,
  noIngots: 26,
  lastLevel: 28,
  noPass: 30,
  noChest: 29,
  chestEmpty: 31,
} as const;

const BEGINS = 2631;

const tries = (player: Player) =>
  triesOf(player, camp(player).tried, {
    free: GlobalID.getVal(GameValue.townAttacks),
    back: GlobalID.getVal(GameValue.townAttackBack),
  });

// ---- season ----------------------------------------------------------------------------------

const DAYS = 14;

/**
 * The season has a single phase. Its end is computed from a moment 13 days after the start, and
 * nextDay then moves that on to a change of day, so the day on which the season begins counts as
 * the first of the 14.
 */
const season = seasonOf(
  'territories',
  [{ name: 'open', ends: (began) => nextDay(began + (DAYS - 1) * DAY) }],
  {
    // Towns and guild stores are settled before isOver is looked at, so they are cleared in either
    // case. Only the announcement to online players is skipped.
    open(world, { isOver }) {
      endAll(world);
      if (isOver) return;
      for (const one of world.online) {
        if (isOpen(one, FunctionID.FID_JieDou)) one.send('2.28', { nID: BEGINS });
      }
    },
  },
);

runsWith(Pass.PIONEER, season.now);

/**
 * Both parts last one season and are reset by endAll. `areSettled` keeps addResidents from running
 * twice. The guilds' counts may hold fractions, which storeOf rounds down when it reads them.
 */
const state = ofWorld('territoryGuilds', {
  areSettled: false,
  /** Goods that members have raised, by guild. */
  guilds: {} as Record<number, Record<number, number>>,
});

/** How long a player has been in the guild this season, in seconds. */
const timeInGuild = (player: Player) =>
  Math.min(DAYS * DAY, Math.max(1, player.world.now - memberSince(player)));

/**
 * Gives players what their towns have produced, and divides each guild's store among its members by
 * the time they have been in it.
 */
function endAll(world: World) {
  // Gathers everything by player first, so that someone with several towns and a guild share gets
  // one letter with the summed goods.
  const goods = new Map<Player, Pair[]>();
  const add = (player: Player, more: readonly Pair[]) => {
    // Residents lose their towns like players do, but what those produced is dropped.
    if (!isResident(player)) goods.set(player, [...(goods.get(player) ?? []), ...more]);
  };
  // heldTowns returns a new array of ids, so vacate can delete holdings during the loop.
  for (const town of heldTowns(world)) {
    const owner = world.player(holdingOf(world, town)!.owner)!;
    add(owner, vacate(world, town));
  }
  for (const guild of guilds(world).all) {
    const members = membersOf(world, guild).map((one) => ({ one, time: timeInGuild(one) }));
    // timeInGuild is at least 1 for each member, so this can't be 0 where it is used as a divisor.
    const all = members.reduce((sum, { time }) => sum + time, 0);
    for (const { one: person, time } of members) {
      const shares = storeOf(world, guild.id).flatMap(([id, count]): Pair[] => {
        // Rounding down means the shares never exceed the store. With 100 items and members of 14
        // and 7 days, they get floor(100 * 14 / 21) = 66 and 33, and the last item is lost.
        const share = Math.floor((count * time) / all);
        return share ? [[id, share]] : [];
      });
      if (shares.length) add(person, shares);
    }
  }
  // Must follow the loop above, which still reads the stores. It also allows residents to move in
  // again next season.
  Object.assign(state(world), { areSettled: false, guilds: {} });
  for (const [player, all] of goods) {
    sendMail(player, {
      title: '领地赛季奖励',
      text: '这一季结束，领地还给了雾。\n攒下的归你，慢慢拆。\n幽冥',
      goods: summed(all),
    });
    // The towns are vacated by now, so this clears them from the player's list.
    tellTowns(player);
  }
}

const HOURS = 12;

/**
 * Minimum level of residents in towns. It is lower than that of players, who would find empty towns
 * otherwise.
 */
const MIN_RESIDENT_LEVEL = 30;

/** Lets residents occupy every second town, the stronger ones those that are harder to win. */
function addResidents(world: World) {
  // The flag is set before the residents are counted. If there are too few of them, none move in
  // and there is no second attempt until endAll resets the flag.
  if (state(world).areSettled) return;
  state(world).areSettled = true;
  const free = CmnTable.GetLBList('SeizeTerritory_cp').filter(
    ({ index }) => index % 2 && !holdingOf(world, index),
  );
  // Weakest first, by the power of line-up 0, which is also the one that occupy moves into the
  // town below.
  const able = residentsOf(world)
    .filter((one) => role(one).level >= MIN_RESIDENT_LEVEL && freeLineUp(one))
    .sort((one, other) => powerIn(one, 0) - powerIn(other, 0));
  // With at least as many residents as towns, the index computed below differs for each town, so
  // nobody is chosen twice. For 10 residents and 4 towns it gives 0, 2, 5 and 7, which spreads the
  // towns over the whole range of power.
  if (able.length < free.length) return;
  for (const [i, { index }] of free.entries()) {
    // They have moved in at different hours.
    const since = world.now - ((index * 7) % HOURS) * HOUR;
    // The start lies up to 11 hours back, so the stores already hold something. Town 3, for
    // example, has been held for (3 * 7) % 12 = 9 hours.
    occupy(able[Math.floor((i * able.length) / free.length)]!, index, 0, since);
  }
}

// ---- towns --------------------------------------------------------------------------------------

function enter(player: Player, id: number) {
  const area = GetLB('Territory_cp').find(id) ?? refuse(ResultCode.noArea);
  if (role(player).level < area.reqLev || topPower(player) < area.reqCP) refuse(ResultCode.closed);
  // Residents move in when the first player gets into an area, before any of its towns are shown
  // or fought for.
  addResidents(player.world);
}

function townIn(player: Player, { parm1: area, parm2: town }: pbStreetFightQuery): number {
  enter(player, area);
  // The level and power were checked for the area in the query, so the town must belong to that
  // same area.
  if (GetLB('SeizeTerritory_cp').find(town)?.type !== area) refuse(ResultCode.noTown);
  return town;
}

function ownTown(player: Player, { parm2: town }: pbStreetFightQuery): number {
  // A town that nobody holds is refused here too, as its owner is undefined.
  if (holdingOf(player.world, town)?.owner !== player.id) refuse(ResultCode.notOwn);
  return town;
}

function fight(player: Player, query: pbStreetFightQuery) {
  const town = townIn(player, query);
  const owner = holdingOf(player.world, town)?.owner;
  const isForGuards = query.querytype === TownAsk.fightGuards;
  const stays = !!query.parm3;
  if (owner === player.id) refuse(ResultCode.own);
  // The map on the client may be out of date. Guards can only be fought while the town has no
  // owner, and an owner only if it is still the one named in the query.
  if (isForGuards ? owner : owner !== query.parm64_1) refuse(ResultCode.moved);
  if (isForGuards && !stays) refuse(ResultCode.onlyToStay);
  if (owner && camp(player.world.player(owner)!).safe > player.world.now)
    refuse(ResultCode.protected);
  if (stays && !freeLineUp(player)) refuse(ResultCode.noLineUp);
  if (!idsInLineUp(player, TO_TOWNS).length) refuse(ResultCode.noTeam);
  // Heroes who only assist can help several teams.
  const team = placedIn(player, TO_TOWNS).map(({ hero }) => hero.cardonlyid);
  // Heroes who already guard a town can't attack at the same time.
  const away = IN_TOWNS.flatMap((kind) => idsInLineUp(player, kind));
  if (team.some((id) => away.includes(id))) refuse(ResultCode.watches);

  // A letter is used only when no try is left, whatever the client requests.
  const letter = GlobalID.getVal(GameValue.townLetter);
  // All the checks above come first, so a refused attack costs neither a try nor a letter. Without
  // tries left, a query without parm4 ends in noTries and one with it pays a letter.
  if (tries(player).left || !query.parm4) tries(player).use(ResultCode.noTries);
  else take(player, [[letter, 1]], ResultCode.noLetter);
  // Attacking another owner ends the attacker's own truce. Fighting guards doesn't.
  if (owner) camp(player).safe = 0;
  did(player, Deed.TERRITORY);
  player.send('31.217', attackAndTell(player, town, stays));
}

function tellTown(player: Player, query: pbStreetFightQuery) {
  const town = townIn(player, query);
  const owner = player.world.player(holdingOf(player.world, town)?.owner ?? 0);
  player.send('31.220', {
    cityinfo: [shownTown(player, town)],
    displayinfo: owner ? [shown(owner)] : [],
    towho: player.id,
  });
}

function collectStore(player: Player, query: pbStreetFightQuery) {
  const town = ownTown(player, query);
  const { goods, medals } = collect(player.world, town);
  // The medals alone don't count: a store without a whole item is reported as empty.
  if (!goods.length) refuse(ResultCode.empty);
  // Only the goods count towards the guild's tenth, not the medals.
  raiseForGuild(player, goods);
  reward(player, [...goods, ...medals]);
  tellChange(player, town);
}

function abandon(player: Player, query: pbStreetFightQuery) {
  const town = ownTown(player, query);
  // Returns the remaining goods and medals together. Unlike collecting, giving up a town adds
  // nothing to the guild's store.
  const goods = vacate(player.world, town);
  if (goods.length) reward(player, goods);
  tellChange(player, town);
}

function protect(player: Player) {
  const own = camp(player);
  if (!townsOf(player).length) refuse(ResultCode.noNeed);
  if (own.charms >= GlobalID.getVal(GameValue.townCharms)) refuse(ResultCode.noCharmToday);
  // Refuses if the player has no charm, so it must come before the count and the truce are
  // changed.
  take(player, [[GlobalID.getVal(GameValue.townCharm), 1]], ResultCode.noCharm);
  own.charms++;
  const { now } = player.world;
  // A running truce is extended, not replaced. If a charm lasts 3600 and now is 1000, a truce
  // until 1600 becomes 5200, and an expired one 4600.
  own.safe = Math.max(now, own.safe) + GlobalID.getVal(GameValue.townCharmLasts);
}

// ---- guilds -------------------------------------------------------------------------------------

/** A tenth of what members collect is added to their guild's store, at no cost to them. */
const GUILD_SHARE = 0.1;

function raiseForGuild(player: Player, goods: readonly Pair[]) {
  const guild = guildIdOf(player);
  if (!guild) return;
  const store = { ...state(player.world).guilds[guild] };
  // Fractions are kept, so small amounts add up: collecting 25 twice raises 2.5 + 2.5 = 5, where
  // rounding each time would give 4.
  for (const [id, count] of goods) store[id] = (store[id] ?? 0) + count * GUILD_SHARE;
  state(player.world).guilds[guild] = store;
}
const storeOf = (world: World, guild: number) =>
  Object.entries(state(world).guilds[guild] ?? {}).map(
    ([id, count]): Pair => [Number(id), Math.floor(count)],
  );

function tellGuild(player: Player) {
  // Players without a guild have a falsy id, hence || and not ??.
  const clanid = guildIdOf(player) || refuse(ResultCode.noGuild);
  const infos = itemsIn(storeOf(player.world, clanid));
  player.send('31.223', { clanid, infos, towho: player.id });
}

// ---- chests -------------------------------------------------------------------------------------

const PAID = 1;

/** The chests start filling when the fight for towns is unlocked. */
function placeChests(player: Player) {
  const own = camp(player);
  const { world } = player;
  // This runs at login, on new levels and on new days, so chests that are filling must be left
  // alone. They restart only if a start time lies far ahead of the world's clock.
  const isPlaced = own.chests[0] && !own.chests.some((since) => world.isFarAhead(since));
  if (isPlaced || !isOpen(player, FunctionID.FID_JieDou)) return;
  own.chests = own.chests.map(() => world.now);
}

function openChest(player: Player, { parm1: type }: pbStreetFightQuery) {
  // Must come first, since filling relies on the row being there.
  if (!GetLB('anbaoxuke_cp').find(type)) refuse(ResultCode.noChest);
  if (type === PAID && !hasPass(player, Pass.PIONEER)) refuse(ResultCode.noPass);
  const { medals, since } = filling(player, type);
  if (medals <= 0) refuse(ResultCode.chestEmpty);
  // Stores the start of the unfinished period, not the present, so its time counts towards the
  // next medals.
  camp(player).chests[type] = since;
  reward(player, [[MEDALS, medals]]);
}
/**
 * Returns the medals in a chest, and the start of the current period, which isn't lost when the
 * chest is emptied.
 */
function filling(player: Player, type: number) {
  const { limit, perCount, perTime } = GetLB('anbaoxuke_cp').getDetail(type)!;
  const { now } = player.world;
  // Time beyond the limit is lost. With limit 3600, perTime 600 and perCount 2, a wait of 1500
  // gives 2 * 2 = 4 medals and a start 300 ago, while a wait of 4000 counts as 3600 and gives 12
  // medals and a start of now.
  const time = Math.min(now - camp(player).chests[type]!, limit);
  return { medals: perCount! * Math.floor(time / perTime!), since: now - (time % perTime!) };
}

/** When the pass ends, its chest closes. The medals in it were paid for, so they are sent. */
ofRun(
  'pioneerChest',
  { began: 0 },
  {
    name: '先锋补给',
    now: ({ world }) => ({ began: season.now(world).began }),
    legacyFields: (player) => ({ began: passes(player).all[Pass.PIONEER]?.began ?? 0 }),
    unclaimed: (player) =>
      hasPass(player, Pass.PIONEER) ? [[[MEDALS, filling(player, PAID).medals]]] : [],
    begins(player) {
      // The paid chest starts afresh with the run, so time before it doesn't bring medals in the
      // new one.
      if (hasPass(player, Pass.PIONEER)) camp(player).chests[PAID] = player.world.now;
      return {};
    },
  },
);

// ---- requests -----------------------------------------------------------------------------------

const answering = (
  answer: (player: Player, query: pbStreetFightQuery) => Given<Pushes['31.215']> | undefined,
) => answeredBy('31.215', (thecode, querymsg) => ({ querymsg, thecode }), answer);

/** For requests that aren't answered if they succeed: the client only receives what has changed. */
const asked = (does: (player: Player, query: pbStreetFightQuery) => void) =>
  answering((player, query) => {
    does(player, query);
    return undefined;
  });

/**
 * Handlers by querytype. Only the season request is answered when it succeeds. The others go
 * through `asked` and send messages of their own or just change state.
 */
const requests: Record<number, Handler<pbStreetFightQuery, '31.215'>> = {
  [TownAsk.area]: asked((player, { parm1: areaid }) => {
    // May place residents, so it has to run before the towns are listed.
    enter(player, areaid);
    const inArea = GetLB('SeizeTerritory_cp').where({ type: areaid });
    const citys = inArea.map(({ index }) => shownTown(player, index));
    player.send('31.216', { citys, areaid, towho: player.id });
  }),
  [TownAsk.fightGuards]: asked(fight),
  [TownAsk.fightOwner]: asked(fight),
  [TownAsk.town]: asked(tellTown),
  [TownAsk.protect]: asked(protect),
  [TownAsk.ownTowns]: asked((player) => {
    // Asking for one's own towns also marks the reports of attacks as read.
    markReportsRead(player);
    tellTowns(player);
  }),
  [TownAsk.giveUp]: asked(abandon),
  [TownAsk.collect]: asked(collectStore),
  [TownAsk.season]: answering((player, querymsg) => ({
    querymsg,
    thecode: 0,
    parm1: season.now(player.world).ends,
  })),
  [TownAsk.guild]: asked(tellGuild),
  [TownAsk.level]: asked((player) => {
    buyLevel(player, {
      poor: ResultCode.noIngots,
      noPass: ResultCode.noPass,
      last: ResultCode.lastLevel,
    });
  }),
  [TownAsk.chest]: asked(openChest),
};

export const feature: Feature = {
  opensWith: FunctionID.FID_JieDou,
  phases: { territories: season.next },

  tick(world) {
    // Comes first because it may end the season. The towns are then gone, and their goods aren't
    // delivered a second time below.
    season.goOn(world);
    for (const { owner, town, goods, medals } of deliverFullStores(world)) {
      const player = world.player(owner)!;
      raiseForGuild(player, goods);
      sendMail(player, {
        title: '领地攒满了',
        text: `${rowOf(town).name}的仓库满了，我替你收了一趟。\n路上只吃了自己带的包子。\n猪刚`,
        goods: [...goods, ...medals],
      });
      tellTowns(player);
    }
    for (const player of world.online) {
      // The client shows when tries recover and when the truce ends.
      tries(player);
      // camp only sends 31.218 when its content changes, so resetting an expired truce to 0 is
      // what tells the client that it is over.
      if (camp(player).safe && camp(player).safe <= world.now) camp(player).safe = 0;
    }
  },
  login(player) {
    clearIdleLineUps(player);
    placeChests(player);
  },
  levelUp: placeChests,
  newDay(player) {
    // Charms are limited by the day. A truce that is still running isn't affected.
    camp(player).charms = 0;
    placeChests(player);
  },
  newTester: (player) =>
    give(player, [
      [GlobalID.getVal(GameValue.townCharm), 5],
      [GlobalID.getVal(GameValue.townLetter), 5],
    ]),
  lives: attackPlayer,

  requests: { '31.214': byKind('querytype', requests) },
};
