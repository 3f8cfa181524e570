/** Resets a cube and refunds everything that was invested in it. */

import { QueryType } from '#enmu/cmn/QueryType';
import { makeItem } from '#logic/entity/ItemTool';
import type { Pair } from '#utils/pairs';
import { type Refund, RefundWindow } from '../../windows/RefundWindow';
import { LayCubeTips } from './LayCubeTips';

export class LayCubeReset extends RefundWindow<{ refund: readonly Pair[]; cube: number }> {
  /**
   * The refund is worked out by the caller, and `LayCubeTips` opens this window only if there is
   * something to give back.
   */
  OpenLay(refund: Pair[], cube: number) {
    LayCubeTips.getMe().TurnOff();
    this.open({ refund, cube });
  }

  protected shown(): Refund {
    return {
      title: '重置魔方',
      text: '回到1阶，返还以下材料',
      items: this.m_Data!.refund.map(([id, count]) => makeItem(id, count)),
      sure: '重置',
    };
  }
  protected goOn() {
    // Only the id of the cube is sent. The refund in `m_Data` serves for display and is not part
    // of the request.
    this.send2svr('2.7', { thequerytype: QueryType.QT_Cube_Reburn, parm1: this.m_Data!.cube });
  }
}
