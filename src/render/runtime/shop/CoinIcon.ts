/** Shows what something costs: `image.coinType = ResTypeEm.RTE_JINBI`. A tap opens the tip of it. */

import { classOf } from '#classes';
import { LazyImage } from '#customUI/LazyImage';
import type { Node, PointerInput, Rect } from '#engine';
import { ResTypeEm } from '#enmu/item/ResTypeEm';
import { resPath } from '#logic/loader/resTypes';

/** As high as a finger needs it; most of that lies above, as below a price there often is the button that pays it. */
const FINGER = 72;
const BELOW = 8;

export function reachAround({ width, height }: Node): Rect {
  const more = Math.max(0, FINGER - height);
  const below = Math.min(more, BELOW);
  return { x: -BELOW, y: below - more, width: width + 2 * BELOW, height: height + more };
}

export class CoinIcon extends LazyImage {
  private item = 0;

  created() {
    this.on('click', this, this.onClick);
    this.hitArea = reachAround(this);
  }

  /** A resource, as "ziyuanmeiju_cp" numbers them, or an item. */
  set coinType(type: number) {
    this.itemID = ResTypeEm.GetResItemID(type);
  }

  set itemID(id: number) {
    this.item = id;
    this.skin = smallIconOf(id);
  }

  onClick(input: PointerInput) {
    // On a button it belongs to the button.
    if (input.target === this) this.explain(input);
  }
  explain(input: PointerInput) {
    if (!this.item) return;
    input.stop();
    classOf('TipItm').getMe().openId(this.item);
  }
}

/** An item's picture for small places; those that have none of their own show the large one. */
export function smallIconOf(item: number): string {
  const file = ResTypeEm.GetItemSmallIconStr(item) || ResTypeEm.GetItemNormalIcon(item);
  return file && resPath('icon', file);
}
