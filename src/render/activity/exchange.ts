/** What an event exchanges for what it gives, as wares of a list. */

import { activities, type RewardState } from '#logic/entity/activities';
import { costOf } from '#logic/entity/activityTerms';
import { thingsOf } from '#logic/entity/ItemTool';
import { LT } from '#utils/StrUtils';
import type { Ware } from '../runtime/runtime/WareCell';
import { TipMsg } from '../tips/TipMsg';
import { TipsShop } from './newSer/TipsShop';

const LIMIT = 100245;
const SOLD_OUT = 101663;

export function wareOf(state: RewardState): Ware {
  const { tpl, time, hasGet } = state;
  return {
    item: thingsOf(tpl.rwd0)[0]!,
    limit: tpl.limitCnt ? `${LT(LIMIT)} ${time}/${tpl.limitCnt}` : '',
    price: costOf(state.tpl)!,
    state: hasGet ? 'sold' : 'open',
  };
}

/** What an activity takes for its goods. */
export function currencyOf(activity: number): number {
  const [first] = activities.rewards(activity);
  return first ? costOf(first.tpl)!.id : 0;
}

/** Asks how many of it the player wants. */
export function exchange(state: RewardState) {
  if (state.hasGet) TipMsg.messageLocal(SOLD_OUT);
  else TipsShop.getMe().open({ tpl: state.tpl, price: costOf(state.tpl)!, gotted: state.time });
}
