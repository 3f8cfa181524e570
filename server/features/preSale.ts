/**
 * Counts a player's advance orders for the new hero's dinner. They bring a gift every day from then
 * on.
 */

import { ActPanelType as Kind } from '#enmu/hddef';
import { GetLB } from '#logic/tables/CmnTable';
import { type Feature, ofPlayer } from '../feature';
import { rule } from './activities/rules';

const orders = ofPlayer('preSale', { total: 0 });

rule([Kind.NewCard_PreSell], { count: (player) => orders(player).total });

export const feature: Feature = {
  paid(player, goods) {
    const [sold] = GetLB('huodongzi_cp').where({ param2: goods });
    const activity = sold && GetLB('hdmain_cp_utf8').find(sold.mainID);
    if (activity?.subType === Kind.NewCard_PreSell) orders(player).total++;
  },
};
