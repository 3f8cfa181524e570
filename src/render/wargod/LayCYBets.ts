/** The player's bets on the war god season. */

import { GameValue } from '#enmu/GlobalID';
import type { Takes } from '#frame/Notice';
import type { pbWGFSyncPlayerData } from '#netData';
import { BetsWindow } from '../chapionship/BetsWindow';
import { contender, type ShownMatch, sideOrNone } from '../chapionship/matches';
import type { PlacedBet } from '../runtime/kfgj/KfgjRecCell';
import { titleOf } from './warGodMatches';

type Simple = pbWGFSyncPlayerData['simpleinfos'][number];

/**
 * The message has only name, head and frame of a side, so power and shape are 0.
 */
const sideOf = (name: string, headId: number, frameId: number) =>
  contender({ name, headId, frameId, isMe: false, power: 0, shape: 0 }, {});

/**
 * Builds a match in the form the shared window shows. Period and round come from the bet, and the
 * period is also used as the stage.
 */
function matchOf(match: Simple, period: number, round: number): ShownMatch {
  const { fightid: id, winside, odds, attackername, attackerheadid, attackerheadframeid } = match;
  return {
    id,
    stage: period,
    round,
    group: 0,
    place: 0,
    title: titleOf({ period, round }),
    winside: sideOrNone(winside),
    odds,
    evenOdds: GameValue.warGodOdds,
    sides: [
      sideOf(attackername, attackerheadid, attackerheadframeid),
      sideOf(match.enemyname, match.enemyheadid, match.enemyheadframeid),
    ],
  };
}

export class LayCYBets extends BetsWindow<void> {
  /** Newest first. */
  private placed: readonly PlacedBet[] = [];

  protected override takes(): Takes {
    return { '31.110': this.sync };
  }
  private sync({ betinfos, simpleinfos }: pbWGFSyncPlayerData) {
    // Replaces the whole list. A bet names its match only by `fightid`, so the match is looked up
    // in the same message, and a bet without one is left out.
    this.placed = betinfos.flatMap(({ fightid, period, round, betside: side, betnum: stake }) => {
      const match = simpleinfos.find((one) => one.fightid === fightid);
      return match ? [{ match: matchOf(match, period, round), side, stake }] : [];
    });
    this.redraw();
  }
  /** Adds a bet that the server has accepted, and may have listed already. */
  add(bet: PlacedBet) {
    // Keeps one bet per match, the new one in front: adding a bet on match 4 to those on 7 and 4
    // gives 4, 7.
    this.placed = [bet, ...this.placed.filter(({ match }) => match.id !== bet.match.id)];
    this.redraw();
  }
  /** The side of a match that the player has bet on. */
  sideIn({ id }: ShownMatch): number | undefined {
    // Is `undefined` without a bet on this match.
    return this.placed.find(({ match }) => match.id === id)?.side;
  }

  protected shown() {
    return this.placed;
  }
}
