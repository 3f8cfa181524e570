/**
 * Button for packs that help with a page, visible while there are any:
 * `listeners() { return [this.help]; }`.
 */

import { handler, type Label, type Node, type View } from '#engine';
import { TimerCountType } from '#enmu/type';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { help } from '#logic/entity/help';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { SECOND } from '#utils/ms';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { briefly } from '../activity/timeLeft';
import type { MgrCmn, Part } from '../MgrCmn';

/**
 * Puts `btnHitRwd` on a page while `help` lists offers for `func` and the platform allows payment,
 * together with a countdown to the earliest end. Both the message 13.70 and a countdown that
 * reaches zero lead back to `draw`, which works everything out anew from `help`. That is how the
 * next offer takes over from an expired one.
 */
interface HelpView extends View {
  btnHitRwd: Node;
  labTimeHitRwd: Label;
}

export class HelpButton implements Part<HelpView> {
  private readonly clock = new TimerOfSvr(TimerCountType.CTT_Down);

  constructor(
    private readonly page: MgrCmn<HelpView>,
    private readonly func: number,
  ) {
    this.clock.ListenFun = handler(this, this.showTime);
  }

  takes(): Takes {
    return { '13.70': this.draw };
  }

  /** Counts down to the offer that expires first. The page calls this when it opens. */
  draw() {
    const ends = help.with(this.func).map(({ endtime }) => endtime);
    const isThere = ends.length > 0 && PlatformInterface.getMe().canPay();
    // `endtime` and `SvrSecs` are in seconds, the clock runs in milliseconds: ends of 1000 and
    // 1600 at second 940 start it with 60,000. The length check in `isThere` matters here, as
    // `Math.min()` of nothing is Infinity.
    if (isThere) this.clock.StartRun(SECOND * (Math.min(...ends) - GlobalData.data.SvrSecs));
    else this.clock.EndRun();
    if (this.page.uiView) this.page.uiView.btnHitRwd.visible = isThere;
  }
  private showTime(left: number) {
    if (left <= 0) return this.draw();
    const label = this.page.uiView?.labTimeHitRwd;
    if (label) label.text = briefly(left);
  }

  taps() {
    return { btnHitRwd: () => GlobalRef.s_LongGift.OpenLay(this.func) };
  }
}
