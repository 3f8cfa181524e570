/**
 * Floors of the purgatory tower won with only one handicap. Repeating them with both gives the rest
 * of the reward.
 */

import { handler } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { thingsOf } from '#logic/entity/ItemTool';
import { GetLB } from '#logic/tables/CmnTable';
import { LT } from '#utils/StrUtils';
import type { Gift } from '../runtime/runtime/GiftRow';
import { floorName } from '../runtime/towers/TowerFloor';
import { GiftWindow } from '../windows/GiftWindow';

const FIGHT = 100469;

export class MgrLYRepeat extends GiftWindow {
  protected shown() {
    const gifts = GlobalRef.m_TowerLianYu.RepeatArr().map((number): Gift => {
      const row = GetLB('shiliantaH_cp').getDetail(number)!;
      return {
        title: floorName(number),
        items: thingsOf(row.highRwd),
        state: 'open',
        label: LT(FIGHT),
        act: handler(null, () => GlobalRef.p_LyChooseBuff.OpenLay(row, true)),
      };
    });
    return { title: '重打楼层', gifts, nothing: '没有要重打的楼层' };
  }
}
