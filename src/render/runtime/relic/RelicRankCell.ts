/** A top donor, or a free place with its requirement. */

import { type Ranked, RankRow } from '../runtime/RankRow';

export type RankedDonor = Ranked & { isVacant?: boolean };

export class RelicRankCell extends RankRow {
  protected override showData(donor: RankedDonor | null) {
    super.showData(donor);
    if (donor) this.fillChildren({ head: { visible: !donor.isVacant } });
    this.alpha = donor?.isVacant ? 0.7 : 1;
  }
}
