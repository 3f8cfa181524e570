/**
 * Cards to flip, for client and server: in each round the player chooses a grand prize, and turns cards over until he has
 * found it. Two events are played like this.
 */

import { type Pair, pairsOf } from '#utils/pairs';
import { GetLB, type Row } from '../tables/CmnTable';

/** The `type` of the event that has a window of its own, and of that in the spring festival. */
export const Flip = { OWN: 0, SPRING: 1 } as const;
export const FlipOp = { CHOOSE: 0, FLIP: 1, NEXT: 2 } as const;
export const FlipError = {
  NO_TICKETS: 1,
  FOUND: 2,
  NO_SUCH_PRIZE: 3,
  USED_UP: 4,
  NO_ROUND: 5,
  OVER: 6,
  OPEN: 7,
  NOT_FOUND: 8,
} as const;

export type FlipRound = Row<'hd_zixuanfanpai_cp'>;

/** By their order. */
export const flipRounds = (type: number): FlipRound[] =>
  GetLB('hd_zixuanfanpai_cp')
    .where({ type })
    .sort((one, other) => one.loop - other.loop);
export const flipRound = (type: number, loop: number): FlipRound | undefined =>
  flipRounds(type).find((round) => round.loop === loop);

/**
 * What the next card costs after so many of the round: "430000_1", or "430000_1_3|430000_2_6", which is 1 as long as no more
 * than 3 were turned, and 2 from then on.
 */
export function flipPrice({ costItem }: FlipRound, flipped: number): Pair {
  const tiers = costItem.split('|').map((tier) => tier.split('_').map(Number));
  const tier = tiers.find(([, , most = flipped]) => flipped <= most) ?? tiers.at(-1)!;
  return pairsOf([tier])[0]!;
}
