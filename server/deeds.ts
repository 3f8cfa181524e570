/**
 * Counts what players do, per day, per week and in total. Daily and guild tasks, achievements,
 * passes and events all read these counters. Modes report with `did(player, Deed.ARENA)` where it
 * happens, and don't know who reads it.
 */

import { weekOf } from './calendar';
import { ofPlayer, type Player } from './feature';

/**
 * Numbered like 目标类型 in the task tables. 14 and types from 100 on are states, see
 * `achievements.ts`.
 */
export const Deed = {
  LOGIN: 1,
  STAGE: 2,
  HUNT: 3,
  QUICK_FIGHT: 4,
  SUMMON: 5,
  STAR_UP: 6,
  STRENGTHEN: 7,
  FRIEND_GIFT: 8,
  CHAT: 9,
  DUNGEON: 10,
  PURCHASE: 11,
  DIVINATION: 12,
  PRESENT: 13,
  BEAST_FIGHT: 15,
  COMPOSE: 16,
  SALE: 17,

  /** Fights against others, won or lost. */
  ARENA: 18,
  LADDER: 19,
  RANKED: 20,
  /** Bets on championships. */
  BET: 21,

  DONATION: 22,
  GUILD_TASK: 23,
  GUILD_BOSS: 24,
  SEALING: 25,

  /**
   * Floors of the trial tower, won or swept. The same goes for purgatory and the Tower of Babel.
   */
  TOWER: 27,
  PURGATORY: 28,
  BABEL: 29,
  /** Waves of the endless trial. */
  WAVE: 30,
  /** Stages of the expedition. */
  EXPEDITION: 31,
  TERRITORY: 32,
  ESCORT: 33,
  ROBBERY: 34,
  RAID: 35,
  /** Attacks on any boss except the guild boss. */
  BOSS: 36,
  PEACH: 38,

  /** Also counted as SUMMON. */
  PREMIUM_SUMMON: 40,
  FRIEND_SUMMON: 41,
  INGOTS_SPENT: 42,
  COPPER_SPENT: 43,
  GOLD_TOUCH: 44,
  ORDER: 45,
  HARVEST: 46,
  DICE: 47,
  /** Wishes, and stars that were lit. */
  BELIEF: 48,
  /** Points earned with daily tasks. */
  DAY_POINTS: 49,
  /** Victories in ranked fights, which also count as RANKED. */
  RANKED_WIN: 50,
  /** Items sold or bought at the auction house. */
  AUCTION: 60,
  /** Deals with customers of the neon market. */
  MARKET: 64,
  /** Wishes at the ponds, which also count as summons. */
  WISH: 65,
  /** Ornaments refined or identified. */
  ORNAMENT: 66,
  SIGN_IN: 67,
  /** Eggs smashed in the egg event. */
  EGG: 68,
  /**
   * Anything that makes a hero stronger: grades, stars, talents, skills, pills, and better worn
   * items.
   */
  GROWTH: 69,
  /** Fights for the next stage, won or lost. */
  STAGE_FIGHT: 70,
  /** Laps on the road of the adventure. */
  ADVENTURE_LAP: 71,
} as const;
type Counts = Record<number, number>;

const deeds = ofPlayer('deeds', {
  ever: {} as Counts,
  day: {} as Counts,
  week: {} as Counts,
  weekOf: 0,
  /** When each deed was done last, in seconds. */
  last: {} as Counts,
});

/** Counts a deed. */
export function did(player: Player, deed: number, times = 1) {
  const { ever, day, week, last } = deeds(player);
  last[deed] = player.world.now;
  for (const counts of [ever, day, week]) counts[deed] = (counts[deed] ?? 0) + times;
}

export const timesDone = (player: Player, deed: number, span: 'ever' | 'day' | 'week' = 'ever') =>
  deeds(player)[span][deed] ?? 0;

/** When the player did this last, in seconds: the time since which they have their score. */
export const lastDone = (player: Player, deed: number): number => deeds(player).last[deed] ?? 0;

const endings = new Map<number | undefined, (player: Player) => boolean>();

/** Says when nothing is left to do of some deeds, such as stages once all are won. */
export function runsOut(deeds: readonly number[], isOver: (player: Player) => boolean) {
  for (const deed of deeds) endings.set(deed, isOver);
}

/** Progress towards a goal, which is complete if nothing is left to do for it. */
export function towards(player: Player, deed: number | undefined, goal: number, done: number) {
  return endings.get(deed)?.(player) ? Math.max(done, goal) : done;
}

/** Resets the daily counters, and the weekly ones when a new week starts. */
export function beginDay(player: Player) {
  const own = deeds(player);
  const week = weekOf(player.world.today);
  own.day = {};
  if (week !== own.weekOf) Object.assign(own, { week: {}, weekOf: week });
  did(player, Deed.LOGIN);
}
