/**
 * Packs sold during the whole carnival, and a free one. While it runs, the city has an icon that
 * leads here.
 */

import { ButtonIdDefine } from '#enmu/ButtonIdDefine';
import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { activities } from '#logic/entity/activities';
import { PackAct } from '../allAct/PackAct';

export class MgrLimitRecharge extends PackAct {
  static override readonly page = { group: Group.AD_OpenSvr, kind: Kind.hd_xiangou };

  protected override takes(): Takes {
    return {
      ...super.takes(),
      '28.4': this.showIcon,
      '28.122': this.showIcon,
    };
  }
  private showIcon() {
    const isRunning = !!activities.group(Group.AD_OpenSvr);
    GlobalRef.s_HDEntry.setIconState(ButtonIdDefine.BID_KFXG, isRunning, this);
  }
}
