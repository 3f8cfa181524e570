/** Window of the carnival. */

import { ButtonIdDefine } from '#enmu/ButtonIdDefine';
import { ActivityDefine } from '#enmu/hddef';
import { RedEm } from '#enmu/RedEm';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { view } from '#views';
import { type ActTab, ManagerActFrame } from './ManagerActFrame';

/** The bounty's activity. Its tab has a dot until the player has seen the page. */
const BOUNTY = 632;

export class ManagerKaiFuAct extends ManagerActFrame {
  override readonly MainID = [ActivityDefine.AD_OpenSvr];
  override readonly ButtonID = ButtonIdDefine.BID_OpenSvr;
  override readonly RdType = RedEm.RedEm_OpenSvr;
  override readonly feast = '满城狂欢';

  /** How often the window was opened since the game started. */
  private OpenCnt = 0;

  constructor() {
    super(view('kaifuhdzhu'));
  }

  override get tabs(): ActTab[] {
    const isFirst = this.isOpen && this.OpenCnt === 1;
    const isNew = isFirst || GlobalRef.s_xuanshang.Cnt < 1;
    return super.tabs.map((tab) =>
      tab.tpl.mainID === BOUNTY && isNew ? { ...tab, dot: true } : tab,
    );
  }

  override Opened() {
    this.OpenCnt++;
    super.Opened();
  }
  override Closed() {
    super.Closed();
    this.ChkRD();
  }
}
