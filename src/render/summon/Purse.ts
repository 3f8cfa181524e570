/** The first purse of the strip, where it holds what summons are paid with; a tap tells where more of it comes from. */

import type { Box, Label } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { owned } from '#logic/data/owned';
import { ValueChangeType } from '#logic/data/ValueChangeType';
import { StrUtils } from '#utils/StrUtils';
import type { Views } from '#views';
import { smallIconOf } from '../runtime/shop/CoinIcon';
import { GetWayTip } from '../tips/GetWayTip';

export class Purse {
  private readonly purse: Box;

  constructor(
    headbox: Views['zhaohuan']['headbox'],
    /** The item that it holds now. */
    private readonly token: () => number,
  ) {
    this.purse = headbox.getChildByName<Box>('coin3')!;
    headbox.wealthType = headbox.wealthType.slice(1);
    GlobalRef.s_SomeMgr.DelWealth(
      ValueChangeType.VCT_NOWGOLD,
      this.purse.getChildByName<Label>('num'),
    );
    this.purse.offAll('click').on('click', this, this.openWays);
  }

  draw() {
    const token = this.token();
    this.purse.dataSource = {
      icon: smallIconOf(token),
      num: StrUtils.ShowCoinStr(owned(token)),
      tip: { visible: false },
    };
  }

  private openWays() {
    GetWayTip.getMe().openID(this.token());
  }
}
