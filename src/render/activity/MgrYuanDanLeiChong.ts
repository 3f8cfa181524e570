/** Rewards for recharging during the lantern festival. */

import { MgrTotalRecharge } from './kaifu/MgrTotalRecharge';

export class MgrYuanDanLeiChong extends MgrTotalRecharge {
  static override readonly page = '11.177';
}
