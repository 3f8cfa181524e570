/** A daily dungeon with its rewards, or with the requirements to unlock it. */

import { Box } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { thingsOf } from '#logic/entity/ItemTool';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import { LT } from '#utils/StrUtils';
import { RedDotBinder } from '../../base/RedDotBinder';

const OPENS_AT_LEVEL = 100446;
/**
 * Texts before and after the day number.
 */
const OPENS_ON_DAY = [100672, 100594] as const;

export class TrainingCell extends Box {
  /** Id of the red dot currently bound. */
  private redDot = 0;

  protected override showData(row: Row<'clientshowlilian_cp'> | null) {
    if (!row) return;
    const { sysID, sysName, desc, bgRes, rwdPrev } = row;
    // Decides between the two looks: rewards on a coloured picture, or the mask with the
    // requirements on a grey one.
    const isOpen = GlobalRef.s_FOpen.FunOK(sysID);
    this.fillChildren({
      imgBg: { skin: `ui/dungeons/${bgRes}.png`, gray: !isOpen },
      listRwd: { visible: isOpen, array: thingsOf(rwdPrev) },
    });
    this.getChildByName<Box>('title')!.dataSource = { labDesc1: sysName, labDesc: desc };
    const missing = this.getChildByName<Box>('imgMask')!;
    missing.visible = !isOpen;
    // Filled for an open dungeon as well, where the hidden mask keeps it out of sight.
    missing.dataSource = missingFor(sysID);
    this.bindDot(GlobalRef.m_InsMgr.getRedEm(sysID));
  }

  /**
   * The marker stays the same when the cell gets another dungeon, so the old dot is released
   * before the new one is bound. Otherwise the marker would stay tied to the former dungeon. The
   * first call releases the initial id 0.
   */
  private bindDot(redDot: number) {
    const marker = this.getChildByName('imgTip')!;
    RedDotBinder.releaseRD(marker, this.redDot);
    RedDotBinder.DBind(marker, redDot);
    this.redDot = redDot;
  }
}

/** Lists only the requirements that the player doesn't meet. */
function missingFor(feature: number) {
  // Each dungeon's `sysID` needs a row in this table; without one the destructuring throws.
  const { dwOpenLevel, daysOpen, maxStar } = GetLB('gongneng_cp').getDetail(feature)!;
  const line = (isMissing: boolean, text: string) => ({ visible: isMissing, text });
  // Level and stars are met once they equal the requirement, but the day must exceed `daysOpen`.
  // With `daysOpen` 3, the line still shows on day 3 and is gone on day 4, which is why the text
  // names 3 + 1.
  return {
    lev: line(dwOpenLevel > GlobalData.MyLev(), dwOpenLevel + LT(OPENS_AT_LEVEL)),
    day: line(
      daysOpen >= GlobalData.data.SvrOpenDay,
      LT(OPENS_ON_DAY[0]) + (daysOpen + 1) + LT(OPENS_ON_DAY[1]),
    ),
    star: line(maxStar > EntityCardMgr.getMe().maxStar, `需要${maxStar}星伙伴`),
  };
}
