/** Requirements for wearing treasures. */

import { GetLB } from '#logic/tables/CmnTable';
import { MgrCmn } from '../../MgrCmn';

/** Row of the slot in `opengrids_cp`. */
const PLACE = 25;

export class ManagerJewel extends MgrCmn {
  private get place() {
    return GetLB('opengrids_cp').getDetail(PLACE);
  }
  /** Required stars. */
  get cardStar(): number {
    return this.place?.star || 0;
  }
  get worldLev(): number {
    return this.place?.lev || 0;
  }
}
