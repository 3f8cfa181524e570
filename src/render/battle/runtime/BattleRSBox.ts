/** A lord's skill, with the number of rounds until it is cast. */

import { Box } from '#engine';
import { resPath } from '#logic/loader/resTypes';

export class BattleRSBox extends Box {
  protected override showData(skill: { icon: string; wait: number } | null) {
    if (!skill) return;
    const { icon, wait } = skill;
    this.fillChildren({ imgIcon: resPath('icon', icon), labNo: wait ? `${wait}` : '' });
    this.getChildByName('imgIcon')!.gray = wait > 0;
  }
}
