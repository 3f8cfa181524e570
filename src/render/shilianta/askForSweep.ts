/** Asks whether one more sweep is worth its price. Who ticks the line below isn't asked again, in none of the towers. */

import { type Handler, handler } from '#engine';
import { GlobalData } from '#logic/data/GlobalData';
import { LHelp } from '#utils/LHelp';
import { cStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';
import { LayTipCost } from '../msgBox/LayTipCost';

const ONE_MORE = 260000;
const NEVER_AGAIN = 260001;

const key = () => `${GlobalData.data.Only64ID}.BuySDCount`;

export function askForSweep(price: number, buy: Handler) {
  if (LHelp.getLocalstorage(key())) return void buy.run();
  const desc = cStr(LT(ONE_MORE, [price]), '#5c3b38', 26);
  const fun = handler(null, (isTicked: boolean) => {
    if (isTicked) LHelp.setLocalstorage(key(), 1);
    buy.run();
  });
  LayTipCost.getMe().open({ desc, tipDesc: LT(NEVER_AGAIN), fun });
}
