/** The same window, opened on the page with the prizes. */

import { TipsClanBossRank } from './TipsClanBossRank';

const PRIZES = 1;

export class TipsClanBossRwd extends TipsClanBossRank {
  override BeforeTurnOn() {
    super.BeforeTurnOn();
    this.uiView!.tabPage.selectedIndex = PRIZES;
  }
}
