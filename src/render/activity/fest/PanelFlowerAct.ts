/** Prizes of the flower contest. */

import { handler } from '#engine';
import { RankEm } from '#enmu/rank';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { prizes } from '#logic/entity/donors';
import { type Views, view } from '#views';
import { TipsCmn } from '../../tips/TipsCmn';
import { prizeBands } from '../../windows/RankingWindow';
import { GetTimeShowMod } from '../timeLeft';

/** The rankings by flowers given and by charm received. */
const boards: Record<number, { board: number; title: string }> = {
  1: { board: RankEm.RankEm_XianHua, title: '鲜花榜奖励' },
  2: { board: RankEm.RankEm_Meili, title: '魅力榜奖励' },
};

/**
 * Lists the prizes of one ranking, chosen by the type given on opening, above the time left. Draw
 * starts the countdown of s_Rose, which reports to showTime, and Closed ends it.
 */
export class PanelFlowerAct extends TipsCmn<Views['flowerPrizes'], { type: number }> {
  constructor() {
    super(view('flowerPrizes'));
  }

  override Draw() {
    // A type other than 1 or 2 falls back to the ranking by flowers given.
    const { board, title } = boards[this.m_Data!.type] ?? boards[1]!;
    const { labTitle, listPrize } = this.uiView!;
    labTitle.text = title;
    listPrize.array = prizeBands(prizes(board).map(({ rank, rwds }) => [rank, rwds]));
    GlobalRef.s_Rose.RenderUI(handler(this, this.showTime));
  }
  override Closed() {
    // The clock belongs to s_Rose and not to this window, so it would go on reporting to showTime
    // after closing.
    GlobalRef.s_Rose.rest();
  }

  showTime(left: number) {
    const { str, isShort } = GetTimeShowMod(left);
    Object.assign(this.uiView!.labTime, { text: str, state: !isShort });
  }
}
