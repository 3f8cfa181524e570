/**
 * Battlefield of the gong king. He needn't be defeated: enough damage for a reward counts as a
 * victory.
 */

import { GlobalID } from '#enmu/GlobalID';
import { InsMapType } from '#enmu/InsMapType';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { pbQueryFightResultRet } from '#netData';
import { LT } from '#utils/StrUtils';
import { FProcMgr } from '../../battle/FProcMgr';
import type { Instance } from '../../battle/MgrFightRec';

const [NUMBER, ROUND] = [100297, 100549];
/** Fights can be skipped from this round on. */
const SKIPPABLE_FROM = 10;
/** Global value: round after which the warning about the end of the fight appears. */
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
    GlobalRef.s_Combat.showSkip = now >= SKIPPABLE_FROM;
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
