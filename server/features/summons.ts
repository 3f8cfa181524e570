/** Summons: heroes for hearts, orders, ingots and points, with the odds that players can read. */

import { COUNTERS, entriesOf } from '#logic/entity/eventSummons';
import { holdingOn } from '#logic/entity/odds';
import { refundOf } from '#logic/entity/sacrifice';
import {
  COUNTS,
  charmsFor,
  FRIENDS,
  GIFT,
  HUNDRED,
  POINTS,
  PREMIUM,
  priceOf,
  resourceCost,
  type SummonKind,
} from '#logic/entity/summons';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { IntPair } from '#logic/tables/IntPair';
import type { pbQueryChouka } from '#netData';
import { multiplied } from '#utils/pairs';
import { role } from '../core/accounts';
import { Deed, did } from '../deeds';
import { type Feature, ofPlayer, type Player, refuse } from '../feature';
import { give, has, take, unveil } from '../goods';
import { oneOf } from '../luck';
import { giveJoining } from '../player/contracts';
import { needRoom } from '../player/heroes';
import { serverDay } from '../player/role';
import { DrawCode, draws } from './draws';

const BEST = 5;
/** New heroes with up to this many stars are sacrificed immediately if the player wants that. */
const COMMON = 3;
const POINTS_EACH = 10;

/** Results of a player's first summons. */
const FIRST_SINGLE = 100504;
const FIRST_TEN = [102303, 104101, 101704, 102502, 100504, 104101, 103402, 104604, 104301, 100105];

const LEVEL_TOO_LOW = 1;
const TOO_FEW = 3;

export interface EventCount {
  /** Start of the event that the rest belongs to. */
  began: number;
  /** Summons in all such events, and in those before this one. */
  ever: number;
  before: number;
  /** Summons since the event's hero last came. */
  sinceHero: number;
  freeUsed: number;
}

export const summons = ofPlayer(
  'summons',
  {
    points: 0,
    /** Premium summons that weren't exchanged for a gift yet. */
    forGift: 0,
    hadTeam: false,
    /** The hero that the player wishes for, 0 for none. */
    wishedFor: 0,
    kinds: Object.fromEntries(
      [FRIENDS, PREMIUM].map((kind) => [kind, { total: 0, sinceBest: 0, freeUsed: 0, freeAt: 0 }]),
    ) as Record<number, { total: number; sinceBest: number; freeUsed: number; freeAt: number }>,
    /** Counts for events, by the type of summons that stands for them. */
    events: {} as Record<number, EventCount>,
  },
  (player, { points, kinds, wishedFor, events }) => {
    const infos = [POINTS, 1, FRIENDS, PREMIUM].map((choukatype) => {
      const { total = 0, sinceBest = 0, freeUsed = 0, freeAt = 0 } = kinds[choukatype] ?? {};
      const [totalins, instime] = [total, sinceBest];
      return { choukatype, totalins, instime, freetimesused: freeUsed, nextresettime: freeAt };
    });
    const ofEvents = Object.entries(events).flatMap(
      ([counter, { ever, before, sinceHero, freeUsed }]) =>
        entriesOf(Number(counter)).map((choukatype) => ({
          choukatype,
          totalins: ever - before,
          oainstime: sinceHero,
          freetimesused: freeUsed,
        })),
    );
    const timesIn = (kind: number) =>
      ofEvents.find(({ choukatype }) => choukatype === kind)?.totalins ?? 0;
    player.send('3.64', {
      choukajifen: points,
      infos: [...infos, ...ofEvents],
      xyspecardid: wishedFor,
      oaupchoukatimes: timesIn(COUNTERS.SPRING),
      oaupchoukatimes2: timesIn(COUNTERS.FESTIVAL),
      oaupchoukatimes5: timesIn(COUNTERS.NEW_HERO),
    });
  },
);

// ---- price -----------------------------------------------------------------------------------

function pay(player: Player, kind: SummonKind, count: number) {
  const { type, itemCost, freeCnt } = kind;
  const used = summons(player).kinds[type]!;
  if (count === 1 && used.freeUsed < freeCnt) {
    used.freeUsed++;
    used.freeAt = player.world.tomorrow;
    return;
  }
  const items = multiplied(itemCost, count);
  if (has(player, items)) take(player, items, DrawCode.ITEMS);
  else if (type === PREMIUM)
    take(player, [[resourceCost(kind)!.id, priceOf(kind, count)]], DrawCode.INGOTS);
  else refuse(DrawCode.ITEMS);
}

// ---- results ---------------------------------------------------------------------------------

export const poolOf = ({ world }: Player, type: number) =>
  holdingOn(serverDay(world), GetLB('zhjiangliyulan_cp').where({ type }));

/** Draws an entry, weighted by chance. */
export const drawOne = <Chance extends { oppo: number }>(pool: readonly Chance[]): Chance =>
  oneOf(pool, ({ oppo }) => oppo);

