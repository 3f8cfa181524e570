/** Says what comes back of the cubes that are to be taken apart. */

import { QueryType } from '#enmu/cmn/QueryType';
import type { Pair } from '#utils/pairs';
import { CubeRefund } from './CubeRefund';

export class LayCubeResolveTip extends CubeRefund {
  private cubes: readonly number[] = [];

  constructor() {
    super('prefab/mofangfenjie1');
  }

  OpenLay(refund: Pair[], cubes: readonly number[]) {
    this.cubes = cubes;
    this.ask(refund);
  }
  protected goOn() {
    const thequerytype = QueryType.QT_Cube_Resolve;
    this.send2svr('2.7', { thequerytype, repparm1: [...this.cubes] });
  }
}
