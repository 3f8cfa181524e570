/** Exchanges summon points for a hero. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { ONE, POINTS } from '#logic/entity/summons';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { draw } from './request';

/**
 * The summon manager holds the counters shown here, and `summon` leaves it the flag and the order
 * that belong to the coming result.
 */
export class InterGralPanel extends MgrCmn<Views['jifenzhaohuan']> {
  override leavesOthers = true;

  constructor() {
    super(view('jifenzhaohuan'));
  }

  override InitLay() {
    const lay = this.uiView!;
    const { vipLev } = GlobalRef.s_SummonMgr;
    lay.labVip.text = `(vip${vipLev}${LT(100849)}`;
    lay.labVip.visible = vipLev > 0;
  }

  override BeforeTurnOn() {
    const { btnSummon, labPoints } = this.uiView!;
    const { CanSummon, counters } = GlobalRef.s_SummonMgr;
    btnSummon.disabled = !CanSummon;
    labPoints.text = `${counters.points}/${counters.pointsPrice}`;
  }

  protected override taps(): Taps<'jifenzhaohuan'> {
    return { btnSummon: this.summon };
  }
  private summon() {
    this.TurnOff();
    const hall = GlobalRef.s_SummonMgr;
    // When `draw` declines, the flag stays untouched, or the next ordinary result would pass as
    // one for points. The panel is closed either way.
    if (!draw({ choukatype: POINTS, counttype: ONE })) return;
    hall.setJifenFlag(true);
    hall.againInfo = { ...hall.againInfo, type: POINTS, cnt: 1 };
  }
}
