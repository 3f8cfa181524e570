/**
 * Offers an item in advance, before it is generally available. The reward's `param2` names the
 * goods: `TipsPreCard.getMe().open(reward)`.
 */

import type { Reward } from '#logic/entity/activities';
import { thingsOf } from '#logic/entity/ItemTool';
import { GetLB } from '#logic/tables/CmnTable';
import { EconomySrv } from '#utils/EconomySrv';
import { type Taps, type Views, view } from '#views';
import { TipsCmn } from '../tips/TipsCmn';

export class TipsPreCard extends TipsCmn<Views['preSale'], Reward> {
  constructor() {
    super(view('preSale'));
  }

  override Draw() {
    const { boxThing, htmlStr, btnConfirm } = this.uiView!;
    const { rwd0, param2 } = this.m_Data!;
    // Only the first item of the reward is shown; if there is none, the description stays empty.
    const [thing] = thingsOf(rwd0);
    boxThing.dataSource = thing;
    htmlStr.innerHTML = thing?.baseInfo.descLight ?? '';
    // Looked up by the same `param2` that btnConfirm passes to rechargeGoods, so the label belongs
    // to the goods being bought. A number without a row leaves the button blank.
    btnConfirm.label = GetLB('recharge_cp').getDetail(param2)?.name ?? '';
  }

  protected override taps(): Taps<'preSale'> {
    return {
      btnCancel: this.TurnOff,
      ...this.closingAfter({ btnConfirm: () => EconomySrv.rechargeGoods(this.m_Data!.param2) }),
    };
  }
}
