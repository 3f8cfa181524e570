/**
 * Gifts for a wheel's luck points: `LuckChests.getMe().open(wheel)`. Call it again when the wheel
 * has changed.
 */

import { handler } from '#engine';
import { thingsOf } from '#logic/entity/ItemTool';
import { luckChests } from '#logic/entity/wheels';
import type { pbSingleZhuanPanInfo } from '#netData';
import { getBit } from '#utils/bits';
import type { Gift } from '../runtime/runtime/GiftRow';
import { GiftWindow } from '../windows/GiftWindow';

/** Type of the request. */
const CHEST = 2;

/**
 * Turns the wheel passed to open into one gift row per chest. A chest's position in luckChests is
 * also its bit in luckboxstate, so the order of that list matters.
 */
export class LuckChests extends GiftWindow<pbSingleZhuanPanInfo> {
  protected shown() {
    const { zhanpantype: type, luckpoint: have, luckboxstate } = this.m_Data!;
    const gifts = luckChests(type).map(({ index, luck, rwd }, i): Gift => {
      // With 120 luck, a chest at 100 is ready and one at 200 is locked. A set bit overrides both
      // and makes it done.
      const open = have >= luck ? 'ready' : 'locked';
      return {
        title: `幸运${luck}`,
        items: thingsOf(rwd),
        state: getBit(luckboxstate, i) ? 'done' : open,
        act: handler(this, this.take, [type, index]),
      };
    });
    return { title: '幸运宝箱', note: `现在幸运${have}，每转一次加10。领完从头再来`, gifts };
  }
  /**
   * Here parm1 is the chest's index from the table, not its position in the list.
   */
  private take(zhuanpantype: number, parm1: number) {
    this.send2svr('2.44', { querytype: CHEST, zhuanpantype, parm1 });
  }
}
