/** Login gifts of the lantern festival. */

import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import { ManagerHefuSignIn } from './ManagerHefuSignIn';

export class MgrYuanDanDengLu extends ManagerHefuSignIn {
  static override readonly page = { group: Group.AD_FEST, kind: Kind.YuanDan_DengLu };
}
