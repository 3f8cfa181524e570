/** The match of the cross-server championship that is open for bets. */

import { KFGuanJunOpType } from '#enmu/type';
import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OperResult } from '#logic/cusCmd/adapters';
import type { pbGJSFormationDetail, stReturnCrsChampionGuessInfo } from '#netData';
import { RequestLock } from '../../RequestLock';
import { TipMsg } from '../../tips/TipMsg';
import type { Bets } from '../MatchPage';
import { lineUpsOf, type ShownMatch, sideOrNone, UNDECIDED } from '../matches';
import { AcrossMatchPage, COIN } from './AcrossMatchPage';
import { briefedMatch } from './acrossMatches';

export class MgrKFGuanjunGuess extends AcrossMatchPage {
  private readonly requestLock = new RequestLock();
  /**
   * The match with its bets comes from SyncGuessData, the formations from 31.91. Both are dropped
   * at a new login, because they belong to the former player's session.
   */
  private info: stReturnCrsChampionGuessInfo | undefined;
  private teams: pbGJSFormationDetail | undefined;

  protected override takes(): Takes {
    return {
      '31.91': (teams) => {
        this.teams = teams;
      },
      GoResetLogin: () => {
        this.info = this.teams = undefined;
      },
    };
  }
  protected override results(): Results {
    return { '31.103': this.answered };
  }
  /** If only the result code arrives, the bet is requested. */
  private answered({ dwRet }: OperResult) {
    TipMsg.StrErr('31.103', dwRet);
    if (!dwRet) GlobalRef.s_KF_Chapion.ask(KFGuanJunOpType.RecGuess);
  }

  /**
   * MgrKFGuanjunRace passes 31.100 on to this method. The info has to be stored before the calls
   * below: DrawUI shows it, and redDot() comes back through canBet to hasBetIn, which reads it.
   */
  SyncGuessData(info: stReturnCrsChampionGuessInfo) {
    this.info = info;
    if (info.nNewResVal) TipMsg.message(`送你${info.nNewResVal}天梯积分`);
    this.DrawUI();
    GlobalRef.s_KF_Chapion.redDot();
  }
  hasBetIn(stage: number, round: number): boolean {
    const { briefing, info } = this;
    // The info may still be about an earlier round than the one asked for; a bet placed there
    // doesn't count, so a new round is open for a bet again. A briefing exists only with an info,
    // which makes the info! in the next line hold.
    const isCurrent = briefing?.stage === stage && briefing.round === round;
    return isCurrent && sideOrNone(info!.myside) !== UNDECIDED;
  }

  protected get briefing() {
    return this.info?.briefinginfo ?? undefined;
  }
  match(): ShownMatch | undefined {
    return this.briefing && briefedMatch(this.briefing, this.info!.winside);
  }
  protected override lineUps() {
    return lineUpsOf(this.teams, this.match());
  }
  protected override bets(): Bets {
    const { myside, leftval, rightval, nResVal: coins, winside } = this.info!;
    // UNDECIDED stands for no bet here, and becomes undefined for the page. The same value as
    // winside means that the match has no winner yet, which betting requires besides the right
    // phase.
    const side = sideOrNone(myside);
    return {
      isOpen: GlobalRef.s_KF_Chapion.isBetting && sideOrNone(winside) === UNDECIDED,
      side: side === UNDECIDED ? undefined : side,
      pots: [leftval, rightval],
      coin: COIN,
      coins,
      poor: ['31.103', 5],
      canTake: false,
    };
  }

  protected override placeBet(side: number, nval: number) {
    // While the lock can't be acquired, a further tap sends nothing, so a double tap doesn't stake
    // twice.
    if (!this.requestLock.acquire()) return;
    this.send2svr('31.103', { side, nval, battleTmpId: this.match()!.id });
  }
  protected override showRecords() {
    // No callback: the window with the bets is opened by MgrKFGuanjunRace when 31.101 arrives.
    GlobalRef.s_KF_Chapion.ask(KFGuanJunOpType.OpGuess);
  }
}
