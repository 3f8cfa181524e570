/**
 * Tournaments: a Swiss-system qualification, then knockout stages for the best. The mode defines
 * who takes part and how they fight, and runs the tournament from the phases of its season:
 *
 *   const championship = tournamentOf('championship', {
 *     stages: [{ rounds: 3 }, { best: 32, groups: 4, rounds: 3 }, { best: 4, rounds: 2 }],
 *     ...duels({ insid: 13001, lineUp: 1, keepAs: TypeOfFight.TF_GUANJUN, botOf }),
 *   });
 *   championship.start(world, entrants); // when it opens
 *   championship.draw(world);            // when a round begins
 *   championship.play(world, 3);         // every second during the fights: a few at a time, as a hundred would block the server
 *   championship.end(world);             // when the last round is over
 *
 * Matches not fought by the end of a round are decided by power.
 */

import { randomInt } from 'node:crypto';
import type { OnlyId } from '#logic/net/onlyId';
import { ofWorld, type Player, type World } from './feature';
import type { Team } from './fight/teams';
import { fightNow, play } from './player/fights';
import { powerIn } from './player/lineUps';
import { teamOf } from './player/team';

/** A player's id (a string), or the number of a bot in the mode's table. */
export type Entrant = OnlyId;
export const isBot = (one: Entrant): one is number => typeof one === 'number';
export const personOf = (world: World, one: Entrant): Player | undefined =>
  isBot(one) ? undefined : world.player(one);

interface Stage {
  rounds: number;
  /**
   * How many of the previous stage advance to this knockout stage. Without it, all take part in all
   * rounds.
   */
  best?: number;
  /** Number of parallel brackets, each with one winner. */
  groups?: number;
}

export interface Match {
  /** Numbered from 1 across the whole tournament. */
  id: number;
  stage: number;
  /** Round within the stage, from 0. */
  round: number;
  group: number;
  /** Position in the bracket: four first matches are 0 to 3, then follow 4 and 5, then 6. */
  place: number;
  left: Entrant;
  /** Undefined for a bye. */
  right?: Entrant | undefined;
  /** 0 left, 1 right. */
  winner?: 0 | 1;
  /** Payout factors of a bet on either side, in 1/10,000. */
  odds?: [left: number, right: number];
  /** The winner of each fight, and the id of its recording. */
  fights: { winner: 0 | 1; kept?: number | undefined }[];
}

/** Whether someone has to fight this side of a match. */
export const isAgainst = (one: Entrant, { left, right }: Match, side: number): boolean =>
  one === (side ? left : right);

/** As returned by `fightNow`. */
interface Result {
  win: boolean;
  kept?: number | undefined;
}

interface Rules {
  stages: readonly Stage[];
  /** Victories needed to win a match. */
  wins?: number;
  fight(world: World, left: Entrant, right: Entrant, stage: number): Result;
  powerOf(world: World, entrant: Entrant): number;
}

