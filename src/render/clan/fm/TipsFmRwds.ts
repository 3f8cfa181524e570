/** Rewards of a sealing by number of helpers, with the current number highlighted. */

import { LoginDefine } from '#enmu/startor/LoginDefine';
import { CIRCLE, sealingReward } from '#logic/entity/guildSealing';
import { thingsOf } from '#logic/entity/ItemTool';
import type { pbGuildFengMoGroup } from '#netData';
import { LT } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { TipsCmn } from '../../tips/TipsCmn';

const [PEOPLE, AS_LEADER, AS_HELPER] = [250821, 250822, 250823];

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
    const cells = this.m_Data?.ins?.cellinfos ?? [];
    const isLeader = !cells.length || cells[0]!.onlyid === LoginDefine.s_LoginOnlyID;
    labRole.text = LT(isLeader ? AS_LEADER : AS_HELPER);
    listItems.array = Array.from({ length: CIRCLE }, (_, i) => {
      const isNow = cells.length === i + 1;
      return {
        ground: { visible: !isNow },
        now: { visible: isNow },
        size: LT(PEOPLE, [i + 1]),
        things: { array: thingsOf(sealingReward(isLeader, i + 1)) },
      };
    });
  }
}
