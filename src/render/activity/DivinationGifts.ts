/** Refunds part of the cost of divinations, step by step. */

import { handler } from '#engine';
import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { RewardState } from '#logic/entity/activities';
import { StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import type { Gift } from '../runtime/runtime/GiftRow';
import { takenLast } from '../runtime/runtime/giftOrder';
import { BindLSTip } from '../scrollHints';
import { giftRow } from './allAct/giftRow';
import { MgrActBase } from './MgrActBase';

/**
 * Turns the inherited rewards into rows for the list. DrawUI drops those without a first pack and
 * passes the rest through rowOf, which points locked rows to the same method as the page's own
 * link to the divinations. The other button opens gifts whose ids are read from the last
 * sub-activity.
 */
export class DivinationGifts extends MgrActBase<Views['divinationGifts']> {
  static override readonly page = { group: Group.AD_MINGGEUP, kind: Kind.AC_Zhouka };

  constructor() {
    super(view('divinationGifts'));
  }

  override InitLay() {
    BindLSTip(this.uiView!.listRwd, this.uiView!.imgArrow);
  }
  override DrawUI() {
    const { listRwd, labCost } = this.uiView!;
    // The last row only names the packs.
    const gifts = this.rewards.filter(({ tpl }) => tpl.rwd0);
    listRwd.array = takenLast(listRwd, gifts).map((one) => this.rowOf(one));
    // Taken from the first gift in the order of the rewards, not from the first row shown, and 0
    // if there are no gifts.
    labCost.text = StrUtils.ShowCoinStr(gifts[0]?.count ?? 0);
  }

  /** Gifts that aren't earned yet lead to the divinations. */
  private rowOf(state: RewardState): Gift {
    const row = giftRow(this.m_BaseACMainLB!, state);
    return row.state === 'locked'
      ? { ...row, state: 'open', act: handler(this, this.divine) }
      : row;
  }

  protected override taps(): Taps<'divinationGifts'> {
    return { gotoFate: this.divine, btnGift: this.OpenRmbGiftPanel };
  }
  private divine() {
    GlobalRef.s_LieMing.TurnOn();
  }
  private OpenRmbGiftPanel() {
    // The description holds the ids separated by "|", such as "3|7" for two gifts. At least one
    // sub-activity must be loaded.
    const ids = StrUtils.GetNumArr(this.m_BaseACSubLBs.at(-1)!.desc, '|');
    GlobalRef.s_ActMainMgr.OpenRmbGift(ids);
  }
}
