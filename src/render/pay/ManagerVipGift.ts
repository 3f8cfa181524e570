/** List of the gifts of all VIP levels. Those that can be bought come first. */

import { handler } from '#engine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { owned } from '#logic/data/owned';
import { thingsOf } from '#logic/entity/ItemTool';
import { giftOf, vipName } from '#logic/entity/vip';
import type { Row } from '#logic/tables/CmnTable';
import { LT, StrUtils } from '#utils/StrUtils';
import type { Gift } from '../runtime/runtime/GiftRow';
import { GiftWindow } from '../windows/GiftWindow';

type Level = Row<'vipbase_cp'>;

const COIN = 100307;
const INGOTS = 2;
/** Higher levels are hidden until the player has reached the previous one. */
const MAX_ALWAYS_SHOWN = 10;

/**
 * Only supplies the content. Both the VIP level and the ingots appear in it, so a change of either
 * redraws the list.
 */
export class ManagerVipGift extends GiftWindow {
  protected override takes(): Takes {
    return { UIE_VipLevChange: this.redraw, UIE_URes: this.redraw };
  }

  protected shown() {
    const { VipLev } = GlobalData;
    const levels: readonly Level[] = GlobalRef.s_VipMgr.levels;
    // At VIP 4 the levels up to 10 are listed, at VIP 10 those up to 11, and at VIP 12 those up to
    // 13. `filter` returns a new array, so the manager's own list is not altered.
    const seen = levels.filter(({ level }) => level <= MAX_ALWAYS_SHOWN || level <= VipLev + 1);
    return {
      title: '贵宾礼包',
      note: `现在是${vipName(VipLev)}，有${StrUtils.ShowCoinStr(owned(INGOTS))}元宝`,
      gifts: seen.map((level) => this.giftOf(level)),
    };
  }
  /**
   * Bought is tested first, as a bought level is normally reached too and would otherwise be
   * offered again. A level that is not reached keeps its price label but is 'locked'.
   */
  private giftOf(level: Level): Gift {
    const { s_VipMgr: vip } = GlobalRef;
    const isReached = GlobalData.VipLev >= level.level;
    return {
      title: vipName(level.level),
      items: thingsOf(level.reward),
      state: vip.isBought(level) ? 'done' : isReached ? 'sale' : 'locked',
      isWare: true,
      label: `${giftOf(level.level)!.money}${LT(COIN)}`,
      act: handler(vip, vip.buy, [level]),
    };
  }
}