export function tournamentOf(name: string, { stages, wins = 1, fight, powerOf }: Rules) {
  const tournament = ofWorld(`${name}Tournament`, {
    /** Strongest first. */
    entrants: [] as Entrant[],
    matches: [] as Match[],
    /** Number of rounds drawn so far. */
    rounds: 0,
  });
  const all = (world: World): readonly Match[] => tournament(world).matches;

  function start(world: World, entrants: readonly Entrant[]) {
    const powers = new Map(entrants.map((one) => [one, powerOf(world, one)]));
    const sorted = [...powers.keys()].sort((a, b) => powers.get(b)! - powers.get(a)!);
    Object.assign(tournament(world), { entrants: sorted, matches: [], rounds: 0 });
  }

  /** Stage and round of the next draw. */
  function next(world: World) {
    let round = tournament(world).rounds;
    const stage = stages.findIndex(({ rounds }) => {
      if (round < rounds) return true;
      round -= rounds;
      return false;
    });
    return { stage, round };
  }

  /** Ends the previous round and pairs the next one. */
  function draw(world: World): readonly Match[] {
    end(world);
    const { stage, round } = next(world);
    if (stage < 0) return [];
    const { best, groups = 1 } = stages[stage]!;
    const state = tournament(world);
    const drawn = best
      ? Array.from({ length: groups }, (_, group) => bracket(world, stage, round, group)).flat()
      : pairUp(byWins(world), state.matches).map((pair, place) => ({ group: 0, place, pair }));
    const { length } = state.matches;
    const matches = drawn.map(({ group, place, pair: [left, right] }, at): Match => {
      return { id: length + at + 1, stage, round, group, place, left: left!, right, fights: [] };
    });
    state.matches.push(...matches);
    state.rounds++;
    return matches;
  }

  /** Entrants grouped by victories, best first. */
  function byWins(world: World): Entrant[][] {
    const groups = new Map<number, Entrant[]>();
    for (const one of standing(world)) {
      const wins = winsOf(world, one);
      groups.set(wins, [...(groups.get(wins) ?? []), one]);
    }
    return [...groups.values()];
  }

  /** The next pairs of a bracket: first by seeding, then the winners of neighbouring matches. */
  function bracket(world: World, stage: number, round: number, group: number) {
    const drawn = all(world).filter((match) => match.stage === stage && match.group === group);
    const { best, groups = 1 } = stages[stage]!;
    const winners = drawn
      .filter((match) => match.round === round - 1)
      .flatMap((match) => winnerOf(match) ?? []);
    const pairs = round ? inPairs(winners) : seeded(standing(world).slice(0, best), group, groups);
    return pairs.map((pair, at) => ({ group, place: drawn.length + at, pair }));
  }

  const open = (world: World) =>
    tournament(world).matches.filter(({ winner }) => winner === undefined);

  /** Matches of the latest round. */
  function present(world: World): readonly Match[] {
    const last = all(world).at(-1);
    return all(world).filter(({ stage, round }) => stage === last?.stage && round === last.round);
  }

  /** Plays a match to its end. An entrant without an opponent wins. */
  function settle(
    match: Match,
    fightOnce: (left: Entrant, right: Entrant, stage: number) => Result,
  ) {
    const { left, right, fights, stage } = match;
    if (right === undefined) match.winner = 0;
    while (match.winner === undefined) {
      const { win, kept } = fightOnce(left, right!, stage);
      const winner = win ? 0 : 1;
      fights.push({ winner, kept });
      if (fights.filter((one) => one.winner === winner).length === wins) match.winner = winner;
    }
  }

  /** Plays up to `most` open matches that pass the filter. Returns whether more are left. */
  function play(
    world: World,
    max = Number.POSITIVE_INFINITY,
    isMeant = (_match: Match) => true,
  ): boolean {
    const waiting = open(world).filter(isMeant);
    for (const match of waiting.slice(0, max)) {
      settle(match, (left, right, stage) => fight(world, left, right, stage));
    }
    return waiting.length > max;
  }

  /** Decides all open matches by power. */
  function end(world: World) {
    for (const match of open(world)) {
      settle(match, (left, right) => ({ win: powerOf(world, left) >= powerOf(world, right) }));
    }
  }

  /**
   * All entrants, best first: by stage reached, victories in that stage, total victories, then
   * power.
   */
  function standing(world: World): Entrant[] {
    const { entrants, matches } = tournament(world);
    const scores = new Map(entrants.map((one) => [one, { stage: 0, there: 0, wins: 0 }]));
    for (const { stage, left, right, winner } of matches) {
      for (const [side, one] of [left, right].entries()) {
        const score = one !== undefined && scores.get(one);
        if (!score) continue;
        if (stage > score.stage) Object.assign(score, { stage, there: 0 });
        if (winner !== side) continue;
        score.there++;
        score.wins++;
      }
    }
    const compared = (one: Entrant, other: Entrant) => {
      const [a, b] = [scores.get(one)!, scores.get(other)!];
      return b.stage - a.stage || b.there - a.there || b.wins - a.wins;
    };
    return [...entrants].sort(compared);
  }

  const winsOf = (world: World, one: Entrant) =>
    all(world).filter((match) => winnerOf(match) === one).length;

  /** Someone's matches, newest last. */
  const matchesOf = (world: World, one: Entrant) =>
    all(world).filter(({ left, right }) => left === one || right === one);

  return { start, draw, play, end, all, present, standing, winsOf, matchesOf };
}

