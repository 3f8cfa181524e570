/**
 * An item as a price, with the number that the player has; data: `{ type: item, value: count }`.
 */

import { Box, type PointerInput } from '#engine';
import { GlobalData } from '#logic/data/GlobalData';
import type { CoinIcon } from '../shop/CoinIcon';

const SIDE = 50;

export class ItemCost extends Box {
  created() {
    this.on('click', this, this.explain);
  }
  private explain(input: PointerInput) {
    this.getChildByName<CoinIcon>('imgIcon')!.explain(input);
  }

  /** Colours of the text if the player has enough, and if not. */
  protected get colours() {
    return { enough: '#151515', short: '#cb192b' };
  }

  protected override showData(cost: { type: number; value: number } | null) {
    if (!cost) return;
    const have = GlobalData.data.GetBag.GetItemCnt(cost.type);
    const { enough, short } = this.colours;
    this.fillChildren({
      imgIcon: { itemID: cost.type, width: SIDE, height: SIDE },
      labCnt: { text: `${have}/${cost.value}`, color: have >= cost.value ? enough : short },
    });
  }
}
