/** Uses several items of a stack: `LayBatchUseItm.getMe().BatchUse(item)`. */

import { GlobalData } from '#logic/data/GlobalData';
import type { EntityItem } from '#logic/entity/EntityItem';
import { LT, StrUtils } from '#utils/StrUtils';
import { TipMsg } from '../tips/TipMsg';
import { BatchUse } from './BatchUse';
import { redPacketLimit } from './redPacketLimit';

const RED_PACKET = 36;
const LEVEL_TOO_LOW = 200419;

export class LayBatchUseItm extends BatchUse {
  BatchUse(item: EntityItem) {
    // The maximum must be set before opening, since `firstCount` returns it for ordinary items.
    this.m_Max = item.dwCount;
    this.open(item);
  }

  override Draw() {
    super.Draw();
    const { baseInfo, i64Id } = this.m_Data!;
    this.uiView!.boxNum.visible = !!i64Id && !StrUtils.isEmpty(baseInfo!.useStr);
  }

  /** All items, or as many red packets as today's payments allow. */
  protected firstCount(): number {
    const { type, needPayCount } = this.m_Data!.baseInfo!;
    if (type !== RED_PACKET) return this.m_Max;
    // With a limit of 10 and 3 payments per packet, floor(10 / 3) gives 3. With a limit of 2 it
    // would give 0, which is raised to 1. A missing or zero `needPayCount` counts as 1 and so
    // avoids a division by zero.
    return Math.max(1, Math.floor(redPacketLimit() / (needPayCount || 1)));
  }

  protected use(count: number) {
    const { baseInfo, i64Id } = this.m_Data!;
    const { reqLev } = baseInfo!;
    // Below the required level the player gets a message and no request is sent.
    if (GlobalData.MyLev() < reqLev) TipMsg.message(LT(LEVEL_TOO_LOW, [reqLev]));
    else this.send2svr('3.26', { nItemID: i64Id, nItemNum: count });
  }
}
