/** A top donor, or a free place with its requirement. */

import { type Ranked, RankRow } from '../runtime/RankRow';

export type RankedDonor = Ranked & { isVacant?: boolean };

export class RelicRankCell extends RankRow {
  protected override showData(one: RankedDonor | null) {
    super.showData(one);
    if (one) this.fillChildren({ head: { visible: !one.isVacant } });
    this.alpha = one?.isVacant ? 0.7 : 1;
  }
}
