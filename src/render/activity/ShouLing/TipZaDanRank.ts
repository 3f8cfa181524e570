/** Prizes of the ranking by smashed eggs. */

import type { Activity } from '#logic/entity/activities';
import { bandsOf } from '#logic/entity/races';
import { type Views, view } from '#views';
import { TipsCmn } from '../../tips/TipsCmn';
import { prizeBands } from '../../windows/RankingWindow';

export class TipZaDanRank extends TipsCmn<Views['prizeWindow'], Activity> {
  constructor() {
    super(view('prizeWindow'), false);
  }

  override Draw() {
    const { labTitle, listPrize } = this.uiView!;
    labTitle.text = '彩蛋榜奖励';
    // Each band is passed as a pair in the order rank, then rwds, since prizeBands is given pairs
    // rather than objects. The bands come from the activity the window was opened with.
    listPrize.array = prizeBands(bandsOf(this.m_Data!).map(({ rank, rwds }) => [rank, rwds]));
  }
}
