/** Prizes of the ranking by smashed eggs. */

import { prizes } from '#logic/entity/donors';
import { type Views, view } from '#views';
import { TipsCmn } from '../../tips/TipsCmn';
import { prizeBands } from '../../windows/RankingWindow';

/** The ranking across cities; that of the own city has the same prizes. */
const RANKING = 58;

export class TipZaDanRank extends TipsCmn<Views['prizeWindow']> {
  constructor() {
    super(view('prizeWindow'), false);
  }

  override Draw() {
    const { labTitle, listPrize } = this.uiView!;
    labTitle.text = '彩蛋榜奖励';
    listPrize.array = prizeBands(prizes(RANKING).map(({ rank, rwds }) => [rank, rwds]));
  }
}
