/** The normal rollback. One a month is free, and for the family of the week all are. */

import { LimitHuiTuiDef } from '#enmu/hddef';
import type { Takes } from '#frame/Notice';
import type { OperResult } from '#logic/cusCmd/adapters';
import { CardUtils } from '#logic/entity/CardUtils';
import { familyOfWeek, freeTimes } from '#logic/entity/rollback';
import { serverSeconds } from '#utils/player';
import { type Taps, type Views, view } from '#views';
import { LayGotItm } from '../../item/LayGotItm';
import { asItem, heroAsItem } from './heroItems';
import { MgrCardHuiTuiChoose } from './MgrCardHuiTuiChoose';
import { RollbackPage } from './RollbackPage';

/** Item type of heroes, which are shown one by one. */
const HERO = 7;

/**
 * Adds to the shared page a second way to pick a hero, limited to the family of the week, and a
 * monthly counter. Both counters are set from message 2.12 and from the reply to a successful
 * rollback, and aren't incremented locally.
 */
export class MgrHeroHuiTui extends RollbackPage<Views['yingxiongshendianzi3']> {
  protected readonly page = 1;
  protected readonly type = LimitHuiTuiDef.LHTD_Normal;
  protected readonly rules = 210014;
  /** Number of rollbacks this month. */
  MouthCnt = 0;

  constructor() {
    super(view('yingxiongshendianzi3'));
  }
  protected override takes(): Takes {
    return {
      ...super.takes(),
      '2.12': ({ rollbackfreecount, monthbacktime }) => {
        this.freecount = rollbackfreecount;
        this.MouthCnt = monthbacktime;
        this.update();
      },
    };
  }

  protected get times(): string {
    // Clamped because the used count can exceed the allowance: with 1 allowed and 3 used, the text
    // shows 0/1 rather than -2/1.
    const free = Math.max(0, freeTimes(this.type) - this.freecount);
    const guest = CardUtils.getNameBySign(this.familyOfWeek);
    return `本月已回退${this.MouthCnt}次 · 免费 ${free}/${freeTimes(this.type)} · 本周${guest}全免`;
  }

  private get familyOfWeek(): number {
    // Derived from server time on each read, so nothing has to be reset when the week changes.
    return familyOfWeek(serverSeconds());
  }
  protected override taps(): Taps<'yingxiongshendianzi3'> {
    return { ...super.taps(), btnOwn: this.chooseOfFamily };
  }
  private chooseOfFamily() {
    // Has to be set before the list opens, since its filter compares each hero's `Sign` with this
    // value while drawing.
    MgrCardHuiTuiChoose.getMe().ZhuanShuSign = this.familyOfWeek;
    this.choose(LimitHuiTuiDef.LHTD_ZhuanShu);
  }

  /** Shows the hero and the refund, whichever page was used. */
  protected succeeded(result: OperResult) {
    const { nParam1, nParam3, nParam4, nParam6, operItems, errItems } = result;
    this.freecount = nParam4;
    // The monthly count is taken over only when `nParam3` is 0; otherwise it keeps its value.
    if (!nParam3) this.MouthCnt = Number(nParam6);
    // `operItems` and `errItems` run in parallel: the count for an id is at the same position in
    // the other array. A hero entry with count 3 becomes three entries of 1, while other goods
    // stay one entry with their full count.
    const goods = operItems.flatMap((id, at) => {
      const item = asItem(Number(id), Number(errItems[at]));
      const isHero = item.baseInfo?.type === HERO;
      return isHero ? Array.from({ length: item.dwCount }, () => asItem(Number(id), 1)) : [item];
    });
    LayGotItm.getMe().OpenLay([heroAsItem(Number(nParam1)), ...goods], { isRefund: true });
  }
}
