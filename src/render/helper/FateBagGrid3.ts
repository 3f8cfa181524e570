/** A fate in a list. A tap opens its details. */

import { Box } from '#engine';
import { cellOf, type FateEntry, FatePos, levelText } from '../fate/entry';
import { TipMingGe } from '../fate/TipMingGe';

const NOTHING = 'ui/baseImg/well.png';
const NAME = '#c5c5c5';

export class FateBagGrid3 extends Box {
  /**
   * Null for an empty place, which then ignores taps.
   */
  private entry: FateEntry | null = null;

  created() {
    this.on('click', this, this.openTip);
  }

  protected override showData(entry: FateEntry | null) {
    this.entry = entry;
    // Icon and name are emptied explicitly, or those of an earlier fate would remain.
    if (!entry) return this.fillChildren({ frame: NOTHING, icon: '', name: '' });
    const { item, tpl, isItem } = entry;
    // Items and fates that only give experience are shown by name alone; others have their level
    // in front.
    const text = isItem || tpl?.isExpProp ? item.name : levelText(entry) + item.name;
    this.fillChildren({ ...cellOf(entry), name: { text, color: NAME } });
  }

  private openTip() {
    if (this.entry) TipMingGe.getMe().open({ data: this.entry, pos: FatePos.SHOWN });
  }
}
