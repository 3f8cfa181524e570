/** Rewards of all activity levels, claimed ones last. */

import { handler } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { thingsOf } from '#logic/entity/ItemTool';
import { CmnTable } from '#logic/tables/CmnTable';
import { LT, StrUtils } from '#utils/StrUtils';
import type { GiftState } from '../runtime/runtime/GiftRow';
import { type Gifts, GiftWindow } from '../windows/GiftWindow';

const REACH = 100530;

export class LayClanHuoYue extends GiftWindow {
  refresh() {
    this.redraw();
  }

  /**
   * The row's `id`, not the `lev` in its title, is what gets compared with the player's level and
   * sent with a claim.
   */
  protected shown(): Gifts {
    return {
      title: '活跃奖励',
      gifts: CmnTable.GetLBList('clanhuoyue_cp').map(({ id, lev, rwds }) => ({
        title: `${LT(REACH)}${StrUtils.ToLev(lev)}`,
        items: thingsOf(rwds),
        state: stateOf(id),
        act: handler(GlobalRef.s_ClanTask, GlobalRef.s_ClanTask.claim, [id]),
      })),
    };
  }
}

function stateOf(level: number): GiftState {
  const { s_ClanTask } = GlobalRef;
  // This has to be asked first: a claimed level is also within reach and would otherwise show as
  // ready. At level 5, row 3 is 'done' if claimed and 'ready' if not, while row 6 is 'locked'.
  if (s_ClanTask.HasGot(level)) return 'done';
  return level <= s_ClanTask.level ? 'ready' : 'locked';
}
