/**
 * The house of the beauties: a countdown to its opening, then a call for help until the first
 * beauty is freed.
 */

import { handler } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { TimerCountType } from '#enmu/type';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { GetLB } from '#logic/tables/CmnTable';
import { LT } from '#utils/StrUtils';
import { DAY } from '#utils/seconds';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import type { Views } from '#views';

const FEATURE = FunctionID.FID_beast;

export class BeautyHouse {
  /**
   * Counts down in milliseconds and passes the remaining time and its text to tick.
   */
  private readonly countdown = new TimerOfSvr(TimerCountType.CTT_Down, true, LT(101882));

  constructor(private readonly view: Views['zhujiemian1']) {}

  created() {
    this.countdown.ListenFun = handler(this, this.tick);
    // Hides the countdown first, because begin may find nothing to count and then tick wouldn't be
    // called.
    this.tick(0, '');
    this.begin();
  }

  /** Called once the server's time is known. */
  begin() {
    // With daysOpen 3 and one day since the server opened, 2 days or 172800 seconds remain.
    // Without a known time nothing starts, so an early call does no harm.
    const { SvrSecs, SvrOpenTime } = GlobalData.data;
    const days = GetLB('gongneng_cp').find(FEATURE)?.daysOpen || 0;
    const seconds = SvrOpenTime + DAY * days - SvrSecs;
    if (SvrSecs && seconds > 0) this.countdown.StartRun(seconds * 1000);
  }

  private tick(left: number, text: string) {
    const { boxOpens, efflight, LabOpenTime } = this.view;
    boxOpens.visible = efflight.visible = left > 0;
    LabOpenTime.text = left > 0 ? text : '';
  }

  /**
   * Shows the call for help while the feature is unlocked, payments are open and HasPass is not
   * set. The countdown doesn't trigger this, so it must be called when one of them changes.
   */
  checkVis() {
    const hasPass = GlobalRef.m_LordLev.HasPass;
    const isOpen = GlobalRef.s_FOpen.FunOK(FEATURE);
    this.view.effhelp.visible = isOpen && PlatformInterface.getMe().canPay() && !hasPass;
  }
}
