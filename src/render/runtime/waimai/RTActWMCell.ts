/** An order of an event: only one hero is sent, and the right one brings an extra reward. */

import { thingsOf } from '#logic/entity/ItemTool';
import { LayTaskSendOut } from '../../orders/LayTaskSendOut';
import { RTWMCell, type ShownOrder } from './RTWMCell';

const INK = '#1d1921';

export class RTActWMCell extends RTWMCell {
  protected override getColor2(): string {
    return INK;
  }
  /** The extra reward is grey until the right hero has been sent. */
  protected override showData(entry: ShownOrder | null) {
    super.showData(entry);
    if (!entry) return;
    const { tpl, data } = entry;
    this.fillChildren({
      extra: { dataSource: thingsOf(tpl.extraRwds)[0], gray: !data.exprize },
      hasMore: { visible: data.exprize },
    });
  }
  protected override send() {
    LayTaskSendOut.getMe().open(this.m_Data!);
  }
}
