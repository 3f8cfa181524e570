/** The player's bets on the cross-server championship. */

import { handler } from '#engine';
import type { OnlyId } from '#logic/net/onlyId';
import type { stReturnCrsChampionGuesslog } from '#netData';
import { BetsWindow } from '../BetsWindow';
import { replay } from './AcrossMatchPage';
import { loggedMatch } from './acrossMatches';

export class ManagerCsChapionRecord extends BetsWindow<stReturnCrsChampionGuesslog> {
  protected shown() {
    // An entry without a log or with a stake of 0 returns an empty array, which flatMap drops; the
    // rest yield one row apiece. A row gets a handler for watching if its fight id converts to a
    // number other than 0.
    const placed = this.m_Data!.logs.flatMap(({ stLog, side, nVal: stake }) => {
      if (!stLog || !stake) return [];
      return {
        match: loggedMatch(stLog),
        side,
        stake,
        watch: Number(stLog.fightId) ? handler(this, this.watch, [stLog.fightId]) : undefined,
      };
    });
    return placed.sort((a, b) => b.match.id - a.match.id);
  }
  private watch(fight: OnlyId) {
    this.TurnOff();
    replay(fight);
  }
}
