/** A difficulty level of a daily dungeon: completed ones can be swept, the next one is fought. */

import { Box, type Handler } from '#engine';
import { GlobalData } from '#logic/data/GlobalData';
import { thingsOf } from '#logic/entity/ItemTool';
import type { Row } from '#logic/tables/CmnTable';
import { LT, recommendedPower, StrUtils } from '#utils/StrUtils';

export interface Difficulty {
  tpl: Row<'richangins_cp_utf8'>;
  pass: boolean;
  next: boolean;
  /** The highest available level. */
  commend: boolean;
  enter: Handler;
}

const FIGHT = 100469;

/**
 * Banner colours by difficulty, counted from 1. Difficulty 5 takes the last one, and 6 starts
 * over, as (6 - 1) % 5 is 0.
 */
const COLOURS = ['#4faf74', '#4a86d0', '#9a62d8', '#e08a34', '#d8504c'];
const LATER = '#8d8490';

export class RTDayIns extends Box {
  created() {
    // Both buttons run the same handler, which isn't told which of them was tapped.
    for (const name of ['sweep', 'fight']) {
      this.getChildByName(name)!.on('click', this, this.enter);
    }
  }

  protected override showData(one: Difficulty | null) {
    if (!one) return;
    const { tpl, pass, next, commend } = one;
    // Still behind an earlier difficulty: the cell is pale, has no button and names the one to
    // complete first, so difficulty 4 asks for 3.
    const isLater = !pass && !next;
    // Matters only for the level to be fought: its button is disabled and shows the required level
    // instead. A completed level can be swept regardless. Reaching `enterLev` exactly is enough.
    const isTooLow = GlobalData.MyLev() < tpl.enterLev;
    // A level that the player can't enter yet isn't recommended.
    const isBest = commend && !(next && isTooLow);
    this.fillChildren({
      light: { visible: isBest },
      ground: { visible: !isBest, skin: `ui/baseImg/row${isLater ? '_pale' : ''}.png` },
      banner: { tint: isLater ? LATER : COLOURS[(tpl.diff - 1) % COLOURS.length] },
      number: tpl.diff,
      listRwd: {
        array: thingsOf(tpl.rwd),
        alpha: isLater ? 0.6 : 1,
      },
      zhanLi: next ? recommendedPower(Number(tpl.tuiJianCp)) : '',
      reqCP: isLater ? `先通过难度${tpl.diff - 1}` : '',
      sweep: { visible: pass },
      fight: {
        visible: next,
        disabled: isTooLow,
        label: isTooLow ? StrUtils.ToLev(tpl.enterLev) : LT(FIGHT),
      },
      commend: { visible: isBest },
    });
  }

  /**
   * The data is read at the time of the tap, so a cell that was filled again runs the handler of
   * the level it shows now.
   */
  private enter() {
    (this.dataSource as Difficulty).enter.run();
  }
}
