/**
 * The ladies who visit the player. After a fight that frees them from an endless tea party, the
 * player drinks tea with them, which takes stamina and time, greets them, and gives them presents.
 * Their favour strengthens all heroes.
 */

import { CompanionAct } from '#enmu/cmn/CompanionAct';
import { FunctionID } from '#enmu/FunctionID';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { Resource } from '#enmu/item';
import {
  BREW_MINUTES,
  isFondest,
  levelWith,
  maidOf,
  priceOfWaiting,
  STAMINA_BOUGHT,
} from '#logic/entity/maids';
import { CmnTable } from '#logic/tables/CmnTable';
import type { pbOpGodMon } from '#netData';
import { MINUTE } from '#utils/seconds';
import { Deed, did } from '../deeds';
import { type Feature, type Player, type Result, refuse } from '../feature';
import { countOf, give, take } from '../goods';
import { settles, startFight } from '../player/fights';
import { isOpen } from '../player/role';
import { isResident } from '../residents';
import { beastActions } from './beasts';
import { companion, unlockBeasts } from './companion';

const DONE = 0;
const NOT_OPEN = 1;
const NOT_NOW = 10;
const TOO_EXPENSIVE = 14;
const TOO_MANY = 15;
const NO_GIFT = 16;
const IS_FREED = 17;
const NOT_FREED = 18;
const IS_FONDEST = 19;

const BEAUTY_LINE_UP = 14;
const COMBAT_TYPE = 58;

const MAX_CUPS = 10;
/**
 * In seconds and proportional to the cups: three cups take three times BREW_MINUTES.
 */
const brewingTime = (cups: number) => cups * BREW_MINUTES * MINUTE;
/** Stamina restored each day. */
const STAMINA_A_DAY = 12;

/** Favour that a regular player gains by presents per day. */
const GIFTS_A_DAY = 410;
/** Favour gained by a greeting. */
const GREETING = 1;

// ---- favour and stamina ----------------------------------------------------------------------

const gifts = () => CmnTable.GetLBList('dashang_cp');

/**
 * The level is derived from the total here, so favour should be changed only through this
 * function; otherwise `donatelvl` no longer matches `donateexp`.
 */
function addFavour(player: Player, points: number) {
  const own = companion(player);
  own.donateexp += points;
  own.lastdonatetime = player.world.now;
  own.donatelvl = levelWith(own.donateexp);
}

/**
 * Gives free stamina, but only up to the maximum. With a maximum of 100 and 95 in stock, 12 become
 * 5. A player who bought more than the maximum has negative room, and the lower bound of 0 keeps
 * that from taking stamina away.
 */
function restore(player: Player, stamina: number) {
  const room = GlobalID.getVal(GameValue.maxStamina) - countOf(player, Resource.STAMINA);
  give(player, [[Resource.STAMINA, Math.max(0, Math.min(stamina, room))]]);
}

// ---- actions ---------------------------------------------------------------------------------

