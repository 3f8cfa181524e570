/** Rewards for recharging during the lantern festival. */

import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import { MgrTotalRecharge } from './kaifu/MgrTotalRecharge';

export class MgrYuanDanLeiChong extends MgrTotalRecharge {
  static override readonly page = { group: Group.AD_FEST, kind: Kind.YuanDan_LeiChong };
}
