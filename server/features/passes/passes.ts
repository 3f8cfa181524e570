/**
 * Passes: points unlock levels, each with a free gift and one for players who have bought the pass.
 * `kinds.ts` has the schedules and the sources of points.
 */

import { FunctionID } from '#enmu/FunctionID';
import { Resource } from '#enmu/item';
import { Pass } from '#enmu/Pass';
import { EARLY_DAYS } from '#logic/entity/activities';
import {
  goesByDays,
  isFreeLeft,
  isPaidLeft,
  type Level,
  levelsOf,
  opensWith,
  pointAmounts,
  pointsOnSale,
  roundPoints,
} from '#logic/entity/passTerms';
import { GetLB } from '#logic/tables/CmnTable';
import { pairsOf } from '#utils/pairs';
import { DAY } from '#utils/seconds';
import { dayOf } from '../../calendar';
import { timesDone } from '../../deeds';
import { answeredBy, type Feature, ofPlayer, type Player, refuse, type World } from '../../feature';
import { reward, take } from '../../goods';
import { refund } from '../../player/recharge';
import { isOpen, serverDayOn } from '../../player/role';
import { keepsRuns } from '../../player/runs';
import { type Amount, plain, wealth } from '../../player/wealth';
import { hasWearer } from '../../wares';
import { kinds, roundOf } from './kinds';

const DONE = 1;
/** Error codes of claims. */
const NO_PASS = 4;
const NOT_REACHED = 5;
const TAKEN = 6;
/** Result codes of buying points. */
const BuyCode = { tooPoor: 2, notSold: 3, done: 4, complete: 5 } as const;
/** Result codes of choosing the grand prize. */
const ChooseCode = { done: 0, before: 1, closed: 2, unknown: 3 } as const;

interface State {
  /** The round that this state belongs to. */
  began: number;
  ends: number;
  /** Bits of the claimed levels. */
  free: number;
  paid: number;
  isPaid: boolean;
  /** The set of levels, where there are several: the chosen one, or that of late rounds. */
  set: number;
  /** How often each deed had been done when points were last counted. */
  seen: Record<number, number>;
}

export const passes = ofPlayer(
  'passes',
  {
    all: {} as Record<number, State>,
    /**
     * The last rounds that ended unpaid, with the points reached: their payment may still arrive.
     */
    unpaid: {} as Record<number, State & { points: number }>,
  },
  (player, { all }, before) => {
    const isNew = ([type, now]: [string, State]) =>
      clientState(now) !== clientState(before?.all[Number(type)]);
    const info = Object.entries(all)
      .filter(isNew)
      .map(([type, { ends, free, paid, isPaid, set }]) => ({
        type: Number(type),
        step: stepOf(Number(type), set),
        nresettime: ends,
        nawardlog: paid,
        nawardfreelog: free,
        npay: Number(isPaid),
        lock: !!set,
      }));
    if (info.length || !before) player.send('13.39', { info });
  },
);
/** The part of the state that is sent, for comparison. */
const clientState = (state?: State) => JSON.stringify({ ...state, seen: 0 });
const stepOf = (pass: number, set: number) => (pass === Pass.CHOICE ? set : Math.max(1, set));

// ---- points -------------------------------------------------------------------------------------

const amountOf = (pass: number): Amount => pointAmounts[pass] ?? plain(roundPoints[pass]!);

function pointsOf(player: Player, pass: number): number {
  const { began, ends } = passes(player).all[pass]!;
  if (goesByDays(pass)) return Math.ceil((Math.min(player.world.now + 1, ends) - began) / DAY);
  return wealth(player)[amountOf(pass)] ?? 0;
}
function earn(player: Player, pass: number, points: number) {
  if (points) wealth(player)[amountOf(pass)] = pointsOf(player, pass) + points;
}

/** Whether the player has bought a pass that is running. */
export const hasPass = (player: Player, pass: number) => !!passes(player).all[pass]?.isPaid;

