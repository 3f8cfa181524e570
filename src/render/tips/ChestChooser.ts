/** Base of the two popups for choosing items from chests. */

import { classOf } from '#classes';
import type { View } from '#engine';
import type { EntityItem } from '#logic/entity/EntityItem';
import type { stBaseItemInfo } from '#netData';
import { Chooser } from './Chooser';
import { TipMsg } from './TipMsg';

const NOTHING_CHOSEN = 100189;

interface ItemPicker {
  refreshBtn(): void;
  /** Index within the chest and count; null if nothing is picked. */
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
  /** Indices within the chest. */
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
