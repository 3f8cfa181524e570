/** Rewards of a sealing by number of helpers, with the current number highlighted. */

import { LoginDefine } from '#enmu/startor/LoginDefine';
import { CIRCLE, sealingReward } from '#logic/entity/guildSealing';
import { thingsOf } from '#logic/entity/ItemTool';
import type { pbGuildFengMoGroup } from '#netData';
import { type Views, view } from '#views';
import { TipsCmn } from '../../tips/TipsCmn';

/** Without `ins`, shows the player's own sealing. */
export class TipsFmRwds extends TipsCmn<
  Views['guildfengmo4'],
  { ins?: pbGuildFengMoGroup | undefined }
> {
  constructor() {
    super(view('guildfengmo4'), false);
  }

  override Draw() {
    const { labRole, listItems } = this.uiView!;
    // Without `ins` there are no cells, so the leader's rewards are shown and no row is
    // highlighted.
    const cells = this.m_Data?.ins?.cellinfos ?? [];
    const isLeader = !cells.length || cells[0]!.onlyid === LoginDefine.s_LoginOnlyID;
    labRole.text = isLeader ? '自己封魔' : '帮人封魔';
    // Row `i` stands for `i + 1` people, the leader included: with three cells in the sealing, the
    // third row is highlighted, and `sealingReward` is asked for 3.
    listItems.array = Array.from({ length: CIRCLE }, (_, i) => {
      const isNow = cells.length === i + 1;
      return {
        ground: { visible: !isNow },
        now: { visible: isNow },
        size: `${i + 1}人`,
        things: { array: thingsOf(sealingReward(isLeader, i + 1)) },
      };
    });
  }
}
