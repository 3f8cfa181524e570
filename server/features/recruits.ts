/**
 * Recruits of the season: for a week, players can summon a rare hero, earn rewards for progress,
 * and buy gifts. Those who raise the hero far enough can also summon the next season's.
 */

import { QueryType } from '#enmu/cmn/QueryType';
import { FunctionID } from '#enmu/FunctionID';
import { Resource } from '#enmu/item';
import {
  ingotRecruits,
  nextSeason,
  paysIngots,
  RECRUIT,
  recruitChances,
} from '#logic/entity/recruits';
import { CmnTable, GetLB, type Row } from '#logic/tables/CmnTable';
import { IntPair } from '#logic/tables/IntPair';
import { getBit } from '#utils/bits';
import { listed } from '#utils/pairs';
import { DAY } from '#utils/seconds';
import { Deed, did } from '../deeds';
import { type Feature, ofWorld, type Player, refuse, type World } from '../feature';
import { countOf, give, handOver, reward, take } from '../goods';
import { familyOf, heroes, starsOf } from '../player/heroes';
import { refund } from '../player/recharge';
import { isOpen, serverDay } from '../player/role';
import { ofRun } from '../player/runs';
import { DrawCode, draws } from './draws';
import { addDrawn, drawOne, itemOf, needRoomFor } from './summons';

const COUNTS = [1, 10];
const NO_MORE_FOR_INGOTS = 19;

const VERSION = 0;
/**
 * The sum of all chances, and the chance of the next season's hero compared with that in its own
 * season.
 */
const TOTAL_CHANCE = 10_000;
const EARLY_FACTOR = 0.5;

const TOO_EARLY = 2;
const NO_SUCH_ROW = 3;
const HAD = 4;
const SOLD_OUT = 2;
const TOO_EXPENSIVE = 4;
/** Type of gifts that can be bought again the next day. */
const DAILY = 1;

// ---- seasons ---------------------------------------------------------------------------------

const season = ofWorld('recruitSeason', { periods: 1, began: 0 });

const rowOf = (world: World) =>
  GetLB('xianshizhaomu_cp').where({ periods: season(world).periods, nor: VERSION })[0]!;

const endOf = (world: World) => season(world).began + rowOf(world).time * DAY;

/**
 * Starts the seasons that are due. They begin at midnight and follow one another without a pause.
 */
function goOn(world: World) {
  const state = season(world);
  if (!state.began || world.isFarAhead(state.began)) state.began = world.tomorrow - DAY;
  while (world.now >= endOf(world)) {
    state.began = endOf(world);
    state.periods = nextSeason(state.periods, VERSION)!.periods;
  }
}

const periodsBefore = (next: number) =>
  GetLB('xianshizhaomu_cp')
    .where({ nor: VERSION })
    .find(({ periods }) => nextSeason(periods, VERSION)!.periods === next)?.periods;

// ---- a player's progress ---------------------------------------------------------------------

const recruits = ofRun(
  'recruits',
  {
    /** Start of the season that this state belongs to. */
    began: 0,
    periods: 0,
    made: 0,
    /** Recruits paid with ingots today. */
    today: 0,
    /** Bits of the claimed rewards. */
    had: 0,
    /** Number of purchases, by gift. */
    bought: {} as Record<number, number>,
    /** Whether the player has raised the season's hero far enough. */
    isDone: false,
  },
  {
    name: '限时招募',
    now: ({ world }) => ({ began: season(world).began }),
    legacyFields: ({ world }) => ({ periods: periodsBefore(season(world).periods) }),
    begins: ({ world }) => ({ periods: season(world).periods }),
    unclaimed: (_player, { periods, made, had }) =>
      GetLB('zhaomujindu_cp')
        .where({ periods, nor: VERSION })
        .filter(({ id, pro }) => made >= pro && !getBit(had, id))
        .map(({ rwd }) => rwd),
  },
  (player, state) => {
    const { periods, began } = season(player.world);
    player.send('3.208', {
      seasonid: periods,
      choukatimes: state.made,
      bawardgot: state.had,
      addpoolcard: rareOnes(player).map(({ hero, oppo }) => ({ itemid: hero, itemcount: oppo })),
      begintime: began,
      taskfinish: state.isDone,
      daydiamondtimes: state.today,
      confver: VERSION,
      nPackTimes: listed(state.bought),
    });
  },
);

/** The season's hero, and the next one for players who have raised it. */
function rareOnes(player: Player): { hero: number; oppo: number }[] {
  const { id, pro, periods } = rowOf(player.world);
  const next = nextSeason(periods, VERSION)!;
  const early = { hero: next.id, oppo: next.pro * EARLY_FACTOR };
  return [{ hero: id, oppo: pro }, ...(recruits(player).isDone ? [early] : [])];
}

function hasRaised(player: Player): boolean {
  const { sign, star } = rowOf(player.world);
  return heroes(player).all.some((hero) => familyOf(hero) === sign && starsOf(hero) >= star);
}

// ---- recruits -----------------------------------------------------------------------------------

/**
 * All possible results with their chances: first the rare heroes, then everything else, which
 * shares the rest.
 */
