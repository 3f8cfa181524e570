/** The match of the city championship that is open for bets. */

import { GameValue, GlobalID } from '#enmu/GlobalID';
import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OperResult } from '#logic/cusCmd/adapters';
import { owned } from '#logic/data/owned';
import { ValueChangeType } from '#logic/data/ValueChangeType';
import { Versus } from '#logic/entity/championships';
import type {
  Messages,
  pbCLPopularity,
  pbClBetTotalSingle,
  pbClNoticeBetResult,
  pbClUpdateBetInfo,
  pbGJSFormationDetail,
  stCretValueChange,
} from '#netData';
import { RequestLock } from '../RequestLock';
import { TipMsg } from '../tips/TipMsg';
import { LayGuanJunBets } from './LayGuanJunBets';
import { type Bets, MatchPage } from './MatchPage';
import { lineUpsOf, type ShownMatch } from './matches';

/**
 * Combines the player's bet, the stakes on both sides and the coin balance into the page on which
 * bets are placed. Phase and matches come from GlobalRef.s_GJSMgr, while bets, stakes and line-ups
 * arrive here as messages of their own. Most handlers store their part and call redraw(), which
 * also renews the red dots, since these depend on canAct. Data may belong to another match than
 * the one displayed, so it is compared by fight number before use.
 */
const COIN = 7;
/**
 * Treated like success in coinsCame(), since the free coins are gone in both cases.
 */
const ALREADY_CLAIMED = 3;

export class MgrGuanJunGuess extends MatchPage {
  /**
   * Shared by betting and claiming, so the two requests hold each other back.
   */
  private readonly requestLock = new RequestLock();
  private popularity: pbCLPopularity | undefined;
  private bet: pbClBetTotalSingle | undefined;
  /** As last sent with a bet; undefined if the player's record is newer. */
  private coins: number | undefined;
  /** Free coins were claimed in this betting phase. */
  private hasClaimed = false;
  private teams: pbGJSFormationDetail | undefined;

  protected override takes(): Takes {
    return {
      '16.45': this.popularityChanged,
      '16.49': () => {
        // A new phase allows another claim.
        this.hasClaimed = false;
      },
      '16.56': this.answered,
      '16.57': (bets) => LayGuanJunBets.getMe().open(bets),
      '16.58': this.betChanged,
      '16.60': this.settled,
      '16.62': this.lineUpsCame,
      UIE_URes: this.amountChanged,
      GoResetLogin: this.playerLeaves,
    };
  }
  protected override results(): Results {
    return { '16.55': this.coinsCame };
  }
  private playerLeaves() {
    this.bet = this.popularity = this.teams = this.coins = undefined;
    this.hasClaimed = false;
  }

  // ---- server messages --------------------------------------------------------------------------

  private popularityChanged(popularity: pbCLPopularity) {
    this.popularity = popularity;
    // Stakes of another match are stored but not drawn.
    if (this.match()?.id === popularity.fightid) this.SyncPop(...this.pots);
  }
  private betChanged({ curbetcoin, betinfo }: pbClUpdateBetInfo) {
    this.coins = curbetcoin;
    // A null bet from the server clears the stored one.
    this.bet = betinfo ?? undefined;
    this.redraw();
  }
  private settled({ curbetcoin, betInfo }: pbClNoticeBetResult) {
    this.coins = curbetcoin;
    // Replaces only the player's part of the bet; the match and its stakes stay. Without a stored
    // bet there is nothing to attach it to, and just the balance is taken over.
    if (this.bet && betInfo) this.bet.betinfo = betInfo;
    this.redraw();
  }
  private answered({ errcode, curbetcoin }: Messages['16.56']) {
    TipMsg.StrErr('16.56', errcode);
    // After an error the previous balance stays.
    if (!errcode) this.coins = curbetcoin;
    this.redraw();
  }
  private coinsCame({ dwRet }: OperResult) {
    TipMsg.StrErr('16.55', dwRet);
    // Codes 0 and 3 end claiming for this phase. Any other code leaves the flag as it was, so the
    // player can try again.
    this.hasClaimed ||= !dwRet || dwRet === ALREADY_CLAIMED;
    this.redraw();
  }
  private amountChanged({ type }: stCretValueChange) {
    if (type !== ValueChangeType.VCT_JJ_POINTS) return;
    // Forgetting the sent balance makes bets() read the player's record again.
    this.coins = undefined;
    this.redraw();
  }
  private lineUpsCame(teams: pbGJSFormationDetail) {
    this.teams = teams;
    this.DrawUI();
  }
  private redraw() {
    this.DrawUI();
    GlobalRef.s_GJSMgr.ChkRD();
  }

  // ---- display ----------------------------------------------------------------------------------

  /** The player's bet on the displayed match. */
  private get own() {
    // A bet on an earlier match must not appear as a bet on the present one.
    const { betinfo, fightinfo } = this.bet ?? {};
    return fightinfo?.fightid === this.match()?.id ? betinfo : undefined;
  }
  private get pots(): [number, number] {
    const { fightid, attackersideval: left, enemysideval: right } = this.popularity ?? {};
    // Stakes sent for the displayed match win. Otherwise those stored with the bet are used, where
    // itemid holds the left side and itemcount the right: 300 and 200 give [300, 200].
    if (fightid && fightid === this.match()?.id) return [left!, right!];
    const { itemid = 0, itemcount = 0 } = this.bet?.popularity ?? {};
    return [itemid, itemcount];
  }
  private get canTake(): boolean {
    const { isBetting } = GlobalRef.s_GJSMgr;
    return isBetting && !!this.match() && !this.hasClaimed && !this.own?.gotcoin;
  }
  /** Whether the player can bet or claim coins. */
  get canAct(): boolean {
    // A missing bet and one of 0 coins both count as not placed. After claiming, this stays true
    // until a bet is made or the phase ends.
    return this.canTake || (GlobalRef.s_GJSMgr.isBetting && !!this.match() && !this.own?.betnum);
  }

  protected match(): ShownMatch | undefined {
    const { s_GJSMgr: page } = GlobalRef;
    const { fightinfo } = this.bet ?? {};
    // Prefers the match announced for bets and falls back to the one stored with the player's bet.
    return page.matchOf(Versus.bets) ?? (fightinfo ? page.shown(fightinfo) : undefined);
  }
  protected moment() {
    return GlobalRef.s_GJSMgr.moment();
  }
  protected override lineUps() {
    return lineUpsOf(this.teams, this.match());
  }
  protected override bets(): Bets {
    const { isBetting } = GlobalRef.s_GJSMgr;
    return {
      isOpen: isBetting,
      side: this.own?.betnum ? this.own.betonside : undefined,
      pots: this.pots,
      coin: COIN,
      coins: this.coins ?? owned(COIN),
      poor: ['16.56', 5],
      canTake: this.canTake,
      free: `免费领${GlobalID.getVal(GameValue.freeBetCoins)}`,
    };
  }

  // ---- actions ----------------------------------------------------------------------------------

  protected override placeBet(betside: number, betnum: number) {
    // Nothing is sent if the lock is refused, so a quick second tap doesn't place a second bet.
    if (this.requestLock.acquire()) this.send2svr('16.56', { betside, betnum });
  }
  protected override takeCoins() {
    if (this.requestLock.acquire()) this.send2svr('16.55');
  }
  protected override showRecords() {
    this.send2svr('16.57');
  }
  protected watch({ id }: ShownMatch) {
    GlobalRef.s_GJSMgr.askForFight(id);
  }
  protected showStatistics({ id }: ShownMatch) {
    GlobalRef.s_GJSMgr.askForFight(id, true);
  }
}
