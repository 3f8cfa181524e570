/**
 * Bets on one match of each round. The mode says which one, and what came of it:
 *
 *   const bets = betsOf('cup', 7);           // with which coins one bets
 *   bets.begin(world);                       // a new tournament: old bets are forgotten
 *   bets.open(world, match.id);              // when a round takes them
 *   bets.place(player, side, 20, REFUSALS);  // in a request
 *   bets.close(world);                       // when the fights begin
 *   bets.settle(world, match);               // pays those who were right, by its odds
 *
 * Residents bet as well: `cheer` moves what lies on both sides as long as they can.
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
  /** What he got back; nothing as long as it isn't decided. */
  won?: number;
  /** The match itself, when its tournament is over: the next one has others by the same numbers. */
  past?: Match;
}

/** Why no bet like this is taken, */
interface Mistakes {
  poor: number;
  tooMuch: number;
  other: number;
}
/** or none now. */
interface Refusals extends Mistakes {
  closed: number;
  done: number;
}

/** Residents bet up to so much at once. */
const CHEERS = 12;
const FIRST = 40;
/** So many bets on earlier tournaments can still be read. */
const KEPT = 16;

/** A match that is over, with the odds on both sides. */
export interface Decided {
  winner: number;
  odds: readonly number[];
}
type Stake = Pick<Bet, 'side' | 'stake'>;

/** Takes what the player stakes, unless it makes no sense. */
export function takeStake(player: Player, coin: number, { side, stake }: Stake, codes: Mistakes) {
  if (stake > GlobalID.getVal(GameValue.highestBet)) refuse(codes.tooMuch);
  if ((side !== 0 && side !== 1) || stake <= 0) refuse(codes.other);
  take(player, [[coin, stake]], codes.poor);
  did(player, Deed.BET);
}

/** Gives him what his stake comes back as, and says how much: nothing if he was wrong. */
export function payBet(player: Player, coin: number, bet: Stake, { winner, odds }: Decided) {
  const won = bet.side === winner ? payOf(bet.stake, odds[winner]!) : 0;
  if (won) give(player, [[coin, won]]);
  return won;
}

export function betsOf(name: string, coin: number) {
  const pots = ofWorld(`${name}Pots`, {
    /** Which tournament it is, and the match on which one can bet, or could last. */
    tournament: 0,
    match: 0,
    isOpen: false,
    sides: [0, 0] as [number, number],
  });
  const purses = ofPlayer(`${name}Bets`, {
    tournament: 0,
    bets: [] as Bet[],
    /** The last match for which he has taken free coins. */
    free: 0,
    /** Those on earlier tournaments, the newest first. */
    earlier: [] as Bet[],
  });

  /** His bets on this tournament, the newest first. */
  function betsBy(player: Player): readonly Bet[] {
    const { tournament, bets } = purses(player);
    return tournament === pots(player.world).tournament ? bets : [];
  }
  const betOn = (player: Player, match: number) =>
    betsBy(player).find((one) => one.match === match);

  /** The same, to write into. */
  function purseOf(player: Player) {
    const purse = purses(player);
    const { tournament } = pots(player.world);
    if (purse.tournament === tournament) return purse;
    return Object.assign(purse, { tournament, bets: [], free: 0, earlier: allBy(player) });
  }
  /** The newest first: whoever wasn't there when they were decided finds them here on the next day. */
  function allBy(player: Player): readonly Bet[] {
    const { tournament, bets, earlier } = purses(player);
    const isOver = tournament !== pots(player.world).tournament;
    const last = isOver ? bets.filter(({ past }) => past) : bets.map(({ past: _, ...bet }) => bet);
    return [...last, ...earlier].slice(0, KEPT);
  }
  /** Those who have a bet on a match that isn't decided. */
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
      Object.assign(pots(world), { match, isOpen: true, sides: [FIRST, FIRST] });
      this.cheer(world);
    },
    close(world: World) {
      pots(world).isOpen = false;
    },
    cheer(world: World) {
      const { sides } = pots(world);
      for (const side of [0, 1] as const) sides[side] += oneOf([...Array(CHEERS).keys()]);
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
    /** Some to begin with, once for each match. */
    takeCoins(player: Player, codes: { closed: number; done: number }) {
      if (!pots(player.world).isOpen) refuse(codes.closed);
      if (!this.canTakeCoins(player)) refuse(codes.done);
      purseOf(player).free = pots(player.world).match;
      give(player, [[coin, GlobalID.getVal(GameValue.freeBetCoins)]]);
    },

    /** Whether somebody has a bet on this match that isn't decided. */
    areOn: (world: World, match: number): boolean => bettorsOn(world, match).length > 0,
    /** Pays all who were right, and says who had bet. */
    settle(world: World, decided: Match & Decided): Player[] {
      const { match } = pots(world);
      const all = bettorsOn(world, match);
      for (const player of all) {
        const bet = betOn(player, match)!;
        bet.won = payBet(player, coin, bet, decided);
        // Its fights are watched by the match's number, which is another one's by then.
        bet.past = { ...decided, fights: [] };
      }
      return all;
    },
  };
}
