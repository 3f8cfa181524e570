/**
 * Rules of card flipping, shared by client and server: in each round the player chooses a grand
 * prize and flips cards until it is found. Two events use it.
 */

import { type Pair, pairsOf } from '#utils/pairs';
import { GetLB, type Row } from '../tables/CmnTable';

/** The `type` of the standalone event, and of the one in the spring festival. */
export const Flip = { OWN: 0, SPRING: 1 } as const;
export const FlipOp = { CHOOSE: 0, FLIP: 1, NEXT: 2 } as const;
export const FlipCode = {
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

/** Rounds in order. */
export const flipRounds = (type: number): FlipRound[] =>
  GetLB('hd_zixuanfanpai_cp')
    .where({ type })
    .sort((one, other) => one.loop - other.loop);
export const flipRound = (type: number, loop: number): FlipRound | undefined =>
  flipRounds(type).find((round) => round.loop === loop);

/**
 * Price of the next card after `flipped` cards in this round: "430000_1", or tiers such as
 * "430000_1_3|430000_2_6", where the price is 1 while at most 3 were flipped, and 2 after that.
 */
export function flipPrice({ costItem }: FlipRound, flipped: number): Pair {
  const tiers = costItem.split('|').map((tier) => tier.split('_').map(Number));
  const tier = tiers.find(([, , most = flipped]) => flipped <= most) ?? tiers.at(-1)!;
  return pairsOf([tier])[0]!;
}
