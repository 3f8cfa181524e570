/** Login gifts of the spring festival. */

import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import { ManagerHefuSignIn } from '../ManagerHefuSignIn';

export class MgrXinChunLogin extends ManagerHefuSignIn {
  static override readonly page = { group: Group.AD_XinChunAc, kind: Kind.hd_XinChunLogin };
}
