/** Exchanges the sweet dumplings of the lantern festival for goods. */

import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import { MgrZhenHuoActRwd } from './MgrZhenHuoActRwd';

export class MgrYuanDanKuaiZhan extends MgrZhenHuoActRwd {
  static override readonly page = { group: Group.AD_FEST, kind: Kind.YuanDan_KuanZhan };
}
