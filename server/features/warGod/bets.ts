/** Bets on the war god's season: on any match of the current round, up to a limit. */

import { GameValue } from '#enmu/GlobalID';
import { type Decided, payBet, takeStake } from '../../bets';
import { ofPlayer, type Player, refuse, type World } from '../../feature';
import { everybody } from '../../people';

/** Error codes. */
export const BetCode = {
  poor: 1,
  tooMuch: 2,
  closed: 3,
  missing: 4,
  other: 5,
  done: 6,
  tooMany: 7,
  onOwnDefeat: 8,
} as const;

export const RULES = { coin: 14, odds: GameValue.warGodOdds };
/** Maximum number of bets per round. */
const MAX_BETS = 3;

interface Placed {
  group: number;
  match: number;
  side: number;
  stake: number;
  /** Identifies both stage and round. */
  round: number;
  isPaid?: boolean;
}

const purses = ofPlayer('warGodBets', { season: 0, bets: [] as Placed[] });

/** The player's bets in a season, the newest first. */
export function betsBy(player: Player, season: number): readonly Placed[] {
  const purse = purses(player);
  return purse.season === season ? purse.bets : [];
}

export function placeBet(player: Player, season: number, bet: Placed) {
  const old = betsBy(player, season);
  if (old.some(({ group, match }) => group === bet.group && match === bet.match))
    refuse(BetCode.done);
  if (old.filter(({ round }) => round === bet.round).length >= MAX_BETS) refuse(BetCode.tooMany);
  takeStake(player, RULES.coin, bet, BetCode);
  Object.assign(purses(player), { season, bets: [bet, ...old] });
}

/** Ids of the matches of a group that have unpaid bets. */
export const matchesWithBets = (world: World, season: number, group: number): number[] =>
  world.look(() =>
    everybody(world)
      .flatMap((player) => betsBy(player, season))
      .filter((bet) => bet.group === group && !bet.isPaid)
      .map(({ match }) => match),
  );

/** Pays the bets on all matches that have been decided. */
export function payBets(world: World, matchOf: (bet: Placed) => Decided | undefined) {
  for (const player of everybody(world)) {
    for (const bet of purses(player).bets) {
      const match = bet.isPaid ? undefined : matchOf(bet);
      if (!match) continue;
      bet.isPaid = true;
      payBet(player, RULES.coin, bet, match);
    }
  }
}
