/** Gifts of the endless trial for reaching a wave for the first time. */

import { handler } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { wavesWithGift } from '#logic/entity/endless';
import { thingsOf } from '#logic/entity/ItemTool';
import type { Gift } from '../runtime/runtime/GiftRow';
import { GiftWindow } from '../windows/GiftWindow';

/**
 * Builds a row for each wave that has a gift and claims gifts from the server. Progress and the
 * waves already claimed come from s_WuJingMgr, which is also told when a claim succeeds, that is,
 * when dwRet is 0.
 */
export class LayRewards extends GiftWindow {
  protected shown() {
    const { topFloor, info } = GlobalRef.s_WuJingMgr;
    const taken = info?.firstdoneprize ?? [];
    const gifts = wavesWithGift().map(({ wave, firstRwd }): Gift => {
      // With a topFloor of 20, wave 20 is 'ready' and wave 30 is 'open', where the button just
      // closes the window. A wave in `taken` is shown as 'done' regardless.
      const open = topFloor >= wave ? 'ready' : 'open';
      return {
        title: `第${wave}波`,
        have: topFloor,
        need: wave,
        items: thingsOf(firstRwd),
        state: taken.includes(wave) ? 'done' : open,
        act: handler(this, open === 'ready' ? this.take : this.TurnOff, [wave]),
      };
    });
    return { title: '首通奖励', gifts };
  }
  private take(index: number) {
    this.send2svr(
      '13.9',
      { index },
      ({ dwRet }) => dwRet || GlobalRef.s_WuJingMgr.giftTaken(index),
    );
  }
}
