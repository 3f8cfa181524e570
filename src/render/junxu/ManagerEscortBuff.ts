/** Details of the road's current buff. */

import { mainTimer } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GetLB } from '#logic/tables/CmnTable';
import { SECOND } from '#utils/ms';
import { serverSeconds } from '#utils/player';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Views, view } from '#views';
import { TipsCmn } from '../tips/TipsCmn';
import { iconOf } from './RTYBBuf';

export class ManagerEscortBuff extends TipsCmn<Views['junxu3']> {
  constructor() {
    super(view('junxu3'), false);
  }
  override Opened() {
    super.Opened();
    // The remaining time is worked out in Draw, so the whole list is drawn again each second.
    // Closed has to stop this loop, or it would go on without the window.
    mainTimer.loop(SECOND, this, this.Draw);
  }
  override Closed() {
    mainTimer.clear(this, this.Draw);
  }
  override Draw() {
    this.uiView!.listBuffs.array = GlobalRef.s_JunXu.buffs.map(({ buffid, endtick }) => {
      const row = GetLB('yunbiaobuff_cp').find(buffid);
      // Both times are in seconds, while the formatter takes milliseconds: a buff that ends in 90
      // seconds gives 90000, shown as 00:01:30.
      const left = (endtick - serverSeconds()) * SECOND;
      return {
        icon: iconOf(buffid),
        name: row?.buffName ?? '',
        desc: row?.buffDesc ?? '',
        _labtime: TimerOfSvr.FmtDateMs('[hh]:[mm]:[ss]', left, true),
      };
    });
  }
}
