/** Icon of a currency or item: `image.coinType = ResTypeEm.RTE_JINBI`. A tap opens its tip. */

import { classOf } from '#classes';
import { LazyImage } from '#customUI/LazyImage';
import type { Node, PointerInput, Rect } from '#engine';
import { ResTypeEm } from '#enmu/item/ResTypeEm';
import { resPath } from '#logic/loader/resTypes';

/**
 * Minimum height of the tap area, in px. Most of it is above the icon, as there often is a pay
 * button below a price.
 */
const MIN_TAP_HEIGHT = 72;
const BELOW = 8;

export function tapAreaAround({ width, height }: Node): Rect {
  const more = Math.max(0, MIN_TAP_HEIGHT - height);
  const below = Math.min(more, BELOW);
  return { x: -BELOW, y: below - more, width: width + 2 * BELOW, height: height + more };
}

export class CoinIcon extends LazyImage {
  private item = 0;

  created() {
    this.on('click', this, this.onClick);
    this.hitArea = tapAreaAround(this);
  }

  /** A currency, numbered as in "ziyuanmeiju_cp", or an item. */
  set coinType(type: number) {
    this.itemID = ResTypeEm.GetResItemID(type);
  }

  set itemID(id: number) {
    this.item = id;
    this.skin = smallIconOf(id);
  }

  onClick(input: PointerInput) {
    // If the icon is on a button, the tap belongs to that.
    if (input.target === this) this.explain(input);
  }
  explain(input: PointerInput) {
    if (!this.item) return;
    input.stop();
    classOf('TipItm').getMe().openId(this.item);
  }
}

/** Returns an item's small icon, or the large one if it has none. */
export function smallIconOf(item: number): string {
  const file = ResTypeEm.GetItemSmallIconStr(item) || ResTypeEm.GetItemNormalIcon(item);
  return file && resPath('icon', file);
}