/** Draws ten heroes with the odds of premium summons, for events that give them away. */
export function tenHeroes(player: Player): number[] {
  const pool = poolOf(player, PREMIUM);
  return Array.from({ length: 10 }, () => drawOne(pool).id);
}

/**
 * Draws heroes and returns their items. One of the best comes after a certain number of summons at
 * the latest.
 */
function heroesFor(player: Player, { type, reCnt }: SummonKind, count: number): number[] {
  const used = summons(player).kinds[type];
  const pool = poolOf(player, type);
  const best = pool.filter(({ star }) => star === BEST);
  return Array.from({ length: count }, () => {
    const isDue = !!used && !!reCnt && used.sinceBest + 1 >= reCnt;
    const { id, star } = drawOne(isDue ? best : pool);
    if (used) used.sinceBest = star === BEST ? 0 : used.sinceBest + 1;
    return id;
  });
}

/** The first summons of a new player have fixed results, which make a team. */
function firstHeroes(player: Player, type: number, count: number): number[] | undefined {
  const state = summons(player);
  if (type !== PREMIUM) return undefined;
  if (count === 1 && !state.kinds[type]!.total) return [itemOf(FIRST_SINGLE)];
  if (count !== 10 || state.hadTeam) return undefined;
  state.hadTeam = true;
  return FIRST_TEN.map(itemOf);
}

export const itemOf = (hero: number) => Number(GetLB('cards_cp').getDetail(hero)!.actID);
const heroIn = (item: number) => GetLB('cards_cp').getDetail(CmnTable.GetItemLB(item)!.cardID)!;

/**
 * Refuses a draw without room for all heroes. Must be called before anything is drawn: otherwise
 * only draws that bring heroes would be refused, and players would retry until they are lucky.
 * Where common heroes are sacrificed, the others can wait in the bag.
 */
export function needRoomFor(player: Player, count: number, sacrifices = false) {
  if (!sacrifices) needRoom(player, count, DrawCode.NO_ROOM_FOR_HEROES);
}

/**
 * Lets drawn heroes join, or sacrifices those with few stars, and returns what the player has got.
 * Without room, contracts wait in the bag.
 */
export function addDrawn(
  player: Player,
  items: readonly number[],
  sacrifices = false,
): (readonly [id: number, count: number])[] {
  const goes = (item: number) => sacrifices && heroIn(item).star <= COMMON;
  const staying = items.filter((item) => !goes(item));
  giveJoining(
    player,
    staying.map((item) => [item, 1]),
  );
  const leaving = items.filter(goes).map((item) => {
    const { id: template, star } = heroIn(item);
    return { template, star, tasks: 0 };
  });
  const refund = refundOf(leaving);
  give(player, refund);
  return [...staying.map((item) => [item, 1] as const), ...refund];
}

function summon(player: Player, query: pbQueryChouka, kind: SummonKind) {
  const count = COUNTS[query.counttype] ?? refuse(DrawCode.TOO_MANY);
  needRoomFor(player, count, query.autosacrifice);
  pay(player, kind, count);
  const drawn = firstHeroes(player, kind.type, count) ?? heroesFor(player, kind, count);
  const goods = addDrawn(player, drawn, query.autosacrifice);
  const state = summons(player);
  state.kinds[kind.type]!.total += count;
  did(player, Deed.SUMMON, count);
  did(player, kind.type === PREMIUM ? Deed.PREMIUM_SUMMON : Deed.FRIEND_SUMMON, count);
  if (kind.type === PREMIUM) {
    state.points += POINTS_EACH * count;
    state.forGift += count;
    const charms = charmsFor(count);
    give(player, [[charms.id, charms.count]]);
    goods.push([charms.id, charms.count]);
  }
  return { count, goods, shown: query.counttype === HUNDRED ? HUNDRED : 0 };
}

draws([FRIENDS, PREMIUM], summon);

draws([POINTS], (player, { counttype }, kind) => {
  if (counttype) refuse(DrawCode.TOO_MANY);
  needRoomFor(player, 1);
  const state = summons(player);
  state.points -= IntPair.parseToArray(kind.srcCost)[0]!.second;
  if (state.points < 0) refuse(DrawCode.POINTS);
  did(player, Deed.SUMMON);
  return { count: 1, goods: addDrawn(player, heroesFor(player, kind, 1)) };
});

export const feature: Feature = {
  newDay(player) {
    for (const kind of Object.values(summons(player).kinds)) kind.freeUsed = kind.freeAt = 0;
  },

  atLogin: {
    '2.12': (player) => ({ gaojichoukacount: summons(player).forGift }),
  },

  requests: {
    /** Exchanges premium summons for a gift. */
    '28.172': (player) => {
      const state = summons(player);
      const parm1 = state.forGift;
      if (role(player).level < GIFT.level) refuse(LEVEL_TOO_LOW, { parm1 });
      if (parm1 < GIFT.price) refuse(TOO_FEW, { parm1 });
      state.forGift -= GIFT.price;
      unveil(player, [[GIFT.item, 1]]);
      return { code: 0, parm1: state.forGift };
    },
  },
};