const acts: Record<number, (player: Player, asked: pbOpGodMon) => Result | undefined> = {
  // Turns all stamina, up to MAX_CUPS, into cups at one each. Favour is added at once; `cmendtime`
  // only blocks the next tea, so hurrying brings no favour by itself.
  [CompanionAct.DRINK_TEA](player) {
    const own = companion(player);
    const { now } = player.world;
    if (isFondest(own.donateexp)) refuse(IS_FONDEST);
    const cups = Math.min(MAX_CUPS, countOf(player, Resource.STAMINA));
    if (own.cmendtime > now) refuse(NOT_NOW);
    if (!cups) refuse(TOO_EXPENSIVE);
    take(player, [[Resource.STAMINA, cups]], TOO_EXPENSIVE);
    Object.assign(own, { lastcmtime: now, cmendtime: now + brewingTime(cups) });
    // The first row of the table holds the worth of a cup, which is why GIVE leaves that row out.
    addFavour(player, cups * gifts()[0]!.cont);
    return { code: DONE, parm1: CompanionAct.DRINK_TEA, parm3: cups };
  },

  [CompanionAct.HURRY](player) {
    const own = companion(player);
    const left = own.cmendtime - player.world.now;
    // Nothing is left to shorten, so the request succeeds without a charge. This also covers a
    // repeated request, as `cmendtime` is 0 after the first.
    if (left <= 0) return DONE;
    if (isFondest(own.donateexp)) refuse(IS_FONDEST);
    take(player, [[Resource.INGOTS, priceOfWaiting(left).ingots]], TOO_EXPENSIVE);
    own.cmendtime = 0;
    return DONE;
  },

  [CompanionAct.BUY_STAMINA](player, { parm1: times }) {
    const own = companion(player);
    if (isFondest(own.donateexp)) refuse(IS_FONDEST);
    // The limit applies to the whole day: if five purchases are allowed and three are made, two
    // more pass and three more are refused together.
    const isWrong =
      times < 1 || own.daybuytime + times > GlobalID.getVal(GameValue.staminaPurchases);
    if (isWrong) refuse(TOO_MANY);
    take(
      player,
      [[Resource.INGOTS, times * GlobalID.getVal(GameValue.staminaPrice)]],
      TOO_EXPENSIVE,
    );
    own.daybuytime += times;
    // Unlike the daily gift in `restore`, bought stamina is not cut at the maximum.
    give(player, [[Resource.STAMINA, times * STAMINA_BOUGHT]]);
    return DONE;
  },

  /** Counts a greeting; those beyond the daily limit have no effect. */
  [CompanionAct.GREET](player, { parm1: id }) {
    const maid = maidOf(id) ?? refuse(NO_GIFT);
    const { touchtime } = companion(player);
    // Ids start at 1 and the list at 0. A lady without an entry has not been greeted today.
    const times = touchtime[id - 1] ?? 0;
    if (times >= maid.daycnt) return DONE;
    touchtime[id - 1] = times + 1;
    addFavour(player, GREETING);
    return DONE;
  },

  [CompanionAct.GIVE](player, { parm1: item }) {
    // Skips the row for tea, so that its item can't be given as a present.
    const [, ...presents] = gifts();
    const present = presents.find(({ itemid }) => itemid === item) ?? refuse(NO_GIFT);
    if (isFondest(companion(player).donateexp)) refuse(IS_FONDEST);
    take(player, [[item, 1]], TOO_EXPENSIVE);
    addFavour(player, present.cont);
    did(player, Deed.PRESENT);
    return { code: DONE, parm1: CompanionAct.GIVE, parm2: item, parm3: 1 };
  },
};

/**
 * Only starts the fight; the outcome arrives later in the handler registered with `settles` below.
 */
function fight(player: Player): Result {
  if (companion(player).bpassfight) refuse(IS_FREED);
  const insid = GlobalID.getVal(GameValue.beautyFight);
  startFight(player, insid, { busy: NOT_NOW, lineUp: BEAUTY_LINE_UP });
  return DONE;
}

settles(COMBAT_TYPE, (player, { win }) => {
  // Checked again here, because only the first victory may unlock the beasts and bring the reward.
  // A defeat or a repeated victory yields an empty reward.
  if (!win || companion(player).bpassfight) return '';
  unlockBeasts(player);
  restore(player, STAMINA_A_DAY);
  return GlobalID.getStrVal(GameValue.beautyReward);
});

export const feature: Feature = {
  newTester(player) {
    unlockBeasts(player);
    give(player, '206189_60|206191_40|206192_20|206193_5|480001_400|480004_20');
  },
  newDay(player) {
    const own = companion(player);
    // Mapping keeps the length of the list and sets each count of greetings to 0.
    Object.assign(own, { daybuytime: 0, touchtime: own.touchtime.map(() => 0) });
    if (own.bpassfight) restore(player, STAMINA_A_DAY);
  },

  requests: {
    '2.165': (player, asked) => {
      if (!isOpen(player, FunctionID.FID_beast)) refuse(NOT_OPEN);
      // Must come before the next check, which would otherwise turn away exactly those players who
      // still have to win this fight.
      if (asked.optype === CompanionAct.FREE_THEM) return fight(player);
      if (!companion(player).bpassfight) refuse(NOT_FREED);
      // Actions for beasts take precedence over those in `acts` if both know the same `optype`.
      // They return no result of their own here, so the answer is DONE.
      const raise = beastActions[asked.optype];
      if (!raise) return (acts[asked.optype] ?? refuse(NOT_NOW))(player, asked);
      raise(player, asked);
      return DONE;
    },
  },

  /** Residents have as much favour as a regular player after that many days. */
  ages(resident, days) {
    const own = companion(resident);
    // Adds only the difference to the expected total, so repeated calls don't pile up. After 10
    // days the total is 4100; a resident with 3000 gains 1100.
    addFavour(resident, Math.round(GIFTS_A_DAY * days) - own.donateexp);
  },
  login(player) {
    const own = companion(player);
    // The wait for a full set of cups is the longest that tea can cause, so it serves as the bound
    // for the stored end.
    own.cmendtime = player.world.endsWithin(own.cmendtime, brewingTime(MAX_CUPS));
    if (isResident(player) && !own.bpassfight) unlockBeasts(player);
  },
};
