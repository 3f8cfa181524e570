/**
 * What all championships have in common: who takes part, their matches, the bets on one of each round, and the best three
 * of the last one. Each has its own times, messages and prizes.
 */

import { regularOn } from '#balance';
import { ATTACK } from '#enmu/card';
import { GlobalID } from '#enmu/GlobalID';
import { oddsOn, pointsIn } from '#logic/entity/championships';
import { DAY } from '#utils/seconds';
import { betsOf } from '../../bets';
import { fullName, role } from '../../core/accounts';
import { ofWorld, type Player, refuse, type World } from '../../feature';
import { botTeam } from '../../fight/teams';
import { reward } from '../../goods';
import { everybody, introduced, shown, shownHero } from '../../people';
import { keptFight } from '../../player/keptFights';
import { bestPower, placedIn, powerIn, shapeOf } from '../../player/lineUps';
import { isOpen, opensAt, serverDay } from '../../player/role';
import { isResident, residentsOf } from '../../residents';
import {
  duels,
  type Entrant,
  isAgainst,
  isBot,
  type Match,
  personOf,
  tournamentOf,
  winnerOf,
} from '../../tournament';
import { type BotRow, tableOf } from './bots';

interface Rules {
  name: string;
  stages: Parameters<typeof tournamentOf>[1]['stages'];
  insid: number;
  keepAs: number;
  /** The function that it belongs to; and only people of this zone, if there is one. */
  opensWith: number;
  zone?: number;
  /** Whether anybody of this city is in it, if it isn't for all. */
  isForAll?(world: World): boolean;
  /** How strong those of the table are, by the player's level; that of a regular one without it. */
  levelOn?(world: World): number;
  /** So many fights win a match, if not one. */
  wins?: number;
  /** With those of the table there are at least so many. */
  least: number;
  bots(): readonly BotRow[];
  /** With what one bets, and the odds where both are equally strong: a row of `globalvalue_cp`. */
  coin: number;
  odds: number;
  /** On which matches somebody has bet, by their numbers, if more than one of a round takes bets. */
  matchesWithBets?(world: World): readonly number[];
}

/** Who takes part, as messages show him. */
export interface Contender {
  id: Entrant;
  isBot: boolean;
  name: string;
  level: number;
  sex: number;
  head: number;
  body: number;
  frame: number;
  power: number;
  shape: number;
  array: number;
  /** An id and a level for each of nine places; 0 for a free one. Those of a bot stand in his table. */
  heroes: readonly (readonly [id: number, level: number])[];
}

/** Whom of the best three a player has worshipped today, each a bit. */
interface Worshipped {
  worshipped: number;
}
interface Refusals {
  nobody: number;
  done: number;
}
/** Why a bet is refused. */
export const Bet = { closed: 2, done: 3, poor: 5, other: 6, tooMuch: 7, onOwnDefeat: 8 } as const;
const WORSHIP_GIFT = 3;

const SEATS = 9;
const BEST = 3;
const FIRST_SHAPE = 1;
/** Whoever hasn't come for so long isn't entered. */
const ABSENT = 3 * DAY;

const botsIn = ({ left, right }: Match) =>
  (Number(isBot(left)) + Number(right !== undefined && isBot(right))) as 0 | 1 | 2;

export type Cup = ReturnType<typeof cupOf>;

