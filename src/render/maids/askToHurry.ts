/**
 * Asks whether to pay ingots to skip the waiting time. Agrees immediately if the player has
 * disabled the question for such a price.
 */

import type { Handler } from '#engine';
import { priceOfWaiting } from '#logic/entity/maids';
import { LT } from '#utils/StrUtils';
import { MessageBoxTime } from '../msgBox/MessageBoxTime';

const QUESTION = 100213;

export function askToHurry(secondsLeft: number, agreed: Handler) {
  const { each, minutes, ingots } = priceOfWaiting(secondsLeft);
  MessageBoxTime.showMsg(LT(QUESTION, [each, minutes, ingots]), ingots, null, agreed);
}