interface Duels {
  insid: number;
  /** The players' line-up for this mode. */
  lineUp: number;
  keepAs: number;
  /** Team and power of a bot, from the mode's table. */
  botOf?(id: number): { team: Team; power: number };
  /** Who stores the recording of a fight between two bots, if it should be watchable. */
  keeperOf?(world: World, left: Entrant): Player | undefined;
}

/** Fights between entrants: players with their line-ups, bots with the teams of their table. */
export function duels({
  insid,
  lineUp,
  keepAs,
  botOf,
  keeperOf,
}: Duels): Pick<Rules, 'fight' | 'powerOf'> {
  function teamFor(world: World, one: Entrant): Team {
    const person = personOf(world, one);
    return person ? teamOf(person, lineUp, true) : botOf!(Number(one)).team;
  }
  return {
    fight(world, left, right, stage) {
      const [own, foes] = [teamFor(world, left), teamFor(world, right)];
      const keeper = personOf(world, left) ?? personOf(world, right) ?? keeperOf?.(world, left);
      if (keeper) return fightNow(keeper, insid, { own, foes, keepAs, stage });
      return play({ insid, teams: [own, foes], seed: randomInt(2 ** 31), time: world.now });
    },
    powerOf(world, one) {
      const person = personOf(world, one);
      return person ? powerIn(person, lineUp) : botOf!(Number(one)).power;
    },
  };
}

export const winnerOf = ({ left, right, winner }: Match): Entrant | undefined =>
  [left, right][winner ?? 2];

/** Pairs neighbours; the last one may be alone. */
const inPairs = <One>(all: readonly One[]): One[][] =>
  all.flatMap((_, at) => (at % 2 ? [] : [all.slice(at, at + 2)]));

/**
 * Swiss-system pairing: within each group the upper half meets the lower half, so that the best
 * meet late. Rematches are avoided where possible, and an odd entrant moves to the next group.
 */
function pairUp(groups: readonly Entrant[][], before: readonly Match[]): Entrant[][] {
  const nameOf = (...pair: (Entrant | undefined)[]) => pair.sort().join();
  const have = new Set(before.map(({ left, right }) => nameOf(left, right)));
  const pairs: Entrant[][] = [];
  let waiting: Entrant[] = [];
  for (const group of groups) {
    waiting = [...waiting, ...group];
    while (waiting.length > 1) {
      const entrant = waiting.shift()!;
      const half = Math.floor(waiting.length / 2);
      const others = [...waiting.slice(half), ...waiting.slice(0, half)];
      const other = others.find((each) => !have.has(nameOf(entrant, each))) ?? others[0]!;
      waiting = waiting.filter((each) => each !== other);
      pairs.push([entrant, other]);
    }
  }
  return waiting.length ? [...pairs, waiting] : pairs;
}

/**
 * A bracket's first pairs: the best are spread over all groups, and the top two of each can only
 * meet in its final.
 */
function seeded(best: readonly Entrant[], group: number, groups: number): Entrant[][] {
  const entrants = best.filter((_, at) => at % groups === group);
  let order = entrants.length ? [0] : [];
  while (order.length < entrants.length) {
    const size = order.length * 2;
    order = order.flatMap((seed) => [seed, size - 1 - seed]);
  }
  return inPairs(order.map((seed) => entrants[seed])).map((pair) =>
    pair.filter((one) => one !== undefined),
  );
}
