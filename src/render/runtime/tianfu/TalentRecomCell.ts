/** A recommended path through the talent tree, which the player can adopt with one tap. */

import { Box, type PointerInput } from '#engine';
import { QueryType } from '#enmu/cmn/QueryType';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { EntitySkill } from '#logic/entity/EntitySkill';
import { talentOf } from '#logic/entity/talents';
import type { Row } from '#logic/tables/CmnTable';
import { IntPair } from '#logic/tables/IntPair';
import { StrUtils } from '#utils/StrUtils';
import { LayTalentRecommend } from '../../card/LayTalentRecommend';

export class TalentRecomCell extends Box {
  /**
   * Ids of the plan shown last, kept so that `tapped` sends exactly the talents whose skills are
   * listed.
   */
  private talents: number[] = [];

  created() {
    this.on('click', this, this.tapped);
  }

  protected override showData(plan: Row<'tianfutuijian_cp'> | null) {
    if (!plan) return;
    this.talents = StrUtils.GetNumArr(plan.plan, '_');
    // A talent's `skill` can hold several number pairs, so the result is flattened into one list.
    // An id without a talent row counts as an empty text instead of failing.
    const skills = this.talents
      .flatMap((id) => IntPair.parseToArray(talentOf(id)?.skill ?? ''))
      .map(({ first, second }) => new EntitySkill(first, second).readTbl());
    this.fillChildren({
      desc: StrUtils.FmtHtm(plan.desc, '#5c3b38', 24),
      listSkill: skills,
    });
  }

  private tapped({ target }: PointerInput) {
    // The listener is on the whole cell, so taps on the description or the skills arrive here too
    // and have to be ignored.
    if (target.name !== 'act') return;
    // The plan goes to the hero currently held by `LayTalentRecommend`, which must be set by then.
    GlobalRef.send2svr('2.7', {
      thequerytype: QueryType.QT_UpdateTalent,
      parm1: LayTalentRecommend.getMe()._Card!.OId,
      repparm1: this.talents,
    });
  }
}