keepsRuns<State>((player) => passes(player).all, {
  name: () => '战令',
  now: ({ world }) =>
    new Map(
      Object.keys(kinds).flatMap((pass) => {
        const round = roundOf(world, Number(pass));
        return round ? [[Number(pass), round.began]] : [];
      }),
    ),
  clears(player, pass) {
    const { all, unpaid } = passes(player);
    const last = all[pass];
    if (last && !last.isPaid) unpaid[pass] = { ...last, points: pointsOf(player, pass) };
  },
  begins(player, pass) {
    if (!goesByDays(pass)) wealth(player)[amountOf(pass)] = 0;
    const { began, ends } = roundOf(player.world, pass)!;
    const seen = Object.fromEntries(deedsOf(pass).map(([deed]) => [deed, timesDone(player, deed)]));
    return { ends, free: 0, paid: 0, isPaid: false, set: setFor(player.world, pass, began), seen };
  },
  unclaimed(player, pass, state) {
    if (!state.isPaid && !isOpen(player, opensWith(pass))) return [];
    const points = pointsOf(player, pass);
    const reached = levels(pass, state).filter(({ con }) => points >= con);
    // The free levels of passes that count days are gifts for logging in, which expire.
    const due = reached.flatMap((level) => {
      const { free, paid } = leftOf(level, state);
      return goesByDays(pass) ? paid : [...free, ...paid];
    });
    const isUnchosen = pass === Pass.CHOICE && state.isPaid && !state.set;
    return [due, isUnchosen ? (levels(pass, state)[0]!.actRwd ?? []) : []];
  },
});

/** Levels for rounds that begin when players have finished some systems, if the table has any. */
const LATE_SET = 2;
function setFor(world: World, pass: number, began: number): number {
  const isLate = serverDayOn(world, dayOf(began)) > EARLY_DAYS && pass !== Pass.CHOICE;
  return isLate && levelsOf(pass, LATE_SET).length ? LATE_SET : 0;
}

const deedsOf = (pass: number) =>
  Object.entries(kinds[pass]!.deeds ?? {}).map(([deed, points]) => [Number(deed), points] as const);

/** Gives points for deeds since the last count. */
function count(player: Player) {
  for (const [pass, state] of Object.entries(passes(player).all)) {
    const { seen } = state;
    // Seasons may end at another time than planned.
    state.ends = roundOf(player.world, Number(pass))?.ends ?? state.ends;
    for (const [deed, points] of deedsOf(Number(pass))) {
      const done = timesDone(player, deed);
      if (done === seen[deed]) continue;
      earn(player, Number(pass), (done - (seen[deed] ?? 0)) * points);
      seen[deed] = done;
    }
  }
}

// ---- levels -------------------------------------------------------------------------------------

const levels = (pass: number, { set }: State) => levelsOf(pass, Math.max(1, set));

function claim(player: Player, pass: number, orders: readonly number[]) {
  count(player);
  const state = passes(player).all[pass] ?? refuse(NO_PASS);
  const points = pointsOf(player, pass);
  const gifts = orders.flatMap((order) => {
    const level = levels(pass, state).find((one) => one.order === order) ?? refuse(NO_PASS);
    if (points < level.con) refuse(NOT_REACHED);
    return claimOne(state, level);
  });
  if (!gifts.length) refuse(TAKEN);
  reward(player, gifts);
  return DONE;
}

/** The gifts of a level that the player can still claim. */
function leftOf(level: Level, { free, paid, isPaid }: State) {
  const record = { nawardfreelog: free, nawardlog: paid, npay: Number(isPaid) };
  return {
    free: isFreeLeft(level, record) ? level.free! : [],
    paid: isPaidLeft(level, record) ? level.rmb! : [],
  };
}

/** Marks a level's gifts as claimed and returns them. */
function claimOne(state: State, level: Level) {
  const bit = 1 << level.order;
  const { free, paid } = leftOf(level, state);
  if (free.length) state.free |= bit;
  if (paid.length) state.paid |= bit;
  return [...free, ...paid];
}

