/** Daily gifts of the VIP levels. Opened by other windows: `Open(vipdaily)`. */

import { handler } from '#engine';
import type { Results, Takes } from '#frame/Notice';
import { GlobalData } from '#logic/data/GlobalData';
import { thingsOf } from '#logic/entity/ItemTool';
import { vipName } from '#logic/entity/vip';
import { CmnTable } from '#logic/tables/CmnTable';
import type { stCretCharBase } from '#netData';
import { LT } from '#utils/StrUtils';
import type { Gift } from '../runtime/runtime/GiftRow';
import { GiftWindow } from '../windows/GiftWindow';

/**
 * Lists a gift for each row of `vipbase_cp` that has a `dailyRwd`, and marks that of the player's
 * current level as ready or done and the others as locked. `Open` stores `taken` as the window's
 * data, from which `shown` derives the state. A claim sends 13.34, and the result `DONE` opens the
 * window again with 1; 28.29 sets it back to 0.
 */
const DONE = 1;
const TAKE = 100255;

export class LayTequanFuli extends GiftWindow<{ taken: number }> {
  protected override takes(): Takes {
    return {
      '28.29': () => this.Open(0, true),
      UIE_MainPlayerAttChange: this.tookElsewhere,
      UIE_VipLevChange: this.redraw,
    };
  }
  protected override results(): Results {
    // `isOpen` is checked because `Open(1)` without `refresh` would bring back a window that was
    // closed before the answer came.
    return { '13.34': ({ dwRet }) => dwRet === DONE && this.isOpen && this.Open(1) };
  }
  private tookElsewhere({ vipdaily }: stCretCharBase) {
    if (this.isOpen) this.Open(vipdaily);
  }

  /**
   * `taken` is 0 until today's gift is claimed. `refresh` updates the window only if it is already
   * open.
   */
  Open(taken: number, refresh = false) {
    if (!refresh || this.isOpen) this.open({ taken });
  }

  protected shown() {
    const { taken } = this.m_Data!;
    const own = GlobalData.VipLev;
    const levels = CmnTable.GetLBList('vipbase_cp').filter(({ dailyRwd }) => dailyRwd);
    // At level 3 with `taken` 0, row 3 is 'ready', while rows 2 and 4 are both 'locked' and differ
    // only in their label.
    const gifts = levels.map(({ level, dailyRwd }): Gift => {
      const ownState = taken ? 'done' : 'ready';
      return {
        title: vipName(level),
        items: thingsOf(dailyRwd),
        state: level === own ? ownState : 'locked',
        label: level === own ? LT(TAKE) : level < own ? '已超过' : '未达到',
        act: handler(this, this.take),
      };
    });
    return { title: '每日福利', note: '每天领一份，按现在的贵宾等级', gifts };
  }
  private take() {
    this.send2svr('13.34', {});
  }
}
