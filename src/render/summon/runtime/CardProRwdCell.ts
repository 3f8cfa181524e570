/** A reward for a number of recruits, with the progress since the previous one. */

import { Box } from '#engine';
import { QueryType } from '#enmu/cmn/QueryType';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { Row } from '#logic/tables/CmnTable';

export interface RecruitStep {
  row: Row<'zhaomujindu_cp'>;
  hasget: boolean;
  /** Whether the number is reached. */
  canget: boolean;
  /** The number required by the previous step. */
  precnt: number;
}

const REACHED = '#1c6b40';
const AHEAD = '#7a5140';

export class CardProRwdCell extends Box {
  private step: RecruitStep | null = null;

  created() {
    this.getChildByName('take')!.on('click', this, this.take);
  }

  /**
   * An empty step is remembered but changes nothing on display.
   */
  protected override showData(step: RecruitStep | null) {
    this.step = step;
    if (!step) return;
    const { row, hasget, canget, precnt } = step;
    // Progress within this step alone: with 10 required before, 30 here and 15 recruits so far, it
    // is (15 - 10) / (30 - 10) = 0.25.
    const way = (GlobalRef.s_SummonLimit.count - precnt) / (row.pro - precnt);
    // A reached step is always full. One whose predecessor is not reached yet would come out
    // negative and is held at 0, which also hides the bar.
    const share = canget ? 1 : Math.max(0, way);
    const isReady = canget && !hasget;
    this.fillChildren({
      item: { dataSource: row.rwd[0], gray: hasget },
      take: { visible: isReady },
      imgpro: { width: this.width * share, visible: share > 0 },
      cnt: { text: `${row.pro}`, color: canget ? REACHED : AHEAD },
      tip: { visible: isReady },
    });
  }

  /**
   * The button shows only for a reached step that has not been claimed, so `step` is set here.
   */
  private take() {
    const thequerytype = QueryType.QT_TLChouka_GetAward;
    GlobalRef.send2svr('2.7', { thequerytype, parm1: this.step!.row.id });
  }
}
