/**
 * Login gifts after a merger of cities, with a row per day. Other events use the same page:
 *
 *   export class MgrYuanDanDengLu extends ManagerHefuSignIn {
 *     static override readonly page = '11.172';
 *   }
 */

import { type Views, view } from '#views';
import type { DayGift } from '../runtime/activity/HefuSignBox';
import { firstToTake } from '../runtime/runtime/giftOrder';
import { BindLSTip } from '../scrollHints';
import { LoginDays } from './LoginDays';

export class ManagerHefuSignIn extends LoginDays<Views['hefuzi2']> {
  static override readonly page: string = '3.52';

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
