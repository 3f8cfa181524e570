/**
 * Signing in, with a gift for each day of the month. Payments on the same day allow claiming it up
 * to two more times.
 */

import { handler } from '#engine';
import type { Takes } from '#frame/Notice';
import { GlobalData } from '#logic/data/GlobalData';
import { thingsOf } from '#logic/entity/ItemTool';
import { signInGifts } from '#logic/entity/signIn';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import type { Row } from '#logic/tables/CmnTable';
import type { pbSignInInfo } from '#netData';
import { getBit } from '#utils/bits';
import { type Views, view } from '#views';
import { onPick } from '../runtime/onPick';
import { BindLSTip } from '../scrollHints';
import { WelfarePage } from './WelfarePage';

/** Types of claims. */
const NORMAL = 1;
const PAID = 2;

export class MgrQianDao extends WelfarePage<Views['fuli1']> {
  private state: pbSignInInfo | undefined;

  constructor() {
    super(view('fuli1'), 'sign');
  }

  protected override takes(): Takes {
    return { ...super.takes(), '13.19': this.sync };
  }
  private sync(state: pbSignInInfo) {
    this.state = state;
    this.refresh();
  }

  private get days(): Row<'qiandaojiangli_cp'>[] {
    return signInGifts(GlobalData.data.SvrOpenDay);
  }
  /** How often the gift of a day was claimed, and how often it can be. */
  private claimsOf(day: number) {
    const { state } = this;
    if (!state) return { taken: 0, open: 0 };
    const count = (masks: readonly number[]) => masks.filter((mask) => getBit(mask, day)).length;
    const { signinprizelog, signinrechargeprizelog, signinrechargeprizelogMore } = state;
    return {
      taken: count([signinprizelog, signinrechargeprizelog, signinrechargeprizelogMore]),
      open:
        Number(day <= state.monthlogindays) +
        count([state.signinrechargelog, state.signinrechargelogMore]),
    };
  }

  /** The third claim doesn't set a dot, as it isn't urgent. */
  hasGift(): boolean {
    return this.days.some(({ index }) => {
      const { taken, open } = this.claimsOf(index);
      return taken < Math.min(open, 2);
    });
  }

  override InitLay() {
    const { listRwd, Arrows } = this.uiView!;
    onPick(listRwd, handler(this, this.checkSign));
    BindLSTip(listRwd, Arrows);
  }
  protected draw() {
    const canPay = PlatformInterface.getMe().canPay();
    this.uiView!.labTimes.text = canPay ? '每天一次，当天充值再领两次' : '每天一次，按天领取';
    this.uiView!.listRwd.array = this.days.map(({ index, rwd1 }) => {
      const { taken, open } = this.claimsOf(index);
      const [item] = thingsOf(rwd1);
      return { day: `第${index}天`, item: item!, taken, canTake: taken < open };
    });
  }

  private checkSign(at: number) {
    const { index } = this.days[at]!;
    const type = this.claimsOf(index).taken ? PAID : NORMAL;
    this.send2svr('13.18', { type, days: index });
  }
}
