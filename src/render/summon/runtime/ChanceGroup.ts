/** A collapsible section of the season's rates. */

import { Box, type Image, type List } from '#engine';
import type { ChanceOf } from '../odds';

const FOLDED = 48;
const TOP = 60;
const COLUMNS = 4;
const ROW = 156;

/**
 * The group's own height follows its state, so that a folded one takes up only its header.
 */
export class ChanceGroup extends Box {
  private all: readonly ChanceOf[] = [];
  private isOpen = true;

  protected override showData(all: readonly ChanceOf[]) {
    // New data opens the group again, even if it was folded before.
    this.all = all;
    this.fold(false);
  }

  toggle() {
    // `isOpen` is the state before the tap, so passing it on as `isFolded` reverses it.
    this.fold(this.isOpen);
  }

  private fold(isFolded: boolean) {
    this.isOpen = !isFolded;
    const list = this.getChildByName<List>('listcard')!;
    const arrow = this.getChildByName('btnopen')!.getChildByName<Image>('arrow')!;
    arrow.rotation = isFolded ? 0 : 90;
    list.array = isFolded ? [] : [...this.all];
    // Nine entries need three rows: the list is 3 * 156 = 468 high and the open group 60 + 468 =
    // 528.
    list.height = ROW * Math.ceil(list.array.length / COLUMNS);
    this.height = isFolded ? FOLDED : TOP + list.height;
  }
}
