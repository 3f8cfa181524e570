/** Turns the exchanges of an event into wares of a shop list. */

import { activities, type RewardState } from '#logic/entity/activities';
import { costOf } from '#logic/entity/activityTerms';
import { thingsOf } from '#logic/entity/ItemTool';
import type { Ware } from '../runtime/runtime/WareCell';
import { TipMsg } from '../tips/TipMsg';
import { limitText } from '../windows/limitText';
import { TipsShop } from './newSer/TipsShop';

const SOLD_OUT = 101663;

export function wareOf(state: RewardState): Ware {
  const { tpl, time, hasGet } = state;
  return {
    item: thingsOf(tpl.rwd0)[0]!,
    limit: tpl.limitCnt ? limitText(time, tpl.limitCnt) : '',
    price: costOf(state.tpl)!,
    state: hasGet ? 'sold' : 'open',
  };
}

/** The item with which an activity's exchanges are paid. */
export function currencyOf(activity: number): number {
  const [first] = activities.rewards(activity);
  return first ? costOf(first.tpl)!.id : 0;
}

/** Asks for the quantity and exchanges. */
export function exchange(state: RewardState) {
  if (state.hasGet) TipMsg.messageLocal(SOLD_OUT);
  else TipsShop.getMe().open({ tpl: state.tpl, price: costOf(state.tpl)!, gotted: state.time });
}
