/**
 * Skins for money. Each is offered from a certain day of the server on, first at a discount, and
 * may leave the shop again.
 */

import { CmnTable, GetLB, type Row } from '#logic/tables/CmnTable';
import { DAY } from '#utils/seconds';
import { type Feature, ofPlayer, type Player, type World } from '../feature';
import { hasForGood, reward } from '../goods';
import { refund } from '../player/recharge';
import { server } from '../player/role';
import { suits } from '../wares';

type Robe = Row<'fashionshop_cp'>;

const bought = ofPlayer('robes', { times: {} as Record<number, number> }, (player) => {
  player.resend('4.1');
});

/**
 * Seconds until the skin arrives, leaves and loses its discount; 0 for what is past or never
 * happens.
 */
function timesOf({ OpT, duraT, discDuraT }: Robe, world: World) {
  const opens = server(world).opened + (OpT - 1) * DAY;
  const until = (time: number) => Math.max(0, time - world.now);
  const begintime = until(opens);
  return {
    begintime,
    endtime: duraT && !begintime ? until(opens + duraT * DAY) : 0,
    rebateEndtime: until(opens + discDuraT * DAY),
    isOver: duraT > 0 && !until(opens + duraT * DAY),
  };
}

function forSale(player: Player) {
  const { times } = bought(player);
  return CmnTable.GetLBList('fashionshop_cp').flatMap((robe) => {
    const { isOver, ...left } = timesOf(robe, player.world);
    return isOver ? [] : { index: robe.id, ...left, buys: times[robe.id] ?? 0 };
  });
}

const soldAs = (goods: number) =>
  CmnTable.GetLBList('fashionshop_cp').find(
    ({ origGoodsID, discGoodsID }) => origGoodsID === goods || discGoodsID === goods,
  );
const itemOf = ({ fashionID }: Robe) => GetLB('shizhuang_cp').getDetail(fashionID)!.itemID;

export const feature: Feature = {
  atLogin: { '4.1': (player) => ({ goodsInfos: forSale(player) }) },
  newDay: (player) => player.resend('4.1'),

  /** Offers skins that are in the shop, at the price of the day, to owners of the hero. */
  offers(player, goods) {
    const robe = soldAs(goods);
    if (!robe) return undefined;
    const { begintime, rebateEndtime, isOver } = timesOf(robe, player.world);
    const price = rebateEndtime ? robe.discGoodsID : robe.origGoodsID;
    return !begintime && !isOver && price === goods && suits(player, itemOf(robe));
  },
  paid(player, goods) {
    const robe = soldAs(goods);
    if (!robe) return;
    if (hasForGood(player, itemOf(robe))) {
      refund(player, goods);
      return;
    }
    const { times } = bought(player);
    times[robe.id] = (times[robe.id] ?? 0) + 1;
    reward(player, [[itemOf(robe), 1]]);
  },
};
