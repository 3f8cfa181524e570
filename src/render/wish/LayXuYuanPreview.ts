/** Heroes and rates of each pond. */

import { handler } from '#engine';
import { GlobalData } from '#logic/data/GlobalData';
import { chancesIn } from '#logic/entity/wishes';
import { cStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { BindLSTip } from '../scrollHints';
import { fillSection } from '../summon/odds';

/**
 * Stars of the upper section; the lower one shows `BEST - 1`, so 4.
 */
const BEST = 5;

const ALTOGETHER = 101770;
const GREY = '#8a7a70';
const GREEN = '#1c6b40';
const SIZE = 22;

export class LayXuYuanPreview extends MgrCmn<Views['longshenjitan3']> {
  override leavesOthers = true;

  private selidx = 0;

  constructor() {
    super(view('longshenjitan3'));
  }

  /**
   * If open, changing the tab leads to `choose`, which draws. If closed, `BeforeTurnOn` applies
   * the stored index.
   */
  OpenType(tab: number) {
    this.selidx = tab;
    if (this.isOpen) this.uiView!.tabType.selectedIndex = tab;
    else this.TurnOn();
  }

  override InitLay() {
    const lay = this.uiView!;
    lay.tabType.selectHandler = handler(this, this.choose);
    BindLSTip(lay.pShow, lay.imgArrow);
  }
  /**
   * Assigning the index a tab already has is no change to react to, so that case draws directly.
   * Otherwise the assignment draws through `choose`.
   */
  override BeforeTurnOn() {
    const { tabType } = this.uiView!;
    if (tabType.selectedIndex === this.selidx) this.DrawUI();
    else tabType.selectedIndex = this.selidx;
  }
  private choose(tab: number) {
    this.selidx = tab;
    this.DrawUI();
  }

  DrawUI() {
    const { box5, box4, list5, list4, oppo1, oppo2, pShow } = this.uiView!;
    const chances = chancesIn(this.selidx, GlobalData.data.SvrOpenDay);
    const ofStars = (stars: number) =>
      chances
        .filter(({ star }) => star === stars)
        .map((tpl) => ({
          dwBaseId: tpl.cardid,
          dwCount: tpl.num,
          tpl: { ...tpl, count: tpl.num },
        }));
    const best = ofStars(BEST);
    // `oppo` counts hundredths of a percent: a sum of 250 gives 2.5, shown as "2.50%", and the
    // other label gets "97.50%". That second figure is the remainder to 100, not a sum over the
    // four-star heroes.
    const share = best.reduce((sum, { tpl }) => sum + tpl.oppo, 0) / 100;
    oppo1.innerHTML = shareOf(share);
    oppo2.innerHTML = shareOf(100 - share);
    fillSection(box5, list5, best);
    fillSection(box4, list4, ofStars(BEST - 1));
    pShow.refresh();
    pShow.scrollTo(0, 0);
  }
}

/**
 * Two coloured pieces of rich text, the caption and then the percentage with two decimals, for use
 * as `innerHTML`.
 */
const shareOf = (percent: number) =>
  cStr(LT(ALTOGETHER), GREY, SIZE) + cStr(`${percent.toFixed(2)}%`, GREEN, SIZE);
