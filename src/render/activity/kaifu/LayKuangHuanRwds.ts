/** Rewards for the day's best attack on the carnival's bounty. */

import { handler } from '#engine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CarnivalBounty } from '#logic/entity/carnival';
import { thingsOf } from '#logic/entity/ItemTool';
import type { Row } from '#logic/tables/CmnTable';
import { StrUtils } from '#utils/StrUtils';
import type { Gift } from '../../runtime/runtime/GiftRow';
import { GiftWindow } from '../../windows/GiftWindow';
import type { TaskState } from '../taskStates';

/**
 * Lists the damage goals with their rewards and claims them. The caller hands over the goals with
 * their states and the best damage through OpenLay, shown turns them into rows, and take sends the
 * claim to the server.
 */
export type BountyGift = TaskState<Row<'kuanghuanXsjl_cp'>>;

export const bestDamage = (damage: number) => `今日最高伤害：${StrUtils.ShowCoinStr(damage)}`;

export class LayKuangHuanRwds extends GiftWindow<{ goods: readonly BountyGift[]; damage: number }> {
  protected override takes(): Takes {
    return { ...super.takes(), '28.29': this.dayEnds };
  }

  OpenLay(goods: readonly BountyGift[], damage: number) {
    this.open({ goods, damage });
  }

  protected shown() {
    const { goods, damage } = this.m_Data!;
    // A claimed goal is 'done' even if canget is still set, because hasget is checked first. With
    // neither set, it is 'waiting'.
    const gifts = goods.map(({ tpl, canget, hasget }): Gift => {
      return {
        title: StrUtils.ShowCoinStr(tpl.damage),
        items: thingsOf(tpl.rwd),
        state: hasget ? 'done' : canget ? 'ready' : 'waiting',
        act: handler(this, this.take, [tpl.id]),
      };
    });
    return { title: '伤害奖励', note: bestDamage(damage), gifts };
  }
  private take(index: number) {
    // The index is the id of the goal's row in the table, not its position in the list.
    GlobalRef.send2svr('28.221', { opttype: CarnivalBounty.gift, index });
  }
}
