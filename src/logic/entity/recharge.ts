/** The player's payments in ingots; ten ingots are a unit of money. */

import type { Takes } from '#frame/Notice';
import type { stSendVipYB } from '#netData';
import { GlobalRef } from '../cmn/GlobalRef';

class Recharge {
  Total = 0;
  Today = 0;

  takes(): Takes {
    return {
      '9.10': this.changed,
      // The server only reports payments.
      '28.29': () => this.changed({ nMoney: this.Total, nDayMoney: 0 }),
    };
  }
  private changed(sums: stSendVipYB) {
    this.Total = sums.nMoney;
    this.Today = sums.nDayMoney;
    GlobalRef.RpcTo('Spe_ChongZhiGengxin', sums);
  }
}

export const recharge = new Recharge();
