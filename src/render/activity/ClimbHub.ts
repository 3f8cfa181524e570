/** Window of the climb during the first days. Its page has a tab per day. */

import { ButtonIdDefine } from '#enmu/ButtonIdDefine';
import { ActivityDefine, ActPanelType } from '#enmu/hddef';
import { RedEm } from '#enmu/RedEm';
import { view } from '#views';
import { type ActTab, ManagerActFrame } from './ManagerActFrame';

export class ClimbHub extends ManagerActFrame {
  override readonly MainID = [ActivityDefine.AD_PANSHENG];
  override readonly ButtonID = ButtonIdDefine.BID_Rise;
  override readonly RdType = RedEm.RedEm_FS1;

  constructor() {
    super(view('denglujihua'));
  }

  /** The days lie on the climb's page, and their dots count for it. */
  override get tabs(): ActTab[] {
    const all = super.tabs;
    const climb = all.filter(({ tpl }) => tpl.subType === ActPanelType.AC_ChaozhiLiBao);
    return climb.map(({ tpl }) => ({ tpl, dot: all.some(({ dot }) => dot) }));
  }
}
