/** Shows the refund before cubes are dismantled. */

import { QueryType } from '#enmu/cmn/QueryType';
import { makeItem } from '#logic/entity/ItemTool';
import type { Pair } from '#utils/pairs';
import { type Refund, RefundWindow } from '../../windows/RefundWindow';

/**
 * Both parts describe the same selection: `refund` is what the window shows, `cubes` the ids that
 * are sent.
 */
interface Chosen {
  refund: readonly Pair[];
  cubes: readonly number[];
}

export class LayCubeResolveTip extends RefundWindow<Chosen> {
  OpenLay(refund: Pair[], cubes: readonly number[]) {
    this.open({ refund, cubes });
  }

  protected shown(): Refund {
    return {
      title: '分解获得',
      text: '分解后魔方会消失，返还以下材料',
      items: this.m_Data!.refund.map(([id, count]) => makeItem(id, count)),
      sure: '分解',
    };
  }
  protected goOn() {
    const thequerytype = QueryType.QT_Cube_Resolve;
    // Only the ids go out, not the refund. They are spread into a new array because `cubes` is
    // read-only here.
    this.send2svr('2.7', { thequerytype, repparm1: [...this.m_Data!.cubes] });
  }
}
