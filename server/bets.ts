/**
 * Bets on one match per tournament round. Each mode names that match and reports its result:
 *
 *   const bets = betsOf('cup', 7);           // 7: the currency of the stakes
 *   bets.begin(world);                       // a new tournament, drops old bets
 *   bets.open(world, match.id);              // a round accepts bets
 *   bets.place(player, side, 20, REFUSALS);  // in a request handler
 *   bets.close(world);                       // when the fights begin
 *   bets.settle(world, match);               // pays the winners by the match's odds
 *
 * Residents bet as well: `cheer` adds to both pools while betting is open.
 */

import { GameValue, GlobalID } from '#enmu/GlobalID';
import { payOf } from '#logic/entity/championships';
import { Deed, did } from './deeds';
import { ofPlayer, ofWorld, type Player, refuse, type World } from './feature';
import { countOf, give, take } from './goods';
import { oneOf } from './luck';
import { everybody } from './people';
import type { Match } from './tournament';

export interface Bet {
  match: number;
  /** 0 left, 1 right. */
  side: number;
  stake: number;
  /** The payout; undefined until the match is decided. */
  won?: number;
  /**
   * The match itself, kept once its tournament is over because the next one reuses match numbers.
   */
  past?: Match;
}

/** Error codes for stakes that are never accepted. */
interface Mistakes {
  poor: number;
  tooMuch: number;
  other: number;
}
/** Also those for bets that come too late or twice. */
interface Refusals extends Mistakes {
  closed: number;
  done: number;
}

/** The largest amount that residents add to a pool at once, and the size of a new pool. */
const MAX_CHEER = 12;
const INITIAL_POOL = 40;
/** How many bets on earlier tournaments stay readable. */
const MAX_PAST_BETS = 16;

/** A decided match with the odds of both sides. */
export interface Decided {
  winner: number;
  odds: readonly number[];
}
type Stake = Pick<Bet, 'side' | 'stake'>;

/** Checks and charges a stake. */
export function takeStake(player: Player, coin: number, { side, stake }: Stake, codes: Mistakes) {
  if (stake > GlobalID.getVal(GameValue.highestBet)) refuse(codes.tooMuch);
  if ((side !== 0 && side !== 1) || stake <= 0) refuse(codes.other);
  take(player, [[coin, stake]], codes.poor);
  did(player, Deed.BET);
}

/** Pays out a bet and returns the amount, 0 if it was lost. */
export function payBet(player: Player, coin: number, bet: Stake, { winner, odds }: Decided) {
  const won = bet.side === winner ? payOf(bet.stake, odds[winner]!) : 0;
  if (won) give(player, [[coin, won]]);
  return won;
}

export function betsOf(name: string, coin: number) {
  const pots = ofWorld(`${name}Pots`, {
    /** Number of the tournament, and the match that accepts bets or was the last to do so. */
    tournament: 0,
    match: 0,
    isOpen: false,
    sides: [0, 0] as [number, number],
  });
  const purses = ofPlayer(`${name}Bets`, {
    tournament: 0,
    bets: [] as Bet[],
    /** The last match for which the player has claimed free coins. */
    free: 0,
    /** Bets on earlier tournaments, newest first. */
    earlier: [] as Bet[],
  });

  /** The player's bets on the current tournament, newest first. */
  function betsBy(player: Player): readonly Bet[] {
    const { tournament, bets } = purses(player);
    return tournament === pots(player.world).tournament ? bets : [];
  }
  const betOn = (player: Player, match: number) =>
    betsBy(player).find((one) => one.match === match);

  /** The player's purse for the current tournament, to write to. */
  function purseOf(player: Player) {
    const purse = purses(player);
    const { tournament } = pots(player.world);
    if (purse.tournament === tournament) return purse;
    return Object.assign(purse, { tournament, bets: [], free: 0, earlier: allBy(player) });
  }
  /** All bets, newest first, so that players who were offline see the results on the next day. */
  function allBy(player: Player): readonly Bet[] {
    const { tournament, bets, earlier } = purses(player);
    const isOver = tournament !== pots(player.world).tournament;
    const last = isOver ? bets.filter(({ past }) => past) : bets.map(({ past: _, ...bet }) => bet);
    return [...last, ...earlier].slice(0, MAX_PAST_BETS);
  }
  /** Players with an undecided bet on a match. */
  function bettorsOn(world: World, match: number): Player[] {
    const isUndecided = (bet: Bet | undefined) => !!bet && bet.won === undefined;
    return world.look(() => everybody(world).filter((player) => isUndecided(betOn(player, match))));
  }

  return {
    now: (world: World): Readonly<ReturnType<typeof pots>> => pots(world),
    allBy,
    betOn,
    coins: (player: Player) => countOf(player, coin),

    begin(world: World) {
      const { tournament } = pots(world);
      Object.assign(pots(world), { tournament: tournament + 1, match: 0, isOpen: false });
    },
    open(world: World, match: number) {
      Object.assign(pots(world), { match, isOpen: true, sides: [INITIAL_POOL, INITIAL_POOL] });
      this.cheer(world);
    },
    close(world: World) {
      pots(world).isOpen = false;
    },
    cheer(world: World) {
      const { sides } = pots(world);
      for (const side of [0, 1] as const) sides[side] += oneOf([...Array(MAX_CHEER).keys()]);
    },

    place(player: Player, side: number, stake: number, codes: Refusals) {
      const { match, isOpen, sides } = pots(player.world);
      if (!isOpen) refuse(codes.closed);
      if (betOn(player, match)) refuse(codes.done);
      takeStake(player, coin, { side, stake }, codes);
      const purse = purseOf(player);
      purse.bets = [{ match, side, stake }, ...purse.bets];
      sides[side as 0 | 1] += stake;
    },

    canTakeCoins(player: Player): boolean {
      const { match, isOpen, tournament } = pots(player.world);
      const purse = purses(player);
      return isOpen && !(purse.tournament === tournament && purse.free === match);
    },
    /** Free coins to bet with, once per match. */
    takeCoins(player: Player, codes: { closed: number; done: number }) {
      if (!pots(player.world).isOpen) refuse(codes.closed);
      if (!this.canTakeCoins(player)) refuse(codes.done);
      purseOf(player).free = pots(player.world).match;
      give(player, [[coin, GlobalID.getVal(GameValue.freeBetCoins)]]);
    },

    /** Whether anyone has an undecided bet on the match. */
    areOn: (world: World, match: number): boolean => bettorsOn(world, match).length > 0,
    /** Pays all winning bets and returns everyone who had bet. */
    settle(world: World, decided: Match & Decided): Player[] {
      const { match } = pots(world);
      const all = bettorsOn(world, match);
      for (const player of all) {
        const bet = betOn(player, match)!;
        bet.won = payBet(player, coin, bet, decided);
        // Fights are looked up by match number, which the next tournament reuses.
        bet.past = { ...decided, fights: [] };
      }
      return all;
    },
  };
}
