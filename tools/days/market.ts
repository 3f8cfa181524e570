/** The neon market: he serves all for whom he has the strength, and asks what most people would pay. */

import { Ask, COINS, customerOf, pricesOf, Visit } from '#logic/entity/market';
import { standing } from '../../server/features/market/rounds';
import { countOf } from '../../server/goods';
import { type Regular, repeat } from './Regular';

export function market(regular: Regular) {
  const { player } = regular;
  const ask = (querytype: number, parm1 = 0) => regular.ask('31.160', { querytype, parm1 });
  repeat(() => {
    if (!ask(Ask.call)) return false;
    if (standing(player).visit === Visit.stones) ask(Ask.leave);
    while (standing(player).visit) {
      const { visit, who } = standing(player);
      const prices = pricesOf(customerOf(who[0]!)!);
      const isSale = visit === Visit.buys;
      const isTooMuch = !isSale && prices[1]!.coins > countOf(player, COINS);
      if (!ask(isSale ? Ask.sell : Ask.buy, isTooMuch ? 2 : 1)) break;
    }
    return !standing(player).visit;
  });
}
