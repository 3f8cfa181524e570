/** What chance offers for a day. */

import { ButtonIdDefine } from '#enmu/ButtonIdDefine';
import { RedEm } from '#enmu/RedEm';
import { GetLB } from '#logic/tables/CmnTable';
import { EncounterWindow } from './EncounterWindow';

/** The first that a newcomer meets, and its price. */
const FIRST = 18;
const SMALL = 6;
const TITLE = 270212;

export class MgrQiYuGift extends EncounterWindow {
  constructor() {
    const { BID_Qiyu: icon } = ButtonIdDefine;
    super({ title: TITLE, once: 0, icon, dot: RedEm.RedEm_HRwd });
  }

  /** Its goods, as long as the newcomer's small pack is the first of all. */
  getFirstUnPayId(): number {
    const [first] = this.running;
    if (first?.row.id !== FIRST) return 0;
    const { id, needMoney } = GetLB('recharge_cp').getDetail(first.row.rechargeID)!;
    return needMoney === SMALL ? id : 0;
  }
}
