/**
 * Icon of a currency or item with a number; data: `{ coin: ResTypeEm.RTE_JINBI, num: 100 }`, or
 * `item`.
 */

import { Box } from '#engine';

interface Amount {
  coin?: number;
  item?: number;
  num: number | string;
}

export class ResNumIcon extends Box {
  protected override showData(amount: Amount | null) {
    if (!amount) return;
    const { coin, item, num } = amount;
    this.fillChildren({ icon: coin ? { coinType: coin } : { itemID: item }, num });
  }
}
