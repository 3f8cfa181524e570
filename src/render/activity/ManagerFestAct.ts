/** Window of the lantern festival, under the name of the feast that is on. */

import { ButtonIdDefine } from '#enmu/ButtonIdDefine';
import { ActivityDefine, ActPanelType } from '#enmu/hddef';
import { RedEm } from '#enmu/RedEm';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { view } from '#views';
import { currencyOf } from './exchange';
import { FeastHub, SEASONAL } from './fest/FeastHub';

export class ManagerFestAct extends FeastHub {
  override readonly MainID = [ActivityDefine.AD_FEST];
  override readonly ButtonID = ButtonIdDefine.BID_Fest;
  override readonly RdType = RedEm.RedEm_Fest;

  constructor() {
    super(view('jierihdzhu'));
  }

  override updateActState() {
    this.nameTreat();
    super.updateActState();
  }
  /**
   * What the festival exchanges is named after the feast, wherever it is shown. This changes the
   * item's row, which everything reads: nothing is left of it when the next feast begins.
   */
  private nameTreat() {
    const [exchange] = GetLB('hdmain_cp_utf8').whereNumbers({
      type: ActivityDefine.AD_FEST,
      subType: ActPanelType.YuanDan_KuanZhan,
    });
    const treat = exchange && CmnTable.GetItemLB(currencyOf(exchange.mainID));
    if (treat && SEASONAL.test(exchange.picRes)) Object.assign(treat, this.celebrated.treat);
  }
}
