/** Turns a reward into a list row, whatever it requires: a login day, a task, goods or money. */

import { handler } from '#engine';
import type { Activity, Reward, RewardState } from '#logic/entity/activities';
import { type Terms, termsOf } from '#logic/entity/activityTerms';
import { thingsOf } from '#logic/entity/ItemTool';
import { GetLB } from '#logic/tables/CmnTable';
import { EconomySrv } from '#utils/EconomySrv';
import { LHelp } from '#utils/LHelp';
import { LT } from '#utils/StrUtils';
import { GameAction } from '../../managers/GameAction';
import type { Gift } from '../../runtime/runtime/GiftRow';
import { limitText } from '../../windows/limitText';
import { TipsShop } from '../newSer/TipsShop';
import { claim } from '../packGifts';

const DAY_OF = 200239;
/** Where to do deeds that only events count: `GameAction` by deed. */
const WAYS: Readonly<Record<number, number>> = {
  /** Stages on the road. */
  2: 2,
  /** Floors of the three towers. */
  27: 7,
  28: 211,
  29: 239,
  /** Attacks on bosses. */
  36: 147,
  /** Premium summons and friendship summons. */
  40: 4,
  41: 55,
  /** Spending ingots, in the mall. */
  42: 118,
  44: 189,
  49: 50,
  50: 33,
  65: 27,
};

export function giftRow(activity: Activity, state: RewardState): Gift {
  const { tpl, count, canGet, hasGet, time } = state;
  const { day = 0, goal = 0, unit = 1, deed = 0, price, goods = 0 } = termsOf(activity, tpl);
  const way = goal ? wayTo(deed) : 0;
  const cost = goods
    ? EconomySrv.priceOf(goods)
    : price && price.count + LHelp.TipNeedItem(price.id);
  const words = tpl.desc || (day ? LT(DAY_OF, [day]) : '');
  const open = cost ? 'sale' : 'ready';
  const notYet = way ? 'open' : 'locked';
  return {
    title: price && tpl.limitCnt ? `${words} ${limitText(time, tpl.limitCnt)}` : words,
    have: Math.floor(count / unit),
    need: goal / unit,
    items: thingsOf(tpl.rwd0),
    state: hasGet ? 'done' : canGet ? open : notYet,
    isWare: !!cost,
    ...(canGet && cost && { label: cost }),
    act: canGet
      ? handler(null, take, [tpl, price, goods, time])
      : handler(null, GameAction.doAction, [way]),
  };
}

/** Returns where a deed is done, as tasks and achievements link to it. */
export function wayTo(type: number): number {
  const rows = [...GetLB('daymubiao_cp').where({ type }), ...GetLB('chengjiu_cp').where({ type })];
  return WAYS[type] ?? rows.find(({ gameactionID }) => gameactionID)?.gameactionID ?? 0;
}

function take(tpl: Reward, price: Terms['price'], goods: number, time: number) {
  if (goods) EconomySrv.rechargeGoods(goods);
  else if (price && tpl.limitCnt !== 1) TipsShop.getMe().open({ tpl, price, gotted: time });
  else claim(tpl);
}
