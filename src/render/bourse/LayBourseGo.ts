/**
 * Reminds the player once a day of expired listings. Shown in the city, with a link to the stall.
 */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { LHelp } from '#utils/LHelp';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { StageMgr } from '../StageMgr';
import { TipsCmn } from '../tips/TipsCmn';

const WORDS = 200916;

export class LayBourseGo extends TipsCmn<Views['JiaoYiSuo9']> {
  constructor() {
    super(view('JiaoYiSuo9'));
  }

  remind() {
    if (LHelp.getTodayDoneFlag(this.key)) return;
    const { s_FunEntry: city, s_Stall: stall } = GlobalRef;
    // The player may take the goods back or relist them before returning to the city.
    const isDue = () => city.HomeMode && city.isOpen && stall.hasExpired;
    StageMgr.GetMe().queue.whenCalm(this, isDue);
  }
  private get key() {
    return `JYS${GlobalData.data.Only64ID}`;
  }

  override Draw() {
    LHelp.saveTodayDoneFlag(this.key);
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
