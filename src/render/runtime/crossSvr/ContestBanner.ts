/** Banner of a contest between servers. A locked one shows its requirements. */

import { Box, type Handler } from '#engine';
import { contestDot } from '#enmu/RedEm';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { thingsOf } from '#logic/entity/ItemTool';
import type { Row } from '#logic/tables/CmnTable';
import { RedDotBinder } from '../../base/RedDotBinder';

export interface ShownContest {
  contest: Row<'kuafubattlefield_cp'>;
  /** Called when the banner is tapped. */
  enter: Handler;
}

/** The red dot of a contest is identified by its function. */
const dotOf = ({ contest }: ShownContest) => contestDot(contest.funID);

export class ContestBanner extends Box {
  private shown: ShownContest | null = null;

  created() {
    this.on('click', this, () => this.shown?.enter.run());
  }

  protected override showData(shown: ShownContest | null) {
    const marker = this.getChildByName('imgTip')!;
    if (this.shown) RedDotBinder.releaseRD(marker, dotOf(this.shown));
    this.shown = shown;
    this.visible = !!shown;
    if (!shown) return;
    const { funID, funName, desc, bgRes, rwdList } = shown.contest;
    const isOpen = GlobalRef.s_FOpen.FunOK(funID);
    this.fillChildren({
      imgBg: { skin: `ui/contests/${bgRes}.png`, gray: !isOpen },
      labName: funName,
      labDesc: isOpen ? desc : GlobalRef.s_FOpen.OpenDesc(funID),
      listRwd: thingsOf(rwdList),
    });
    RedDotBinder.DBind(marker, dotOf(shown));
  }
}
