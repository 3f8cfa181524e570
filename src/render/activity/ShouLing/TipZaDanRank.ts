/** Prizes of the ranking by smashed eggs. */

import { prizes } from '#logic/entity/donors';
import { LT } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { TipsCmn } from '../../tips/TipsCmn';
import { prizeBands } from '../../windows/RankingWindow';

const TITLE = 280720;
/** The ranking across cities; that of the own city has the same prizes. */
const RANKING = 58;

export class TipZaDanRank extends TipsCmn<Views['prizeWindow']> {
  constructor() {
    super(view('prizeWindow'), false);
  }

  override Draw() {
    const { labTitle, listPrize } = this.uiView!;
    labTitle.text = LT(TITLE);
    listPrize.array = prizeBands(prizes(RANKING).map(({ rank, rwds }) => [rank, rwds]));
  }
}
