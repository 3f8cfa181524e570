/** The field of the king of gongs. He needn't fall: whoever has dealt enough for a reward has won. */

import { GlobalID } from '#enmu/GlobalID';
import { InsMapType } from '#enmu/InsMapType';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { pbQueryFightResultRet } from '#netData';
import { LT } from '#utils/StrUtils';
import { FProcMgr } from '../../battle/FProcMgr';
import type { Instance } from '../../battle/MgrFightRec';

const [NUMBER, ROUND] = [100297, 100549];
/** From this round on a fight can be skipped. */
const LATE = 10;
/** After this one it is told that the fight ends soon. */
const ENDS_SOON = 273;

export class FLayShouLing extends FProcMgr {
  override MgrInit() {
    this.m_Lay2Open = GlobalRef.s_bossfight;
    this.playsOn(InsMapType.IMT_ShouLing);
  }

  override DrawRound() {
    const { imgRound, labRound, imgTipArena } = this.uiView!;
    const { NowRound: now, maxRound, m_RInfo } = this;
    imgRound.visible = true;
    labRound.text = `${LT(NUMBER)}${now}/${maxRound}${LT(ROUND)}`;
    imgTipArena.visible = now > GlobalID.getVal(ENDS_SOON);
    GlobalRef.s_Combat.showSkip = now >= LATE;
    this.showStamina(m_RInfo?.lefttili ?? 0, m_RInfo?.righttili ?? 0);
  }

  protected override endScreen() {
    return this.victory;
  }
  override FightRet(result: pbQueryFightResultRet, instance: Instance) {
    const { res, items } = result;
    super.FightRet({ ...result, win: res.length + items.length > 0 }, instance);
  }
}
