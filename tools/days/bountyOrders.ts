/** Bounty orders: collects finished ones and starts as many of the best as his energy allows. */

import { QueryType } from '#enmu/cmn/QueryType';
import { Resource } from '#enmu/item';
import { EVENT, NORMAL, orderRow } from '#logic/entity/orders';
import { orders } from '../../server/features/orders';
import { countOf } from '../../server/goods';
import type { Regular } from './Regular';

export function bountyOrders(regular: Regular) {
  const { player } = regular;
  // Rewards are collected for both kinds of orders, but only normal ones are started below.
  for (const parm2 of [NORMAL, EVENT]) regular.query(QueryType.QT_TA_GOTPRIZE, { parm2 });
  // An order with an end time is already under way.
  const waiting = orders(player)
    .all.filter(({ kind, endsAt }) => kind === NORMAL && !endsAt)
    .map(({ index, row }) => ({ index, ...orderRow(row)! }))
    .sort((one, other) => other.quality - one.quality);
  for (const { index, energy } of waiting) {
    // Energy is counted anew for each order, as those started before may have used some. An order
    // that is too dear doesn't end the loop: with 10 left he skips one for 12, but still starts
    // one for 8.
    if (countOf(player, Resource.ENERGY) >= energy) regular.ask('9.16', { nID: index });
  }
}