export function cupOf({ name, opensWith, zone, least, bots, coin, odds, ...rules }: Rules) {
  const { isForAll = () => true, levelOn = (world: World) => regularOn(serverDay(world)) } = rules;
  const table = tableOf(bots);
  const { stages, wins = 1, insid, keepAs } = rules;
  const matches = tournamentOf(name, {
    stages,
    wins,
    ...duels({
      insid,
      lineUp: ATTACK,
      keepAs,
      botOf(id) {
        const { card, name, lev: level, body: head, power } = table.one(id);
        return { team: botTeam(card, { name, level, head, power }), power };
      },
      keeperOf(world, left) {
        const match = matches.present(world).find((one) => one.left === left)!;
        const isForBets = match === betMatch(world) || matchesWithBets(world).includes(match.id);
        const residents = residentsOf(world);
        return isForBets ? residents[match.id % residents.length] : undefined;
      },
    }),
  });
  const bets = betsOf(name, coin);
  const {
    matchesWithBets = (world: World) => {
      const { match } = bets.now(world);
      return bets.areOn(world, match) ? [match] : [];
    },
  } = rules;
  const even = () => GlobalID.getVal(odds);
  const state = ofWorld(`${name}Cup`, {
    /** When it began, and whether the results of its last round were told. */
    began: 0,
    isTold: true,
    /** The last three champions, when that was, and how often each was worshipped. */
    best: [] as { id: Entrant; points: number; votes: number }[],
    bestSince: 0,
  });

  const isHere = (player: Player) =>
    isForAll(player.world) && (!zone || role(player).zone === zone);
  function takesPart(player: Player): boolean {
    if (!isHere(player)) return false;
    if (isResident(player)) return role(player).level >= opensAt(opensWith);
    const wasHere = !!player.connection || player.world.isRecent(role(player).seen, ABSENT);
    return wasHere && isOpen(player, opensWith);
  }

  function begin(world: World, began: number) {
    const people = everybody(world)
      .filter(takesPart)
      .map(({ id }) => id);
    matches.start(world, [...people, ...table.fill(levelOn(world), least - people.length)]);
    bets.begin(world);
    Object.assign(state(world), { began, isTold: true });
  }

  /** Bets are taken on the evenest match of those with most people. */
  function matchForBets(world: World): Match | undefined {
    const pairs = matches.present(world).filter(({ right }) => right !== undefined);
    const apart = ({ left, right }: Match) =>
      Math.abs(Math.log(powerOf(world, left) / powerOf(world, right!)));
    return pairs.sort((a, b) => botsIn(a) - botsIn(b) || apart(a) - apart(b))[0];
  }
  const betMatch = (world: World) =>
    matches.all(world).find((match) => match.id === bets.now(world).match);
  const powerOf = (world: World, one: Entrant) =>
    Math.max(1, isBot(one) ? table.one(one).power : powerIn(world.player(one)!, ATTACK));

  /** As strong as he can be: else who lines up one hero, and all for the fight, would win much by a bet on himself. */
  function mostOf(world: World, one: Entrant): number {
    const player = personOf(world, one);
    return Math.max(powerOf(world, one), player ? bestPower(player) : 0);
  }

  /**
   * Players want to see their own matches later, and those on which they have bet; there the stronger side must not be sure to
   * win either.
   */
  function hasWatchers(world: World): (match: Match) => boolean {
    const ids = matchesWithBets(world);
    const isPlayed = (one: Entrant | undefined) => {
      const player = one === undefined ? one : personOf(world, one);
      return !!player && !isResident(player);
    };
    return ({ id, left, right }) => ids.includes(id) || isPlayed(left) || isPlayed(right);
  }

  /** Decides what is still open; true if there was something. */
  function finish(world: World): boolean {
    const wasOpen = !state(world).isTold;
    if (wasOpen) matches.play(world, undefined, hasWatchers(world));
    matches.end(world);
    state(world).isTold = true;
    return wasOpen;
  }

  const pointsOf = (world: World, one: Entrant): number =>
    matches
      .matchesOf(world, one)
      .filter((match) => winnerOf(match) === one)
      .reduce((sum, { stage }) => sum + pointsIn(stage), 0);

  return {
    name,
    matches,
    bets,
    isHere,
    finish,
    pointsOf,
    state: (world: World): Readonly<ReturnType<typeof state>> => state(world),
    /** His match of this round, or the last one that he had. */
    matchOf: (player: Player) => matches.matchesOf(player.world, player.id).at(-1),
    matchWith: (world: World, id: number) => matches.all(world).find((match) => match.id === id),
    betMatch,
    /** Whether he has come as far as this stage. */
    isIn: (player: Player): boolean => {
      const stage = matches.present(player.world)[0]?.stage;
      return matches.matchesOf(player.world, player.id).some((match) => match.stage === stage);
    },

    /** Says who meets whom in the next round; the first one begins a new championship. */
    draw(world: World, { round, began }: { round: number; began: number }) {
      if (!round) begin(world, began);
      for (const match of matches.draw(world)) {
        if (match.right === undefined) continue;
        const oddsFor = (one: Entrant, foe: Entrant) =>
          oddsOn(mostOf(world, one), powerOf(world, foe), even(), botsIn(match));
        match.odds = [oddsFor(match.left, match.right), oddsFor(match.right, match.left)];
      }
      state(world).isTold = false;
    },
    /** Those on both sides; matches of before there were any have those of equals. */
    oddsOf: ({ odds: own }: Match): [number, number] => own ?? [even(), even()],
    /** Who fights himself may bet on his victory only: he could see to it that he loses. */
    bet(player: Player, side: number, stake: number) {
      const { match: id } = bets.now(player.world);
      const match = matches.all(player.world).find((one) => one.id === id);
      if (match && isAgainst(player.id, match, side)) refuse(Bet.onOwnDefeat);
      bets.place(player, side, stake, Bet);
    },
    takeBets(world: World) {
      const match = matchForBets(world);
      if (match) bets.open(world, match.id);
    },
    /** Fights some of the matches; true at the moment when all of the round are decided. */
    goOn(world: World): boolean {
      if (state(world).isTold) return false;
      // Where nobody looks now or later, power decides.
      const isMeant = world.online.some(isHere) ? undefined : hasWatchers(world);
      return matches.play(world, AT_ONCE, isMeant) ? false : finish(world);
    },
    /** The best three of all matches are honoured until the next one has ended. */
    crown(world: World) {
      const ids = matches.standing(world).slice(0, BEST);
      const best = ids.map((id) => ({ id, points: pointsOf(world, id), votes: 0 }));
      Object.assign(state(world), { best, bestSince: state(world).began });
    },
    /** Each of the best may be worshipped once a day; it brings some of the coins with which one bets. */
    worship(player: Player, place: number, today: Worshipped, codes: Refusals) {
      const one = state(player.world).best[place];
      if (!one || one.id === player.id) refuse(codes.nobody);
      const bit = 1 << place;
      if (today.worshipped & bit) refuse(codes.done);
      today.worshipped |= bit;
      one.votes++;
      reward(player, [[coin, WORSHIP_GIFT]]);
    },

    seen: (world: World, id: Entrant): Contender =>
      isBot(id) ? botSeen(table.one(id)) : personSeen(world.player(id)!),
  };
}

