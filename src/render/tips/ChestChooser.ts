/** What the two ways to choose out of chests have in common. */

import { classOf } from '#classes';
import type { View } from '#engine';
import type { EntityItem } from '#logic/entity/EntityItem';
import type { stBaseItemInfo } from '#netData';
import { Chooser } from './Chooser';
import { TipMsg } from './TipMsg';

const NOTHING_CHOSEN = 100189;

interface ItemPicker {
  refreshBtn(): void;
  /** The place in the chest, and how many; nothing without data. */
  readonly SelectItem: stBaseItemInfo | null;
}

export abstract class ChestChooser<V extends View> extends Chooser<V, ItemPicker, EntityItem> {
  OriMax(): number {
    return this.m_Max;
  }

  override Closed() {
    this.reset(this.m_Max);
  }

  private get picked(): stBaseItemInfo[] {
    return this.pickers.flatMap(({ SelectItem }) => (SelectItem?.itemcount ? SelectItem : []));
  }
  /** Places in the chest. */
  protected pickedIds(): number[] {
    return this.picked.map(({ itemid }) => itemid);
  }

  protected confirm() {
    const items = this.picked;
    if (!items.length) return TipMsg.messageLocal(NOTHING_CHOSEN);
    this.send2svr('3.39', { dwBaseID: this.m_Data!.dwBaseId, items });
    classOf('SelectTips').getMe().TurnOff();
    this.TurnOff();
  }
}
