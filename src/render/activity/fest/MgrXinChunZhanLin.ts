/** The festival pass as a page of the spring festival, where it ends. */

import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import { MgrZhanLingFest } from './MgrZhanLingFest';

export class MgrXinChunZhanLin extends MgrZhanLingFest {
  static override readonly page = { group: Group.AD_XinChunAc, kind: Kind.hd_XinChunZhanLing };
}
