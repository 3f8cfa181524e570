/** The same window, opened where it says what the places bring. */

import { TipsClanBossRank } from './TipsClanBossRank';

const PRIZES = 1;

export class TipsClanBossRwd extends TipsClanBossRank {
  override BeforeTurnOn() {
    super.BeforeTurnOn();
    this.uiView!.tabPage.selectedIndex = PRIZES;
  }
}
