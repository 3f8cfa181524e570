/**
 * What paying on several days brings: half of it again. A track for 6 units a day, and one for 30,
 * in two rounds.
 */

import { inTurn, worthOf } from '../activities/make';

/** Ingots to a unit of money. */
const PER_UNIT = 10;
const DAYS = 7;
const ROUNDS = 2;

export default [6, 30].flatMap((units, track) =>
  Array.from({ length: ROUNDS * DAYS }, (_, at) => {
    const [type, round, days] = [track + 1, Math.floor(at / DAYS) + 1, (at % DAYS) + 1];
    // The last day of a round is worth three.
    const rwd = worthOf(units, { times: days === DAYS ? 1 : 1 / 3, small: inTurn(at) });
    return {
      id: type * 100 + at + 1,
      type,
      round,
      days,
      yb: units * PER_UNIT,
      rwd,
      name: `累计${days}天`,
    };
  }),
);
