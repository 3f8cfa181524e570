/** Confirmation of a price that the player can switch off on this device, up to that price. */

import { type Handler, handler } from '#engine';
import { GlobalData } from '#logic/data/GlobalData';
import { LHelp } from '#utils/LHelp';
import { cStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';
import { CONFIRM, LayTipCost } from './LayTipCost';

/** `kind` identifies the stored answer. */
export function askOnce(kind: string, question: string, price: number, goOn: Handler) {
  const key = `${GlobalData.data.Only64ID}.${kind}`;
  if (price <= Number(LHelp.getLocalstorage(key) ?? -1)) return void goOn.run();
  const fun = handler(null, (isTicked: boolean) => {
    if (isTicked) LHelp.setLocalstorage(key, price);
    goOn.run();
  });
  LayTipCost.getMe().open({
    desc: cStr(question, '#5c3b38', 26),
    confirm: LT(CONFIRM),
    tipDesc: '以后不再提示',
    fun,
  });
}
