/** The targets of the trial tower. They are taken one after the other. */

import { handler } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { thingsOf } from '#logic/entity/ItemTool';
import { CmnTable } from '#logic/tables/CmnTable';
import { LT } from '#utils/StrUtils';
import type { Gift } from '../runtime/runtime/GiftRow';
import { GiftWindow } from '../windows/GiftWindow';

const TITLE = 260003;
const TAKE = 5;

export class LayShiLianTaRewards extends GiftWindow {
  protected shown() {
    const { topfloor, index: taken } = GlobalRef.m_TowerMgr.myInfo;
    const gifts = CmnTable.GetLBList('towertarget_cp').map(
      ({ index, desc, rwd, recommandFloor }): Gift => {
        const open = topfloor >= recommandFloor ? 'ready' : 'locked';
        return {
          title: desc,
          have: topfloor,
          need: recommandFloor,
          items: thingsOf(rwd),
          state: index <= taken ? 'done' : open,
          act: handler(this, this.take),
        };
      },
    );
    return { title: LT(TITLE), gifts };
  }
  private take() {
    this.send2svr('16.24', { querytype: TAKE });
  }
}
