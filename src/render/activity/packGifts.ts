/** Packs and rewards of activities as rows of windows with gifts. */

import { handler } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { Reward } from '#logic/entity/activities';
import { termsOf } from '#logic/entity/activityTerms';
import { thingsOf } from '#logic/entity/ItemTool';
import type { ShownPack } from '#logic/entity/packs';
import { GetLB } from '#logic/tables/CmnTable';
import { EconomySrv } from '#utils/EconomySrv';
import { LHelp } from '#utils/LHelp';
import { LT } from '#utils/StrUtils';
import type { Gift } from '../runtime/runtime/GiftRow';

const LIMIT = 100245;

export function packGift(pack: ShownPack): Gift {
  const { data } = pack;
  const isFree = 'free' in pack;
  const limit = isFree ? pack.count : pack.tpl.limitCnt;
  const price = isFree ? priceOf(pack.tpl) : pack.price;
  const open = price ? 'sale' : 'ready';
  return {
    title: `${LT(LIMIT)} ${data.time}/${limit}`,
    items: thingsOf(isFree ? pack.rwd : pack.tpl.rwd),
    state: data.time < limit ? open : 'done',
    ...(price && { label: price }),
    act: isFree
      ? handler(null, claim, [pack.tpl])
      : handler(EconomySrv, EconomySrv.rechargeGoods, [pack.tpl.id]),
  };
}

/** What a reward costs, in words; nothing for what is free. */
export function priceOf(reward: Reward): string {
  const { price } = termsOf(GetLB('hdmain_cp_utf8').getDetail(reward.mainID)!, reward);
  return price ? price.count + LHelp.TipNeedItem(price.id) : '';
}

/** Claims or buys a reward; the activity's page hears of the answer. */
export function claim({ mainID: mainid, subID: subid }: Reward, num = 1) {
  GlobalRef.send2svr('28.12', { mainid, subid, num });
}
