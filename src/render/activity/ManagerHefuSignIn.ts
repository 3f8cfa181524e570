/**
 * Login gifts after a merger of cities, with a row per day. Other events use the same page:
 *
 *   export class MgrYuanDanDengLu extends ManagerHefuSignIn {
 *     static override readonly page = { group: Group.AD_FEST, kind: Kind.YuanDan_DengLu };
 *   }
 */

import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import { type Views, view } from '#views';
import type { DayGift } from '../runtime/activity/HefuSignBox';
import { firstToTake } from '../runtime/runtime/giftOrder';
import { BindLSTip } from '../scrollHints';
import { LoginDays } from './LoginDays';
import type { ActivityKey } from './MgrActBase';

export class ManagerHefuSignIn extends LoginDays<Views['hefuzi2']> {
  static override readonly page: ActivityKey = {
    group: Group.AD_MERAGESVR,
    kind: Kind.AC_MERGE_SIGN,
  };

  constructor() {
    super(view('hefuzi2'), false);
  }

  override InitLay() {
    super.InitLay();
    BindLSTip(this.uiView!.listDays, this.uiView!.imgArrow);
  }
  protected drawDays(days: DayGift[]) {
    const last = Math.max(...days.map(({ order }) => order));
    const { listDays, listGreat, tabType } = this.uiView!;
    const others = days.filter(({ order }) => order !== last);
    const keyOf = ({ order }: DayGift) => `${tabType.selectedIndex}.${order}`;
    listDays.array = firstToTake(listDays, others, keyOf);
    listGreat.array = days.filter(({ order }) => order === last);
  }
}
