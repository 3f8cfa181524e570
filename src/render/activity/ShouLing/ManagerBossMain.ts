/** Window of the gong king, with his challenge, the eggs and their ranking. */

import { RedEm } from '#enmu/RedEm';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { type Views, view } from '#views';
import { RedDotBinder } from '../../base/RedDotBinder';
import { MgrCmn } from '../../MgrCmn';
import { TipMsg } from '../../tips/TipMsg';

/**
 * Holds the tabs for the challenge, the eggs and the ranking, and opens only while at least one of
 * these three activities is open. A fight in progress goes first and keeps the window closed.
 */
const OVER = 100289;

export class ManagerBossMain extends MgrCmn<Views['ShouLingTiaoZhan']> {
  override leavesOthers = true;

  constructor() {
    super(view('ShouLingTiaoZhan'));
  }
  get view() {
    return this.uiView;
  }

  private get isRunning(): boolean {
    const { s_bossfight, s_smashegg, s_zadanrank } = GlobalRef;
    return [s_bossfight, s_smashegg, s_zadanrank].some(({ actIsOpen }) => actIsOpen);
  }

  /** Opens the current fight instead, if there is one. */
  override CanOpen(): boolean {
    if (GlobalRef.s_BossField1.OpenByFighting()) return false;
    if (!this.isRunning) TipMsg.messageLocal(OVER);
    return this.isRunning;
  }
  override InitLay() {
    const { imgTip0, imgTip1 } = this.uiView!;
    // The pages set these dots when they check their own games; the ranking has no game, so it
    // gets none here.
    RedDotBinder.DBind(imgTip0, RedEm.RedEm_Shouling);
    RedDotBinder.DBind(imgTip1, RedEm.RedEm_Zadan);
  }
  override Opened() {
    this.uiView!.tabBoss.selectedIndex = 0;
  }
  override Closed() {
    // Leaving no tab selected makes the 0 of the next opening a real change of index, even if the
    // first tab was the last one shown.
    this.uiView!.tabBoss.selectedIndex = -1;
  }
}
