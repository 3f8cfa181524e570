/** All items in a list, and one of each type with every marker. */

import { EntityItem } from '#logic/entity/EntityItem';
import { ItemUtils } from '#logic/entity/ItemUtils';
import { CmnTable } from '#logic/tables/CmnTable';
import type { IconRecord } from '#render/icon/record';
import { view } from '#views';

/** Items with markers: id, count and further fields. */
const marked: [id: number, count: number, more?: Partial<IconRecord>][] = [
  [701001, 123456],
  [400011, 3],
  [300501, 1, { swlev: 12, gems: [{ gemitemid: 350005, gemonlyid: 1, lev: 5, ExpandLev: 0 }] }],
  [350004, 8, { ExpandLev: 3 }],
  [411016, 1],
  [411005, 2],
  [421016, 35],
  [421011, 1280],
  [440002, 6],
  [450001, 12],
  [390001, 1, { endtime: 1 }],
];

export class Items extends view('demo/items') {
  override created() {
    super.created();
    const items = CmnTable.GetLBList('wuping_cp_utf8').sort((a, b) => a.order - b.order);
    // The counts repeat every four positions: the fifth item of the sorted order gets 1 again, so
    // short and long numbers mix throughout the list.
    this.listItem.array = items.map(({ id }, at) => itemOf(id, [1, 25, 300, 12800][at % 4]));
    // Called once per list, so every list gets the results of its own itemOf calls. The extra
    // fields are written over those from itemOf; an entry without a third element leaves more
    // undefined, which Object.assign skips.
    const makeItems = () =>
      marked.map(([id, count, more]) => Object.assign(itemOf(id, count), more));
    this.listLarge.array = makeItems();
    this.listMiddle.array = makeItems();
    this.listSmall.array = makeItems();
    // These entries are strings, unlike the item objects in the lists above.
    this.listCost.array = ['207012_5', '701002_300', '206200_1', '430008_12'];
  }
}

function itemOf(id: number, count = 1) {
  return ItemUtils.GetItemData(new EntityItem(id, count));
}
