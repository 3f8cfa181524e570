/** Packs for the season's recruiting. */

import { Ease, Tween } from '#engine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GetLB } from '#logic/tables/CmnTable';
import { type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { inPlace } from '../runtime/runtime/giftOrder';
import { BindLSTip } from '../scrollHints';
import type { LimitGift } from './runtime/RTLimitGiftBox';

/** Slide-in animation of the first rows, in ms. */
const COMING_IN = 6;
const SLIDE_MS = 150;
const NEXT_MS = 50;
const ROW = 130;

/**
 * Rows come from the table by `group`, purchase counts from `s_SummonLimit`; both are joined anew
 * at each redraw.
 */
export class SummonTimeLimitGift extends MgrCmn<Views['XianZhaoLiBao']> {
  override leavesOthers = true;

  private group = 0;

  constructor() {
    super(view('XianZhaoLiBao'));
  }

  protected override takes(): Takes {
    return { '28.29': this.dayEnds };
  }

  /**
   * The group has to be stored first, since `DrawUI` selects its rows by it. A closed page needs
   * no drawing here, because `BeforeTurnOn` does it.
   */
  openLay(group: number) {
    this.group = group;
    if (this.isOpen) this.DrawUI();
    else this.TurnOn();
  }

  override InitLay() {
    const lay = this.uiView!;
    BindLSTip(lay.listgift, lay.imgTipDown);
  }
  override BeforeTurnOn() {
    this.DrawUI();
  }
  override Opened() {
    const { listgift } = this.uiView!;
    listgift.scrollTo(0);
    listgift.cells.slice(0, COMING_IN).forEach((cell, i) => {
      // Cells rise from one row below their place: the sixth starts after 5 * 50 = 250 ms and
      // arrives at 400 ms.
      Tween.from(cell, { alpha: 0, y: cell.y + ROW }, SLIDE_MS, {
        ease: Ease.backOut,
        delay: i * NEXT_MS,
      });
    });
  }

  DrawUI() {
    const { buyTimes } = GlobalRef.s_SummonLimit;
    // Without purchase counts nothing can be offered correctly, so the list is left as it is.
    if (!buyTimes) return;
    const rows = GetLB('zhaomulibao_cp').where({ group: this.group });
    const gifts: LimitGift[] = rows.map((tpl) => {
      // Packs without an entry were not bought yet. With a limit of 3 and a count of 1,
      // `leftCount` is 2.
      const count = buyTimes.find(({ itemid }) => itemid === tpl.index)?.itemcount ?? 0;
      return { tpl, count, leftCount: tpl.limit - count };
    });
    const { listgift } = this.uiView!;
    // The check of `limit` keeps packs with a limit of 0 on offer, although their `leftCount` is
    // never above 0.
    const isSoldOut = ({ tpl, leftCount }: LimitGift) => tpl.limit > 0 && leftCount <= 0;
    listgift.array = inPlace(listgift, gifts, {
      rank: (gift) => Number(isSoldOut(gift)),
      canTake: (gift) => !isSoldOut(gift),
      key: ({ tpl }) => tpl,
    });
  }
}
