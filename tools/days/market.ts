/** Neon market: serves customers while his stamina lasts, at the medium price. */

import { Ask, Visit } from '#logic/entity/market';
import { usualPrice } from '../../server/features/market/requests';
import { standing } from '../../server/features/market/rounds';
import { type Regular, repeat } from './Regular';

/**
 * Calls customers one by one and trades with each until the visit is over, reading the state anew
 * after every request. A refused trade leaves the visit open, which makes the last line return
 * false and ends the round.
 */
export function market(regular: Regular) {
  const { player } = regular;
  const ask = (querytype: number, parm1 = 0) => regular.ask('31.160', { querytype, parm1 });
  repeat(() => {
    if (!ask(Ask.call)) return false;
    if (standing(player).visit === Visit.stones) ask(Ask.leave);
    while (standing(player).visit) {
      const isSale = standing(player).visit === Visit.buys;
      if (!ask(isSale ? Ask.sell : Ask.buy, usualPrice(player))) break;
    }
    return !standing(player).visit;
  });
}
