/**
 * Additional rewards of the road for watching a video: `Open(done)`. Calls `done` when the window
 * closes.
 */

import type { Handler } from '#engine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { Gift } from '../runtime/runtime/GiftRow';
import { GiftWindow } from '../windows/GiftWindow';

/**
 * Turns the entries of `s_WCStepRwd.again` into gifts that are ready at once, each with its own
 * `again` as the action, and redraws on 7.16 and 2.121. The optional `done` travels in the
 * window's data, where `Closed` finds it after the base class has finished.
 */
export class MgrLayADPrize extends GiftWindow<{ done?: Handler | undefined }> {
  protected override takes(): Takes {
    return { '7.16': this.redraw, '2.121': this.redraw };
  }

  Open(done?: Handler) {
    this.open({ done });
  }
  override Closed() {
    super.Closed();
    this.m_Data?.done?.run();
  }

  protected shown() {
    const gifts = GlobalRef.s_WCStepRwd.again.map(
      ({ again, ...gift }): Gift => ({ ...gift, state: 'ready', act: again }),
    );
    return { title: '再领一次', note: gifts.length ? '看一段视频，再领一次' : '', gifts };
  }
}