function poolOf(player: Player): { goods: [id: number, count: number]; oppo: number }[] {
  const rare = rareOnes(player);
  const left = TOTAL_CHANCE - rare.reduce((sum, { oppo }) => sum + oppo, 0);
  return [
    ...rare.map(({ hero, oppo }) => ({
      goods: [itemOf(hero), 1] as [number, number],
      oppo: oppo * TOTAL_CHANCE,
    })),
    ...recruitChances(serverDay(player.world)).map(({ rwd, prob }) => ({
      goods: [rwd[0]!.dwBaseId, rwd[0]!.dwCount] as [number, number],
      oppo: prob * left,
    })),
  ];
}

function pay(player: Player, kind: Row<'suijicontrol_cp'>, count: number) {
  const [ticket, ingots] = [kind.itemCost, kind.srcCost].map(
    (cost) => IntPair.parseToArray(cost)[0]!,
  );
  const state = recruits(player);
  const left = ingotRecruits() - state.today;
  const tickets = countOf(player, ticket.first);
  if (paysIngots(count, tickets, left)) {
    take(player, [[Resource.INGOTS, ingots.second * count]], DrawCode.INGOTS);
    state.today += count;
  } else {
    take(
      player,
      [[ticket.first, ticket.second * count]],
      tickets ? DrawCode.ITEMS : NO_MORE_FOR_INGOTS,
    );
  }
}

draws([RECRUIT], (player, { counttype, autosacrifice }, kind) => {
  if (!isOpen(player, FunctionID.FID_LimitSummon)) refuse(DrawCode.NOT_OPEN);
  const count = COUNTS[counttype] ?? refuse(DrawCode.TOO_MANY);
  needRoomFor(player, count, autosacrifice);
  pay(player, kind, count);
  const pool = poolOf(player);
  const drawn = Array.from({ length: count }, () => drawOne(pool).goods);
  const isHero = ([id]: [number, number]) => CmnTable.GetItemLB(id)!.cardID > 0;
  const things = drawn.filter((goods) => !isHero(goods));
  const come = addDrawn(
    player,
    drawn.filter(isHero).map(([id]) => id),
    autosacrifice,
  );
  give(player, things);
  recruits(player).made += count;
  did(player, Deed.SUMMON, count);
  return { count, goods: [...come, ...things] };
});

// ---- rewards and gifts --------------------------------------------------------------------------

const giftsOf = (world: World) => GetLB('zhaomulibao_cp').where({ group: rowOf(world).giftId });

const isSoldOut = (player: Player, { index, limit }: Row<'zhaomulibao_cp'>) =>
  limit >= 0 && (recruits(player).bought[index] ?? 0) >= limit;

function deliver(player: Player, { index, reward: goods }: Row<'zhaomulibao_cp'>) {
  const { bought } = recruits(player);
  bought[index] = (bought[index] ?? 0) + 1;
  handOver(player, goods);
}

export const feature: Feature = {
  opensWith: FunctionID.FID_LimitSummon,
  tick(world) {
    const { began } = season(world);
    goOn(world);
    if (began === season(world).began) return;
    // All others are updated when their day begins, which first counts what they did yesterday.
    for (const player of world.online)
      if (!player.isBehind) world.features.eachSafely('before', player);
  },
  phases: { recruits: endOf },

  login(player) {
    goOn(player.world);
    player.world.features.eachSafely('before', player);
  },
  newDay(player) {
    // Another player's login may have started the season before `tick` could update everyone.
    goOn(player.world);
    player.world.features.eachSafely('before', player);
    const state = recruits(player);
    state.today = 0;
    for (const { index, type } of giftsOf(player.world)) {
      if (type === DAILY) delete state.bought[index];
    }
  },
  served(player) {
    const state = recruits(player);
    if (!state.isDone && state.began && hasRaised(player)) state.isDone = true;
  },

  queries: {
    [QueryType.QT_TLChouka_GetAward]: (player, { parm1: id }) => {
      const state = recruits(player);
      const { periods } = season(player.world);
      const [step] = GetLB('zhaomujindu_cp').where({ id, periods, nor: VERSION });
      if (!step) refuse(NO_SUCH_ROW);
      if (state.made < step.pro) refuse(TOO_EARLY);
      if (state.had & (1 << id)) refuse(HAD);
      state.had |= 1 << id;
      reward(player, step.rwd);
      return 0;
    },

    [QueryType.QT_TLChouka_BuyGift]: (player, { parm1: index }) => {
      const gift = giftsOf(player.world).find((one) => one.index === index);
      if (!gift || gift.rechargeId) refuse(NO_SUCH_ROW);
      if (isSoldOut(player, gift)) refuse(SOLD_OUT);
      take(player, [[Resource.INGOTS, gift.diamond]], TOO_EXPENSIVE);
      deliver(player, gift);
      return 0;
    },
  },

  paid(player, goods) {
    const gift = giftsOf(player.world).find(({ rechargeId }) => rechargeId === goods);
    if (!gift) return;
    if (isSoldOut(player, gift)) refund(player, goods);
    else deliver(player, gift);
  },
};
