/** Reminds the player once a day that something on his stall has expired: in the city, where he can go there at once. */

import { mainTimer } from '#engine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { LHelp } from '#utils/LHelp';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { StageMgr } from '../StageMgr';
import { TipsCmn } from '../tips/TipsCmn';

const WORDS = 200916;
const WAIT_MS = 3000;

export class LayBourseGo extends TipsCmn<Views['JiaoYiSuo9']> {
  constructor() {
    super(view('JiaoYiSuo9'));
  }

  protected override takes(): Takes {
    return { GoResetLogin: () => mainTimer.clear(this, this.tryIt) };
  }

  /** As soon as he is in the city and looks at nothing else. */
  remind() {
    if (!LHelp.getTodayDoneFlag(this.key)) mainTimer.loop(WAIT_MS, this, this.tryIt);
  }
  private tryIt() {
    const { HomeMode, isOpen } = GlobalRef.s_FunEntry;
    if (!HomeMode || !isOpen || !StageMgr.GetMe().isCalm) return;
    mainTimer.clear(this, this.tryIt);
    LHelp.saveTodayDoneFlag(this.key);
    this.TurnOn();
  }
  private get key() {
    return `JYS${GlobalData.data.Only64ID}`;
  }

  override Draw() {
    this.uiView!.labdesc.text = LT(WORDS);
  }
  protected override taps(): Taps<'JiaoYiSuo9'> {
    return this.closingAfter({
      btnGo: () => {
        GlobalRef.s_TabExchange.OpenStall();
        GlobalRef.s_TabExchange.TurnOn();
      },
    });
  }
}
