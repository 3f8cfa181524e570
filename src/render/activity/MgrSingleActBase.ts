/**
 * Window of a group that shows a single activity, the first one the server lists. It has no
 * separate page: it draws `m_MainLB`, its rewards `m_SubLBs` and the details `m_Info` itself.
 */

import type { View } from '#engine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { type Activity, activities, type Reward, rewardsOf } from '#logic/entity/activities';
import { GetLB } from '#logic/tables/CmnTable';
import type { stClickOAItem, stLeftRedDot, stQueryDetailOAInfo_RET } from '#netData';
import { ManagerActFrame } from './ManagerActFrame';

export abstract class MgrSingleActBase<V extends View = View> extends ManagerActFrame<V> {
  protected override readonly hasPages = false;

  /** The lowest id among the group's activities; not always the one that is shown. */
  ACT_mainID = 0;
  protected m_MainLB: Activity | undefined;

  get m_SubLBs(): Reward[] {
    return rewardsOf(this.m_MainLB?.mainID ?? 0);
  }
  get m_Info(): stQueryDetailOAInfo_RET {
    return activities.detail(this.m_MainLB?.mainID ?? 0);
  }

  /**
   * Draws the window. Called when it opens and whenever the server reports a change of the
   * activity.
   */
  abstract DrawUI(): void;
  /** Handles the answer to a claim. The player has already been told about refusals. */
  protected OnGetRwd(_answer: stClickOAItem) {}

  protected override takes(): Takes {
    return {
      ...super.takes(),
      '28.12': (answer) => {
        if (answer.mainid === this.m_MainLB?.mainID) this.OnGetRwd(answer);
      },
      '28.22': this.updateInfo,
    };
  }

  protected override SyncSubAc(body: stLeftRedDot) {
    const { mainid, infos } = body;
    if (!this.MainID.includes(mainid)) return;
    super.SyncSubAc(body);
    if (!infos.length) return;
    const { subid } = infos[0]!;
    this.ACT_mainID = Math.min(...infos.map((one) => one.subid));
    this.m_MainLB = GetLB('hdmain_cp_utf8').getDetail(subid);
    this.send2svr('28.21', { mainid, subid });
  }

  protected updateInfo({ thecode, subid }: stQueryDetailOAInfo_RET) {
    if (thecode || subid !== this.m_MainLB?.mainID) return;
    if (this.isOpen) this.DrawUI();
    this.ChkRD();
  }
  override CanOpen(): boolean {
    return this.isStillOn();
  }
  override Opened() {
    this.DrawUI();
    this.requestDetails();
  }
  /** Requests what the window shows. */
  protected requestDetails() {
    if (this.isOpen) GlobalRef.s_ActMainMgr.follow(this, this.followed);
  }
  /** Activities whose progress the window shows. */
  protected get followed(): readonly number[] {
    return this.m_MainLB ? [this.m_MainLB.mainID] : [];
  }
}
