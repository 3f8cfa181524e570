/** From when on heroes can wear treasures. */

import { GetLB } from '#logic/tables/CmnTable';
import { MgrCmn } from '../../MgrCmn';

/** The row of their place. */
const PLACE = 25;

export class ManagerJewel extends MgrCmn {
  private get place() {
    return GetLB('opengrids_cp').getDetail(PLACE);
  }
  /** Stars that the hero needs. */
  get cardStar(): number {
    return this.place?.star || 0;
  }
  get worldLev(): number {
    return this.place?.lev || 0;
  }
}
