/** What the player has of everything that is counted: money, experience, points. */

import { RecordBase } from './RecordBase';
import { ValueChangeType } from './ValueChangeType';

const { VCT_NOWGOLD, VCT_YB, VCT_NOWEXP, VCT_MAXEXP, VCT_LEVEL, VCT_TAKEAWAY } = ValueChangeType;

export class RecordWealth extends RecordBase<Record<number, number>> {
  constructor() {
    // A full bar has a length before the server tells it.
    super({ [VCT_MAXEXP]: 1 });
  }

  /** The amount of a `ValueChangeType`; 0 when the server never sent it. */
  GetValue(id: number): number {
    return this.v(id) ?? 0;
  }

  get NowExp() {
    return this.GetValue(VCT_NOWEXP);
  }
  get MaxExp() {
    return this.GetValue(VCT_MAXEXP);
  }
  get Gold() {
    return this.GetValue(VCT_NOWGOLD);
  }
  get YB() {
    return this.GetValue(VCT_YB);
  }
  get Lev() {
    return this.GetValue(VCT_LEVEL);
  }
  get OrderEnergy() {
    return this.GetValue(VCT_TAKEAWAY);
  }
}
