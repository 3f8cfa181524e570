/** What the road gives once more after a video: `Open(done)`, which runs when the window closes. */

import type { Handler } from '#engine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { Gift } from '../runtime/runtime/GiftRow';
import { GiftWindow } from '../windows/GiftWindow';

export class MgrLayADPrize extends GiftWindow<{ done?: Handler | undefined }> {
  private rewards: Gift[] = [];

  protected override takes(): Takes {
    return { '7.16': this.UpdateLay, '2.121': this.UpdateLay };
  }

  Open(done?: Handler) {
    this.open({ done });
  }
  override Closed() {
    super.Closed();
    this.m_Data?.done?.run();
  }
  ClearRewards() {
    this.rewards = [];
  }
  UpdateLay() {
    this.redraw();
  }

  protected shown() {
    this.rewards = GlobalRef.s_WCStepRwd.again.map(
      ({ again, ...gift }): Gift => ({ ...gift, state: 'ready', act: again }),
    );
    const note = this.rewards.length ? '看一段视频，再领一次' : '没有可以再领的奖励';
    return { title: '再领一次', note, gifts: this.rewards };
  }
}
