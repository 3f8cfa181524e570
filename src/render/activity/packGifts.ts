/** Converts packs and rewards of activities into rows of gift windows. */

import { handler, type Node } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { activities, type Reward } from '#logic/entity/activities';
import { thingsOf } from '#logic/entity/ItemTool';
import {
  choiceCode,
  chosenGoods,
  type FreePack,
  isFree,
  type Pack,
  packs,
  poolsOf,
  type ShownPack,
} from '#logic/entity/packs';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { GetLB } from '#logic/tables/CmnTable';
import { EconomySrv } from '#utils/EconomySrv';
import { LHelp } from '#utils/LHelp';
import { pairsOf } from '#utils/pairs';
import type { Gift } from '../runtime/runtime/GiftRow';
import { inPlace } from '../runtime/runtime/giftOrder';
import { TipMsg } from '../tips/TipMsg';
import { limitText } from '../windows/limitText';
import { TipsShop } from './newSer/TipsShop';

const VIP_TOO_LOW = 101052;

/** While payments are closed, packs that cost money are hidden. */
export function onSale(shop: readonly ShownPack[]): readonly ShownPack[] {
  if (PlatformInterface.getMe().canPay()) return shop;
  return shop.filter((pack) => 'free' in pack || isFree(pack.tpl));
}

export const packGifts = (shop: readonly ShownPack[]): Gift[] => onSale(shop).map(packGift);

export function packGift(pack: ShownPack): Gift {
  const { data } = pack;
  const isGift = 'free' in pack;
  const limit = isGift ? pack.count : pack.tpl.limitCnt;
  const price = isGift ? priceOf(pack) : pack.price;
  const open = price ? 'sale' : 'ready';
  return {
    key: pack.tpl,
    title: limitText(data.time, limit),
    items: thingsOf(isGift ? pack.rwd : pack.tpl.rwd),
    state: data.time < limit ? open : 'done',
    isWare: !!price,
    ...(price && { label: price }),
    act: isGift
      ? handler(null, take, [pack])
      : handler(EconomySrv, EconomySrv.rechargeGoods, [pack.tpl.id]),
  };
}

/** Packs in the order of `shopOf`, with those that are bought now in their places. */
export const packsInPlace = (list: Node, shop: readonly ShownPack[]): ShownPack[] =>
  inPlace(list, onSale(shop), {
    rank: (pack) => Number(isSoldOut(pack)),
    canTake: isLeft,
    key: ({ tpl }) => tpl,
  });

const isSoldOut = (pack: ShownPack) =>
  'free' in pack ? pack.data.time >= pack.count : !pack.count;

function isLeft(pack: ShownPack): boolean {
  // Until the activity's data has come, nothing is known of its free items.
  return !isSoldOut(pack) && (!('free' in pack) || activities.detail(pack.tpl.mainID).subid > 0);
}

/** Asks for the quantity of rewards with a price, if several are available. */
function take({ tpl, count, data, cost: price }: FreePack) {
  if (price && count - data.time > 1) TipsShop.getMe().open({ tpl, price, gotted: data.time });
  else claim(tpl);
}

/** Price of a reward as text; empty if it is free. */
export const priceOf = ({ cost }: FreePack): string =>
  cost ? cost.count + LHelp.TipNeedItem(cost.id) : '';

/** Claims or buys a reward. The activity's page handles the answer. */
export function claim({ mainID: mainid, subID: subid }: Reward, num = 1) {
  GlobalRef.send2svr('28.12', { mainid, subid, num });
}

/** Whether the player has selected an item from every pool. */
export const isChosen = (pack: Pack) =>
  packs.choiceOf(pack.id).slice(0, poolsOf(pack).length).every(Boolean);

/** The selected items and the fixed contents. */
export function goodsOf(pack: Pack) {
  const sure = pairsOf(pack.rwd);
  return isChosen(pack) ? [...chosenGoods(pack, codeOf(pack)), ...sure] : sure;
}

const codeOf = (pack: Pack) => choiceCode(pack, packs.choiceOf(pack.id));

export function buy(pack: Pack) {
  const { id, vip } = pack;
  if (vip > (GlobalData.data.GetVipLB?.level ?? 0)) TipMsg.messageLocal(VIP_TOO_LOW);
  else if (isFree(pack)) {
    GlobalRef.send2svr('28.16', { recharindex: id, chooseval: codeOf(pack) });
  } else EconomySrv.gotoPrepay(GetLB('recharge_cp').getDetail(id)!, String(codeOf(pack) || ''));
}