/**
 * Gives the paid gifts of a round that ended between order and payment. Returns false if the order
 * was for another round.
 */
function deliverLate(player: Player, pass: number, ordered: number): boolean {
  const { all, unpaid } = passes(player);
  const last = unpaid[pass];
  const isLate = last && ordered >= last.began && ordered < (all[pass]?.began ?? player.world.now);
  if (!isLate) return false;
  const reached = levels(pass, last).filter(({ con }) => last.points >= con);
  reward(
    player,
    reached.flatMap((level) => leftOf(level, { ...last, isPaid: true }).paid),
  );
  giveImmediateReward(player, pass, last);
  delete unpaid[pass];
  return true;
}

/**
 * Gives the immediate reward of a purchase. Where the player chooses the grand prize, that must be
 * done first.
 */
function giveImmediateReward(player: Player, pass: number, state: State | undefined) {
  const set = state?.set ?? 0;
  if (pass === Pass.CHOICE && state && !set) return;
  reward(player, levelsOf(pass, Math.max(1, set))[0]!.actRwd ?? []);
}

const soldAs = (goods: number) => GetLB('zhanlingbase_cp').where({ rechargeid: goods })[0]?.type;

export const feature: Feature = {
  opensWith: FunctionID.FID_ZhanLing,
  login: count,
  served: count,

  amountChanged(player, amount, now, before) {
    if (now <= before) return;
    for (const [pass, { earned }] of Object.entries(kinds)) {
      if (earned === amount && passes(player).all[Number(pass)]) {
        earn(player, Number(pass), now - before);
      }
    }
  },

  offers(player, goods) {
    const pass = soldAs(goods);
    if (!pass) return undefined;
    const state = passes(player).all[pass];
    // This pass is bought for its grand prize, so the player must choose that first.
    const isSettled = pass !== Pass.CHOICE || !!state?.set;
    if (!state || !isSettled || !isOpen(player, opensWith(pass))) return false;
    return pairsOf(levels(pass, state)[0]!.actRwd ?? []).every(([id]) => hasWearer(player, id));
  },
  /** The immediate reward is given even if the round has ended meanwhile. */
  paid(player, goods, _extra, ordered) {
    const pass = soldAs(goods);
    if (!pass || deliverLate(player, pass, ordered)) return;
    const state = passes(player).all[pass];
    if (state?.isPaid) {
      refund(player, goods);
      return;
    }
    if (state) state.isPaid = true;
    giveImmediateReward(player, pass, state);
  },

  requests: {
    '13.38': (player, { type, order }) => claim(player, type, [order]),
    '13.62': (player, { type, order }) => claim(player, type, order),
    '13.61': answeredBy(
      '13.61',
      (nRet, { nType }) => ({ nType, nRet }),
      (player, { nType }) => {
        const isThere = !!passes(player).all[nType] && isOpen(player, opensWith(nType));
        if (!kinds[nType]?.isSold || !isThere) refuse(BuyCode.notSold);
        count(player);
        const last = levels(nType, passes(player).all[nType]!).at(-1)!;
        if (pointsOf(player, nType) >= last.con) refuse(BuyCode.complete);
        const points = pointsOnSale(nType);
        take(player, [[Resource.INGOTS, points]], BuyCode.tooPoor);
        earn(player, nType, points);
        return { nType, nRet: BuyCode.done };
      },
    ),
    '13.65': answeredBy('13.65', 'errcode', (player, { type: set }) => {
      const state = passes(player).all[Pass.CHOICE] ?? refuse(ChooseCode.closed);
      if (state.set) refuse(ChooseCode.before);
      if (!levelsOf(Pass.CHOICE, set).length) refuse(ChooseCode.unknown);
      state.set = set;
      if (state.isPaid) giveImmediateReward(player, Pass.CHOICE, state);
      return { type: set, errcode: ChooseCode.done };
    }),
  },
};
