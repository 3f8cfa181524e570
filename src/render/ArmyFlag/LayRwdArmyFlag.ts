/** Rewards for completed trees, claimed in order. */

import { handler } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { thingsOf } from '#logic/entity/ItemTool';
import { CmnTable } from '#logic/tables/CmnTable';
import type { pbPanTaoInfo } from '#netData';
import { LT } from '#utils/StrUtils';
import type { Gift } from '../runtime/runtime/GiftRow';
import { GiftWindow } from '../windows/GiftWindow';

const NOTE = 101930;

export class LayRwdArmyFlag extends GiftWindow<pbPanTaoInfo> {
  /**
   * `MgrArmyFlag.OnSync` passes true with every new state, which must refresh the list without
   * opening the window.
   */
  OpenLay(info: pbPanTaoInfo, onlyRedraw = false) {
    if (!onlyRedraw) return this.open(info);
    this.m_Data = info;
    this.redraw();
  }

  protected shown() {
    const { stepprizeindex: taken, hightreelev: done } = this.m_Data!;
    const gifts = CmnTable.GetLBList('pantaojieduan_cp').map(({ index, treeIndex, rwd }): Gift => {
      // Applies only to rewards not yet taken. With one taken and `hightreelev` 2, index 1 is
      // done, an index 2 for tree 2 is ready, and one for tree 3 is locked.
      const open = treeIndex <= done ? 'ready' : 'locked';
      return {
        title: `第${treeIndex}棵`,
        items: thingsOf(rwd),
        state: index <= taken ? 'done' : open,
        act: handler(this, this.take),
      };
    });
    return { title: '整树奖励', note: LT(NOTE), gifts };
  }
  /** Always claims the first available reward, whichever is tapped. */
  private take() {
    // Computed before sending, since the answer doesn't repeat the index. On success it becomes
    // the new `stepprizeindex`; on an error nothing changes.
    const index = this.m_Data!.stepprizeindex + 1;
    this.send2svr('7.27', { index }, ({ thecode }) => {
      if (!thecode) GlobalRef.s_Baozi.giftTaken(index);
    });
  }
}
