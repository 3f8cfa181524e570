/** A match of the war god season, with bets. */

import { handler } from '#engine';
import { TypeOfFight } from '#enmu/battle';
import { VedioOperKind } from '#enmu/type';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { owned } from '#logic/data/owned';
import type { OnlyId } from '#logic/net/onlyId';
import type { pbWGFFightInfo, pbWGFQueryBet } from '#netData';
import { LT } from '#utils/StrUtils';
import { type Bets, MatchPage } from '../chapionship/MatchPage';
import { type ShownMatch, UNDECIDED } from '../chapionship/matches';
import { RequestLock } from '../RequestLock';
import { TipMsg } from '../tips/TipMsg';
import { LayCYBets } from './LayCYBets';
import { TipFightRec } from './TipFightRec';
import { shownMatch } from './warGodMatches';

/**
 * Shows one match with its fights and bets. look sets the match, and the methods that describe it
 * to the base page derive their answers from it and from the season in GlobalRef.s_KF_GodFight.
 * renew swaps in a newer copy of the same match. placeBet sends a bet, and its answer is added to
 * LayCYBets before the page is drawn again.
 */
const COIN = 14;
const BETTING = 100440;

/** Plays a recorded fight and returns to the season. */
const replay = (fight: OnlyId, source: number = VedioOperKind.VO_WGFight) =>
  GlobalRef.s_Video.replay(TypeOfFight.TF_WARGOD, fight, source);

export class LayCYVsInfo extends MatchPage {
  private info: pbWGFFightInfo | undefined;
  private readonly requestLock = new RequestLock();

  protected override takes(): Takes {
    return { '31.110': this.DrawUI };
  }
  /**
   * Gets the match that was bet on, because the page may show another one by the time the answer
   * arrives.
   */
  private answered({ errcode, newbetinfo }: pbWGFQueryBet, match: ShownMatch) {
    if (errcode) TipMsg.StrErr('31.108', errcode);
    else if (newbetinfo) {
      LayCYBets.getMe().add({ match, side: newbetinfo.betside, stake: newbetinfo.betnum });
    }
    this.DrawUI();
  }
  /** Updates the page when results have arrived. */
  renew(matches: readonly pbWGFFightInfo[]) {
    // The list covers one group, so the shown match may be missing from it and is then kept.
    this.info = matches.find(({ fightid }) => fightid === this.info?.fightid) ?? this.info;
    this.DrawUI();
  }

  look(info: pbWGFFightInfo) {
    this.info = info;
    if (this.isOpen) this.DrawUI();
    else this.TurnOn();
  }
  override InitLay() {
    super.InitLay();
    this.uiView!.cointips.purse = COIN;
  }
  override DrawUI() {
    super.DrawUI();
    // Messages and renew call this while the page is closed too.
    if (!this.isOpen) return;
    // The server doesn't send the total stakes.
    this.uiView!.boxPop.visible = false;
    // Also from old matches, so that players can read how all their bets have ended.
    this.uiView!.btnRecord.visible = true;
  }

  match(): ShownMatch | undefined {
    return this.info && shownMatch(this.info);
  }
  private get isPresent(): boolean {
    const { s_KF_GodFight: season } = GlobalRef;
    // Needs a match, so look has to come before anything that asks for this.
    const { period, roundindex } = this.info!;
    // The round of group 0 stands for all groups, as it does for isBetting and untilFights.
    return period === season.period && roundindex === season.GetRoundData(0)?.roundindex;
  }
  protected moment() {
    const { isBetting, untilFights: left } = GlobalRef.s_KF_GodFight;
    // A past round or a decided match shows neither a phase nor a countdown.
    if (!this.isPresent || this.match()?.winside !== UNDECIDED) return { phase: '', left: 0 };
    return { phase: isBetting ? LT(BETTING) : '本轮剩余', left };
  }
  /** Matches of this round, except byes, and old ones that the player has bet on. */
  protected override bets(): Bets | undefined {
    const match = this.match();
    const side = match && LayCYBets.getMe().sideIn(match);
    // Side 0 is a valid bet, so the side is compared with undefined instead of being tested for
    // truth. A match without a second side is a bye.
    if (!match?.sides[1] || !(this.isPresent || side !== undefined)) return undefined;
    return {
      isOpen: GlobalRef.s_KF_GodFight.isBetting && match.winside === UNDECIDED,
      side,
      pots: [0, 0],
      coin: COIN,
      coins: owned(COIN),
      poor: ['31.108', 1],
      canTake: false,
    };
  }
  protected override placeBet(winside: number, betnum: number) {
    const match = this.match();
    // The lock is tried last, so that a missing match or a stake of 0 doesn't take it.
    if (!match || !betnum || !this.requestLock.acquire()) return;
    this.send2svr('31.108', { fightid: match.id, betnum, winside }, (answer) =>
      this.answered(answer, match),
    );
  }
  protected override showRecords() {
    LayCYBets.getMe().TurnOn();
  }

  private get fights() {
    // Sections whose record id is 0 have nothing to replay.
    return (this.info?.sectioninfos ?? []).filter(({ fightrecord }) => Number(fightrecord));
  }
  protected override canWatch(): boolean {
    return this.fights.length > 0;
  }
  protected watch() {
    TipFightRec.getMe().open({ info: this.info!, play: handler(null, replay) });
  }
  protected showStatistics() {
    // Takes the last recorded fight. There has to be one, which is what canWatch tells.
    replay(this.fights.at(-1)!.fightrecord, VedioOperKind.VO_Status);
  }
}
