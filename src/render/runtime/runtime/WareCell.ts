/**
 * An article in a shop:
 * `list.array = [{ item, limit: '今日 1/2', price: { id: 2, count: 198 }, state: 'open' }]`. The
 * whole cell can be tapped, so shops listen to their list.
 */

import { owned } from '#logic/data/owned';
import type { EntityItem } from '#logic/entity/EntityItem';
import { StrUtils } from '#utils/StrUtils';
import { RTIconGridWithName1, type ShownItem } from './RTIconGridWithName1';

export interface Ware {
  item: EntityItem | ShownItem;
  /** Remaining number, or the requirement of a locked article. */
  limit?: string;
  /**
   * Currency or item, and amount. If the player has too little, the button stays enabled and leads
   * to where to get more.
   */
  price: { id: number; count: number };
  state: 'open' | 'sold' | 'locked' | 'vip';
  /** Picture that replaces the "sold" seal. */
  seal?: string;
  /** Text on the red flag, such as 9折. */
  flag?: string;
}

const SOLD = 'ui/baseImg/sold.png';
const COLOURS = { enough: '#5c3410', short: '#b3121f' };
const LIMITS = { open: '#7a5140', sold: '#b01c28', locked: '#b01c28', vip: '#8f4404' };

export class WareCell extends RTIconGridWithName1 {
  override isFree = false;

  protected override showData(ware: Ware | null) {
    super.showData(ware);
    if (!ware) return;
    const { limit = '', price, state, seal = SOLD, flag = '' } = ware;
    const isOff = state === 'sold' || state === 'locked';
    this.fillChildren({
      ground: `ui/baseImg/row${isOff ? '_pale' : ''}.png`,
      ctn: { gray: isOff },
      limit: { text: limit, color: LIMITS[state] },
      button: { gray: isOff },
      cost: {
        dataSource: {
          coin: { coinType: price.id },
          num: {
            text: StrUtils.ShowCoinStr(price.count),
            color: !isOff && owned(price.id) < price.count ? COLOURS.short : COLOURS.enough,
          },
        },
      },
      flag: { visible: !!flag },
      off: flag,
      seal: { visible: state === 'sold', skin: seal },
      lock: { visible: state === 'locked' },
    });
  }
}