function botSeen({ id, name, lev: level, sex, body, power }: BotRow): Contender {
  const looks = { head: body, body, frame: 0, shape: FIRST_SHAPE, array: 0 };
  return { id, isBot: true, name, level, sex, power, ...looks, heroes: [] };
}

function personSeen(player: Player): Contender {
  const { headId = 0, bodyId = 0, headframeid = 0, lev = 0 } = introduced(player);
  const heroes = Array.from({ length: SEATS }, (): [number, number] => [0, 0]);
  for (const { hero, place } of placedIn(player, ATTACK)) heroes[place] = [hero.cardid, hero.lev];
  return {
    id: player.id,
    isBot: false,
    name: fullName(player),
    level: lev,
    sex: role(player).sex,
    head: headId,
    body: bodyId,
    frame: headframeid,
    power: powerIn(player, ATTACK),
    ...shapeOf(player, ATTACK),
    heroes,
  };
}

/** Matches that are fought in a second: more would stop the server. */
const AT_ONCE = 4;

type Fight = Match['fights'][number];
const keptOf = (world: World, fight: Fight | undefined) =>
  world.look(() => keptFight(world, fight?.kept ?? 0));
/** The number under which a fight can be watched; 0 when nobody has kept it, or newer ones have taken its place. */
export const numberOf = (world: World, fight: Fight | undefined): number =>
  keptOf(world, fight)?.id ?? 0;
export const roundsOf = (world: World, { fights }: Match): number =>
  keptOf(world, fights[0])?.rounds ?? 0;

/** Heroes of a side with all that they wear, for those who look at them. */
export function lineUpShown(world: World, id: Entrant) {
  const player = personOf(world, id);
  if (!player) return {};
  return {
    publicinfo: introduced(player),
    owner: shown(player),
    cardinfos: placedIn(player, ATTACK).map(({ hero, place: cardpos }) => ({
      cardpos,
      cardinfo: shownHero(player, hero),
    })),
  };
}
