/** `ItemCost` in paler colours. */

import { ItemCost } from './ItemCost';

export class ItemCost1 extends ItemCost {
  protected override get colours() {
    return { enough: '#494949', short: '#f83839' };
  }
}
