/** Rewards for recharging during the spring festival. */

import { MgrTotalRecharge } from '../kaifu/MgrTotalRecharge';

export class MgrXinChunLeiChong extends MgrTotalRecharge {
  static override readonly page = '66.181';
}
