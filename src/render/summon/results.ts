/** Shows the result of any random draw, as cards or as a list. */

import { handler } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityItem } from '#logic/entity/EntityItem';
import { thingsOf } from '#logic/entity/ItemTool';
import { COUNTS, HUNDRED, kindOf, ONE, POINTS, PREMIUM, TEN } from '#logic/entity/summons';
import { isWish } from '#logic/entity/wishes';
import { LT } from '#utils/StrUtils';
import { LayGotCards } from '../item/LayGotCards';
import { LayGotEasy } from '../item/LayGotEasy';
import { LayGotItm } from '../item/LayGotItm';
import { LayGotLimitCards } from '../item/LayGotLimitCards';
import { type Drawn, read } from './drawn';
import { draw } from './request';
import { SumAniPanel } from './SumAniPanel';

/** Bonus item of every premium summon. */
const CHARM = 701013;
/** Types whose list offers to repeat the draw. */
const AGAIN = [10, 11];
/**
 * Points from which a draw for points with `sacrifices` set gets the card animation instead of the
 * list.
 */
const MANY_POINTS = 1000;
const ONCE_MORE = 100264;
const TEN_MORE = 100263;

interface Circumstances {
  isForPoints: boolean;
  sacrifices: boolean;
  points: number;
}

/**
 * The order of the cases decides. Treasure comes first, then kinds without an animation or without
 * a table row, then a hundred premium summons, then draws for points. Only what is left can go to
 * an open event, and after that to the list or the animation.
 */
export function showResult(result: Drawn, { isForPoints, sacrifices, points }: Circumstances) {
  const { type, shown } = read(result);
  const kind = kindOf(type);
  // The wish altar shows its own results.
  if (isWish(type)) return;
  if (kind?.isTreasure) LayGotEasy.getMe().OpenLay(goodsOf(result));
  else if (!kind?.playAni) showList(result, goodsOf(result));
  else if (type === PREMIUM && shown === HUNDRED) showList(result, heroesOf(result));
  else if (isForPoints) {
    if (sacrifices && points >= MANY_POINTS) SumAniPanel.getMe().open(result);
    else showList(result, heroesOf(result));
  } else if (!showInEvent(result, sacrifices)) {
    if (sacrifices) showList(result, heroesOf(result));
    else SumAniPanel.getMe().open(result);
  }
}

/** Open events show their own results. */
function showInEvent(result: Drawn, sacrifices: boolean): boolean {
  // With `sacrifices` set this event is passed over, but the check for `s_SummonLimit` still
  // applies. If both are open, this one wins.
  if (!sacrifices && GlobalRef.s_HD_DianJiang.isOpen) {
    LayGotCards.getMe().OpenLay(goodsOf(result));
  } else if (GlobalRef.s_SummonLimit.isOpen) LayGotLimitCards.getMe().OpenLay(goodsOf(result));
  else return false;
  // Tells `showResult` that the result has been shown, so that it opens nothing else.
  return true;
}

const goodsOf = (result: Drawn): EntityItem[] =>
  thingsOf(read(result).goods.map(({ id, count }) => [id, count]));
/**
 * Leaves out the charm, so the list holds only what was drawn. Callers that use `goodsOf` still
 * show it.
 */
const heroesOf = (result: Drawn) => goodsOf(result).filter(({ dwBaseID }) => dwBaseID !== CHARM);

/** Shows a list with a button to repeat the draw. */
function showList(result: Drawn, items: EntityItem[]) {
  const { type, count } = read(result);
  const popup = LayGotItm.getMe();
  const isOne = count === COUNTS[ONE];
  const againLabel = LT(isOne ? ONCE_MORE : TEN_MORE);
  const hall = GlobalRef.s_SummonMgr;
  // Without a loaded hall page this counts as not selected.
  const isCrazy = !!hall.View?.checkCrazy.selected;
  // `counttype` is the request's code and not the number: a count of 1 becomes `ONE`, any other
  // count `TEN`.
  const again = { choukatype: type, counttype: isOne ? ONE : TEN };
  // An empty result opens no popup at all.
  if (!items.length) return;
  // Premium repeats go through the hall's own methods. A hundred summons, or the selected
  // `checkCrazy`, get the plain list without a repeat button.
  if (type === PREMIUM && !isCrazy && count <= COUNTS[TEN]) {
    // Taken off the hall without its `this`, which `handler(hall, method)` supplies again below.
    const method = isOne ? hall.summonOne : hall.summonTen;
    // A single summon may have been free.
    const drawnWith = isOne ? undefined : hall.View?.btn10;
    popup.OpenLay(items, { again: handler(hall, method), againLabel, drawnWith });
  } else if (AGAIN.includes(type) || (type === POINTS && isOne)) {
    // `draw` refuses while another request is pending, so a quick second tap does not pay twice.
    // For points, only a single draw can be repeated.
    popup.OpenLay(items, { again: handler(null, draw, [again]), againLabel });
  } else popup.OpenLay(items);
}
