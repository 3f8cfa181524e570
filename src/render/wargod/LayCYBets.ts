/** The player's bets on the war god season. */

import type { Takes } from '#frame/Notice';
import type { pbWGFSyncPlayerData } from '#netData';
import { BetsWindow } from '../chapionship/BetsWindow';
import { contender, type ShownMatch } from '../chapionship/matches';
import { titleOf } from './warGodMatches';

type Simple = pbWGFSyncPlayerData['simpleinfos'][number];

const sideOf = (name: string, headId: number, frameId: number) =>
  contender({ name, headId, frameId, isMe: false, power: 0, shape: 0 }, {});

function matchOf(match: Simple, period: number, round: number): ShownMatch {
  const { fightid: id, winside, odds, attackername, attackerheadid, attackerheadframeid } = match;
  return {
    id,
    stage: period,
    round,
    group: 0,
    place: 0,
    title: titleOf({ period, round }),
    winside,
    odds,
    sides: [
      sideOf(attackername, attackerheadid, attackerheadframeid),
      sideOf(match.enemyname, match.enemyheadid, match.enemyheadframeid),
    ],
  };
}

export class LayCYBets extends BetsWindow<pbWGFSyncPlayerData> {
  private bets: pbWGFSyncPlayerData | undefined;

  protected override takes(): Takes {
    return {
      '31.110': (bets: pbWGFSyncPlayerData) => {
        this.bets = bets;
        this.redraw();
      },
    };
  }
  protected shown() {
    const { betinfos = [], simpleinfos = [] } = this.bets ?? {};
    return betinfos.flatMap(({ fightid, period, round, betside: side, betnum: stake }) => {
      const match = simpleinfos.find((one) => one.fightid === fightid);
      if (!match) return [];
      return { match: matchOf(match, period, round), side, stake };
    });
  }
}
