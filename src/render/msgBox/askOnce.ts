/** Confirmation of a price that the player can switch off on this device, up to that price. */

import { type Handler, handler } from '#engine';
import { GlobalData } from '#logic/data/GlobalData';
import { LHelp } from '#utils/LHelp';
import { cStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';
import { CONFIRM, LayTipCost } from './LayTipCost';

/** Label of a checkbox whose tick counts up to a price. */
export const upTo = (price: number, currency: string) => `${price}${currency}以内不再提示`;

/** `kind` identifies the stored answer. */
export function askOnce(
  kind: string,
  question: string,
  price: number,
  currency: string,
  goOn: Handler,
) {
  const key = `${GlobalData.data.Only64ID}.${kind}`;
  if (price <= Number(LHelp.getLocalstorage(key) ?? -1)) return void goOn.run();
  const fun = handler(null, (isTicked: boolean) => {
    if (isTicked) LHelp.setLocalstorage(key, price);
    goOn.run();
  });
  LayTipCost.getMe().open({
    desc: cStr(question, '#5c3b38', 26),
    confirm: LT(CONFIRM),
    tipDesc: upTo(price, currency),
    fun,
  });
}
