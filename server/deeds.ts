/** What players do, counted by days, weeks and for good: tasks and achievements ask for it. */

import { weekOf } from './calendar';
import { ofPlayer, type Player } from './feature';

/** As 目标类型 in the tables of tasks names them. */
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
} as const;
type Counts = Record<number, number>;

const deeds = ofPlayer('deeds', {
  ever: {} as Counts,
  day: {} as Counts,
  week: {} as Counts,
  weekOf: 0,
});

/** Notes that a player has done something. */
export function did(player: Player, deed: number, times = 1) {
  const { ever, day, week } = deeds(player);
  for (const counts of [ever, day, week]) counts[deed] = (counts[deed] ?? 0) + times;
}

export const timesDone = (player: Player, deed: number, span: 'ever' | 'day' | 'week' = 'ever') =>
  deeds(player)[span][deed] ?? 0;

/** A day begins for a player; true when a week begins with it. */
export function beginDay(player: Player): boolean {
  const own = deeds(player);
  const week = weekOf(player.world.today);
  const isNewWeek = week !== own.weekOf;
  own.day = {};
  if (isNewWeek) Object.assign(own, { week: {}, weekOf: week });
  did(player, Deed.LOGIN);
  return isNewWeek;
}
