/** Everything that is counted for a player: money, experience, points. */

import { RecordBase } from './RecordBase';
import { ValueChangeType } from './ValueChangeType';

const { VCT_NOWGOLD, VCT_YB, VCT_NOWEXP, VCT_MAXEXP, VCT_LEVEL, VCT_TAKEAWAY } = ValueChangeType;

export class RecordWealth extends RecordBase<Record<number, number>> {
  constructor() {
    // Avoids a division by zero in progress bars until the server has sent the value.
    super({ [VCT_MAXEXP]: 1 });
  }

  /** Returns the amount of a `ValueChangeType`, or 0 if it was never sent. */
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
