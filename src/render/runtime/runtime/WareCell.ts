/**
 * Something to buy: `list.array = [{ item, limit: '今日 1/2', price: { coin: 2, num: 198 }, state: 'open' }]`. The whole
 * cell can be tapped, so a shop listens to its list.
 */

import type { EntityItem } from '#logic/entity/EntityItem';
import { StrUtils } from '#utils/StrUtils';
import { RTIconGridWithName1, type ShownItem } from './RTIconGridWithName1';

export interface Ware {
  item: EntityItem | ShownItem;
  /** How many can be had, or what a locked one asks for. */
  limit?: string;
  /** In a resource, or with `item` in an item. */
  price: { coin?: number; item?: number; num: number };
  state: 'open' | 'sold' | 'locked' | 'vip';
  /** On the red flag, such as 9折. */
  flag?: string;
  /** The player has too little; the button stays gold, and leads to more. */
  isShort?: boolean;
}

const COLOURS = { enough: '#5c3410', short: '#b3121f' };
const LIMITS = { open: '#7a5140', sold: '#b01c28', locked: '#b01c28', vip: '#8f4404' };

export class WareCell extends RTIconGridWithName1 {
  protected override showData(ware: Ware | null) {
    super.showData(ware);
    if (!ware) return;
    const { limit = '', price, state, flag = '', isShort } = ware;
    const isOff = state === 'sold' || state === 'locked';
    this.fillChildren({
      ground: `ui/baseImg/row${isOff ? '_pale' : ''}.png`,
      ctn: { gray: isOff },
      limit: { text: limit, color: LIMITS[state] },
      button: { gray: isOff },
      cost: {
        dataSource: {
          coin: price.item ? { itemID: price.item } : { coinType: price.coin },
          num: {
            text: StrUtils.ShowCoinStr(price.num),
            color: isShort && !isOff ? COLOURS.short : COLOURS.enough,
          },
        },
      },
      flag: { visible: !!flag },
      off: flag,
      seal: { visible: state === 'sold' },
      lock: { visible: state === 'locked' },
    });
  }
}
