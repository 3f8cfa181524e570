/** The player's bets on the city championship. */

import { handler } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { pbClMyAllBetInfo } from '#netData';
import { BetsWindow } from './BetsWindow';
import { localMatch } from './matches';

/**
 * Turns the server's bet entries into the window's rows. Where a match is kept, its row gets a
 * handler that closes the window and requests the fight.
 */
export class LayGuanJunBets extends BetsWindow<pbClMyAllBetInfo> {
  protected shown() {
    return this.m_Data!.betinfos.flatMap(({ betinfo, fightinfo }) => {
      // An empty array adds nothing to flatMap's result, so an entry without a stake or fight gets
      // no row.
      if (!betinfo?.betnum || !fightinfo) return [];
      const match = localMatch(fightinfo, betinfo.close);
      const { betonside: side, betnum: stake } = betinfo;
      return {
        match,
        side,
        stake,
        watch: match.isKept ? handler(this, this.watch, [match.id]) : undefined,
      };
    });
  }
  private watch(id: number) {
    this.TurnOff();
    GlobalRef.s_GJSMgr.askForFight(id);
  }
}
