/**
 * A guild's levels: how many fit in, and the funds that it has raised by then. A full guild whose
 * members give each day reaches the first ones after 3, 7, 14 and 30 days.
 */

const FUNDS = [0, 6_000, 16_000, 38_000, 95_000, 180_000, 300_000, 460_000, 660_000, 900_000];
/** Kind of money, price, and what guild and member get: funds, points, scrolls of prestige. */
const DONATIONS = '1-10000|100|40|0;2-50|300|120|1';

export default FUNDS.map((money4up, i) => ({
  id: i + 1,
  lev: i + 1,
  limit: 8 + 2 * i,
  payGet: DONATIONS,
  money4up,
}));
