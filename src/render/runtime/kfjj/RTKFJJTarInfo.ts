/** A place on the ladder with the player to challenge, or 虚位以待 if it is free. */

import { Box, type Handler } from '#engine';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import type { pbSimpleRankInfo } from '#netData';
import { playerName } from '#utils/playerName';
import { LT, StrUtils } from '#utils/StrUtils';

const NOBODY = 100318;

export interface OnStair {
  who: pbSimpleRankInfo;
  /** The nearest opponent ahead. */
  isNext: boolean;
  choose: Handler;
}

export class RTKFJJTarInfo extends Box {
  created() {
    // Reads the current data on each tap, so a free place also runs its handler as long as the
    // cell has data.
    this.on('click', this, () => (this.dataSource as OnStair | null)?.choose.run());
  }

  protected override showData(rival: OnStair | null) {
    const person = rival?.who;
    // The head is hidden for a free place, because its icon is set only for a person and the
    // previous one would remain.
    this.getChildByName('head')!.visible = !!person;
    // Ranks count from 0, so rank 0 is shown as 第1名. A free place is fainter and has neither might
    // nor rank.
    this.fillChildren({
      ground: {
        alpha: person ? 1 : 0.6,
        skin: `ui/baseImg/${rival?.isNext ? 'banner' : 'dark'}.png`,
      },
      name: person ? playerName(person.name) : LT(NOBODY),
      might: person ? StrUtils.ToPower(person.fightscore) : '',
      rank: person ? `第${person.rank + 1}名` : '',
    });
    if (person) FeatureUtils.setHeadIcon(this.getChildByName('head'), person.headid);
  }
}
