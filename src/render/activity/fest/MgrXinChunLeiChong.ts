/** Rewards for recharging during the spring festival. */

import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import { MgrTotalRecharge } from '../kaifu/MgrTotalRecharge';

export class MgrXinChunLeiChong extends MgrTotalRecharge {
  static override readonly page = { group: Group.AD_XinChunAc, kind: Kind.hd_XinChunLeiChong };
}
