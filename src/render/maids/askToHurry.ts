/** Asks whether the player pays ingots for not having to wait, unless he wants no such question any more. */

import type { Handler } from '#engine';
import { priceOfWaiting } from '#logic/entity/maids';
import { LT } from '#utils/StrUtils';
import { MessageBoxTime } from '../msgBox/MessageBoxTime';

const QUESTION = 100213;

export function askToHurry(secondsLeft: number, agreed: Handler) {
  const { each, minutes, ingots } = priceOfWaiting(secondsLeft);
  if (!MessageBoxTime.getMe().Limit) agreed.run();
  else MessageBoxTime.showMsg(LT(QUESTION, [each, minutes, ingots]), 0, null, agreed);
}
