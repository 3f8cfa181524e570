/** Lets a cube begin anew, for all that was put into it. */

import { QueryType } from '#enmu/cmn/QueryType';
import type { Pair } from '#utils/pairs';
import { CubeRefund } from './CubeRefund';
import { LayCubeTips } from './LayCubeTips';

export class LayCubeReset extends CubeRefund {
  private cube = 0;

  constructor() {
    super('mofangchongzhi');
  }

  OpenLay(refund: Pair[], cube: number) {
    LayCubeTips.getMe().TurnOff();
    this.cube = cube;
    this.ask(refund);
  }
  protected goOn() {
    this.send2svr('2.7', { thequerytype: QueryType.QT_Cube_Reburn, parm1: this.cube });
  }
}
