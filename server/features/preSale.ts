/**
 * Counts a player's advance orders for the new hero's dinner. They bring a gift every day from then
 * on.
 */

import { ActPanelType as Kind } from '#enmu/hddef';
import { rewardsOf } from '#logic/entity/activities';
import { GetLB } from '#logic/tables/CmnTable';
import { type Feature, ofPlayer, type Player } from '../feature';
import { tells } from '../news';
import { progressIn } from './activities/progress';
import { rule } from './activities/rules';
import { runOfKind } from './activities/timetable';

const orders = ofPlayer('preSale', { total: 0 });

rule([Kind.NewCard_PreSell], { count: (player) => orders(player).total });

/** What the player has ordered and claimed, as bits. */
function log(player: Player) {
  const run = runOfKind(player.world, Kind.NewCard_PreSell);
  // Without a running sale the answer is empty rather than a set of zeros.
  if (!run) return {};
  const { begin, day, activity } = run;
  const had = rewardsOf(activity.mainID).filter((one) => progressIn(player, run, one).had);
  // Rows with a param2 are the orders, the others the gifts. Each claimed row sets bit subID - 1,
  // so rows 1 and 3 give 1 | 4 = 5.
  const bitsOf = (areOrders: boolean) =>
    had
      .filter(({ param2 }) => !!param2 === areOrders)
      .reduce((bits, { subID }) => bits | (1 << (subID - 1)), 0);
  return {
    ver: begin,
    secver: begin,
    logindays: day,
    days: day,
    buylog: bitsOf(true),
    getprize: bitsOf(false),
  };
}

export const feature: Feature = {
  ...tells({ '28.94': log }),
  paid(player, goods) {
    const [sold] = GetLB('huodongzi_cp').where({ param2: goods });
    // The row found by param2 may belong to another kind of activity, or be missing. In both cases
    // the subType doesn't match and the payment isn't counted, so purchases of other goods do no
    // harm here.
    const activity = sold && GetLB('hdmain_cp_utf8').find(sold.mainID);
    if (activity?.subType !== Kind.NewCard_PreSell) return;
    orders(player).total++;
  },
};
