/** Recurring encounters, which last for a day. */

import { ButtonIdDefine } from '#enmu/ButtonIdDefine';
import { RedEm } from '#enmu/RedEm';
import { GetLB } from '#logic/tables/CmnTable';
import { EncounterWindow } from './EncounterWindow';

/** The first encounter of new players, and its price. */
const FIRST = 18;
const SMALL = 6;

export class MgrQiYuGift extends EncounterWindow {
  constructor() {
    const { BID_Qiyu: icon } = ButtonIdDefine;
    super({ title: '奇遇礼包', once: 0, icon, cityIcon: icon, dot: RedEm.RedEm_HRwd });
  }

  /** Returns the goods of the new player's small pack while it is the first offer, or else 0. */
  getFirstUnPayId(): number {
    const [first] = this.running;
    if (first?.row.id !== FIRST) return 0;
    const { id, needMoney } = GetLB('recharge_cp').getDetail(first.row.rechargeID)!;
    return needMoney === SMALL ? id : 0;
  }
}
