/** Offers points for ingots, or tells the player that they have too few. */

import { handler } from '#engine';
import { ResTypeEm } from '#enmu/item/ResTypeEm';
import { passes } from '#logic/entity/passes';
import { CmnTable } from '#logic/tables/CmnTable';
import { LHelp } from '#utils/LHelp';
import { cStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';
import { TipBox } from '../msgBox/TipBox';
import { TipMsg } from '../tips/TipMsg';

const [ASK, INGOTS, BUY, TOO_POOR] = [100853, 100307, 100292, 100967];
const COMPLETE = 5;
const [DARK, BROWN, GREEN] = ['#151515', '#aa6c47', '#2d8858'];
const SIZE = 24;

/**
 * `price` is in ingots for the whole offer, and `count` is the number of points it brings.
 */
interface Offer {
  pass: number;
  price: number;
  count: number;
  /** Item id of the points. */
  item: number;
  buy(): void;
}

/**
 * Nothing is bought here directly: `buy` is only handed to the confirmation box. A completed pass
 * is refused before the ingots are compared, so its message wins when both apply.
 */
export function askForPoints({ pass, price, count, item, buy }: Offer) {
  if (passes.isComplete(pass)) return TipMsg.StrErr('13.61', COMPLETE);
  if (ResTypeEm.GetOwnResNum(ResTypeEm.RTE_YB) < price) {
    TipMsg.messageLocal(TOO_POOR, [LHelp.TipNeedItem(ResTypeEm.RTE_YB, true)]);
    return;
  }
  // The pieces are joined without separators, so spacing must come from the texts themselves. An
  // item without a table row leaves the name empty.
  const words = [
    cStr(LT(ASK), DARK, SIZE),
    cStr(`${price}${LT(INGOTS)}`, BROWN, SIZE),
    cStr(LT(BUY), DARK, SIZE),
    cStr(count, GREEN, SIZE),
    cStr(CmnTable.GetItemLB(item)?.name ?? '', DARK, SIZE),
  ];
  TipBox.STip(words.join(''), handler(null, buy));
}
