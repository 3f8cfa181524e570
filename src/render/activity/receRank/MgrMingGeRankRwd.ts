/** Prizes and current ranking of the race for divinations. */

import type { Takes } from '#frame/Notice';
import { boardOf } from '#logic/entity/races';
import { CmnTable } from '#logic/tables/CmnTable';
import { RankingWindow } from '../../windows/RankingWindow';
import { RaceBoard } from './RaceBoard';

/**
 * Finds the race by its board number and feeds a general ranking window with it. The window opens
 * on the prizes and then requests the ranking, and shown converts the board's state into what the
 * base class displays.
 */
const FATES = 25;
const PRIZES = 1;

export class MgrMingGeRankRwd extends RankingWindow {
  private readonly board = new RaceBoard(this);

  protected override takes(): Takes {
    return {
      '16.2': (body) => {
        // The answer is taken first, so that it is stored even while the window is closed.
        if (this.board.take(body) && this.isOpen) this.redraw();
      },
    };
  }
  private get race() {
    return CmnTable.GetLBList('hdmain_cp_utf8').find((one) => boardOf(one) === FATES)!;
  }

  override BeforeTurnOn() {
    super.BeforeTurnOn();
    this.uiView!.tabPage.selectedIndex = PRIZES;
  }
  override Opened() {
    super.Opened();
    this.board.ask(this.race);
  }

  protected shown() {
    const { rows, own, prizes, won, step } = this.board.state(this.race);
    // Shows the extra prize together with the regular one.
    const all = prizes.map(({ extra, ...prize }) => ({
      ...prize,
      rwds: extra ? `${prize.rwds}|${extra}` : prize.rwds,
    }));
    // Without a place in the ranking nothing is won, and the goods are an empty text.
    return { title: this.race.name, rows, own, prizes: all, won: won?.goods ?? '', when: step };
  }
}
