/** What the road gives once more after a video: `Open(done)`, which runs when the window closes. */

import type { Handler } from '#engine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { LT } from '#utils/StrUtils';
import type { Gift } from '../runtime/runtime/GiftRow';
import { GiftWindow } from '../windows/GiftWindow';

const [TITLE, WATCH, NOTHING] = [270216, 270217, 270218];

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
    const note = LT(gifts.length ? WATCH : NOTHING);
    return { title: LT(TITLE), note, gifts };
  }
}
