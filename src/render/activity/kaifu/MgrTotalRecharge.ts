/**
 * Rewards for the sum of recharges since the activity began. Other groups use the same page with
 * their own rows and picture:
 *
 *   export class MgrYuanDanLeiChong extends MgrTotalRecharge {
 *     static override readonly page = { group: Group.AD_FEST, kind: Kind.YuanDan_LeiChong };
 *   }
 */

import { cascade, handler } from '#engine';
import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import type { RewardState } from '#logic/entity/activities';
import { termsOf } from '#logic/entity/activityTerms';
import { thingsOf } from '#logic/entity/ItemTool';
import { LT } from '#utils/StrUtils';
import { type Views, view } from '#views';
import type { Gift } from '../../runtime/runtime/GiftRow';
import { takenLast } from '../../runtime/runtime/giftOrder';
import { BindLSTip } from '../../scrollHints';
import { type ActivityKey, MgrActBase } from '../MgrActBase';

/**
 * Id of the text that is shown as the unit of the amounts.
 */
const YUAN = 100258;

export class MgrTotalRecharge extends MgrActBase<Views['chaozhileichong']> {
  static override readonly page: ActivityKey = {
    group: Group.AD_OpenSvr,
    kind: Kind.AC_Chaozhileichong,
  };

  constructor() {
    super(view('chaozhileichong'), false);
  }

  override InitLay() {
    BindLSTip(this.uiView!.listRwd, this.uiView!.Arrows);
  }
  override Opened() {
    super.Opened();
    // The list starts at its first row on each opening, wherever the player left it, and cascade
    // runs after that.
    this.uiView!.listRwd.scrollTo(0);
    cascade(this.uiView!.listRwd);
  }
  override DrawUI() {
    const { listRwd } = this.uiView!;
    listRwd.array = takenLast(listRwd, this.rewards).map(this.giftOf, this);
  }

  protected override RedDot() {
    this.showDot(this.hasGift);
  }

  /**
   * Turns a reward into a row. A claimed reward is tested first, so it is shown as done even if
   * canGet is still set.
   */
  private giftOf({ tpl, canGet, hasGet }: RewardState): Gift {
    // A row without a unit is counted in single steps, and one without a goal needs 0.
    const { goal = 0, unit = 1 } = termsOf(this.m_BaseACMainLB!, tpl);
    // Both amounts are divided by the unit, and a part of a unit isn't counted. With a unit of 10
    // and a goal of 60, a value of 59 shows 5 of 6, and 65 shows 6 of 6.
    return {
      title: tpl.desc,
      have: Math.floor(this.m_AcInfo.dbindexvalue / unit),
      need: goal / unit,
      unit: LT(YUAN),
      items: thingsOf(tpl.rwd0),
      state: hasGet ? 'done' : canGet ? 'ready' : 'waiting',
      act: handler(this, this.claim, [tpl]),
    };
  }
}
