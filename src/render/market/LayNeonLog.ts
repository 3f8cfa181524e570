/** Log of this round's deals and failed ones, with purchases and sales on separate pages. */

import { handler } from '#engine';
import { QualityDefine } from '#enmu/item/QualityDefine';
import { Logged, thingOf } from '#logic/entity/market';
import type { pbSecretMarketLogInfoSingle } from '#netData';
import { cStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { BindLSTip } from '../scrollHints';

/**
 * In the order of the tabs, as the selected index picks the page.
 */
const PAGES: readonly (readonly number[])[] = [
  [Logged.bought, Logged.cut, Logged.notBought],
  [Logged.sold, Logged.notSold],
];
const WORDS: Record<number, number> = {
  [Logged.bought]: 201203,
  [Logged.cut]: 201204,
  [Logged.notBought]: 201205,
  [Logged.sold]: 201206,
  [Logged.notSold]: 201207,
};
const MARKS = { agreed: '#3f9a5c', ranAway: '#cb192b' };
const [SUM, SIZE] = ['#8f4404', 24];

export class LayNeonLog extends MgrCmn<Views['NiHongJiLu']> {
  override leavesOthers = true;

  private Logs: readonly pbSecretMarketLogInfoSingle[] = [];

  constructor() {
    super(view('NiHongJiLu'));
  }

  /**
   * The logs must be set before `TurnOn`, because `Opened` draws from them.
   */
  OpenLay(logs: readonly pbSecretMarketLogInfoSingle[]) {
    this.Logs = logs;
    this.TurnOn();
  }

  override InitLay() {
    const { tabType, listLog, imgArrow } = this.uiView!;
    tabType.selectHandler = handler(this, this.draw);
    BindLSTip(listLog, imgArrow);
  }
  override Opened() {
    this.uiView!.tabType.selectedIndex = 0;
    // Drawn in any case, so that new logs appear even if the first tab was already selected.
    this.draw();
  }
  private draw() {
    const { tabType, listLog } = this.uiView!;
    // Without a selected tab the list is empty.
    const shown = PAGES[tabType.selectedIndex] ?? [];
    listLog.array = this.Logs.filter(({ eventtype }) => shown.includes(eventtype)).map(lineOf);
    listLog.scrollTo(0);
  }
}

/**
 * The two parameters change places: for `bought` and `cut`, `parm1` is the sum and `parm2` the
 * thing, and for the other events it is the reverse. This includes `notBought`, although it is
 * shown on the page of purchases.
 */
function lineOf({ eventtype, parm1, parm2 }: pbSecretMarketLogInfoSingle) {
  const isPurchase = eventtype === Logged.bought || eventtype === Logged.cut;
  const thing = thingOf(isPurchase ? parm2 : parm1)!;
  const name = cStr(thing.name, QualityDefine.GetColorByQua(thing.value), SIZE);
  const sum = cStr(`${isPurchase ? parm1 : parm2}`, SUM, SIZE);
  // The order has to match the places in the texts of `WORDS`: purchases begin with the sum, the
  // others end with it.
  const parts = isPurchase ? [sum, name, thing.price] : [name, thing.price, sum];
  // A deal that was `cut` still came about and keeps the green mark. Only the two failed kinds are
  // red.
  const hasRun = eventtype === Logged.notBought || eventtype === Logged.notSold;
  return {
    mark: { tint: hasRun ? MARKS.ranAway : MARKS.agreed },
    labDesc: { innerHTML: LT(WORDS[eventtype]!, parts) },
  };
}
