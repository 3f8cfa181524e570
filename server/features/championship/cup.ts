/**
 * Shared logic of all championships: entrants, matches, bets on one match per round, and the best
 * three of the last championship. Each has its own schedule, messages and prizes.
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
  /** The function that unlocks it, and the zone to which it is limited, if any. */
  opensWith: number;
  zone?: number;
  /** Whether this city takes part. By default, all do. */
  isForAll?(world: World): boolean;
  /** The level around which bots are chosen, by default a regular player's. */
  levelOn?(world: World): number;
  /** Number of fights to win a match, 1 by default. */
  wins?: number;
  /** Minimum number of entrants, bots included. */
  minEntrants: number;
  bots(): readonly BotRow[];
  /** The currency for bets, and the odds for equal sides: a row of `globalvalue_cp`. */
  coin: number;
  odds: number;
  /** Ids of the matches with bets, if more than one per round takes them. */
  matchesWithBets?(world: World): readonly number[];
}

/** An entrant as shown in messages. */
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
  /**
   * Id and level of the hero in each of nine places, 0 if empty. Bots have none here, because the
   * client reads them from its table.
   */
  heroes: readonly (readonly [id: number, level: number])[];
}

/** Which of the best three a player has worshipped today, as bits. */
interface Worshipped {
  worshipped: number;
}
interface Refusals {
  nobody: number;
  done: number;
  isSelf: number;
}
/** Error codes of bets. */
export const BetCode = {
  closed: 2,
  done: 3,
  poor: 5,
  other: 6,
  tooMuch: 7,
  onOwnDefeat: 8,
} as const;
const WORSHIP_GIFT = 3;

const SEATS = 9;
const BEST = 3;
const FIRST_SHAPE = 1;
/** Players who have been away for longer aren't entered. */
const MAX_ABSENCE = 3 * DAY;

const botsIn = ({ left, right }: Match) =>
  (Number(isBot(left)) + Number(right !== undefined && isBot(right))) as 0 | 1 | 2;

export type Cup = ReturnType<typeof cupOf>;

export function cupOf({ name, opensWith, zone, minEntrants, bots, coin, odds, ...rules }: Rules) {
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
    /** Start time, and whether the results of the last round were announced. */
    began: 0,
    isTold: true,
    /**
     * The last three champions with the worships they received, and the start of their
     * championship.
     */
    best: [] as { id: Entrant; points: number; votes: number }[],
    bestSince: 0,
  });

  const isHere = (player: Player) =>
    isForAll(player.world) && (!zone || role(player).zone === zone);
  function takesPart(player: Player): boolean {
    if (!isHere(player)) return false;
    if (isResident(player)) return role(player).level >= opensAt(opensWith);
    const wasHere = !!player.connection || player.world.isRecent(role(player).seen, MAX_ABSENCE);
    return wasHere && isOpen(player, opensWith);
  }

  function begin(world: World, began: number) {
    const people = everybody(world)
      .filter(takesPart)
      .map(({ id }) => id);
    matches.start(world, [...people, ...table.fill(levelOn(world), minEntrants - people.length)]);
    bets.begin(world);
    Object.assign(state(world), { began, isTold: true });
  }

  /** The match for bets: with as few bots as possible, and then the most even one. */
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

  /**
   * An entrant's highest possible power. With the current one, players could field a single hero
   * while the odds are set, restore their line-up for the fight, and win a lot by a bet on
   * themselves.
   */
  function maxPowerOf(world: World, entrant: Entrant): number {
    const player = personOf(world, entrant);
    return Math.max(powerOf(world, entrant), player ? bestPower(player) : 0);
  }

  /**
   * Selects matches that are fought even if nobody is online: players want to watch their own ones
   * later, and those they have bet on. There the stronger side must not be sure to win either.
   */
  function hasWatchers(world: World): (match: Match) => boolean {
    const ids = matchesWithBets(world);
    const isPlayed = (one: Entrant | undefined) => {
      const player = one === undefined ? one : personOf(world, one);
      return !!player && !isResident(player);
    };
    return ({ id, left, right }) => ids.includes(id) || isPlayed(left) || isPlayed(right);
  }

  /** Decides all open matches. Returns whether there were any. */
  function finish(world: World): boolean {
    const wasOpen = !state(world).isTold;
    if (wasOpen) matches.play(world, undefined, hasWatchers(world));
    matches.end(world);
    state(world).isTold = true;
    return wasOpen;
  }

  const pointsOf = (world: World, entrant: Entrant): number =>
    matches
      .matchesOf(world, entrant)
      .filter((match) => winnerOf(match) === entrant)
      .reduce((sum, { stage }) => sum + pointsIn(stage), 0);

  return {
    name,
    matches,
    bets,
    isHere,
    finish,
    pointsOf,
    state: (world: World): Readonly<ReturnType<typeof state>> => state(world),
    /** The player's match of this round, or the last one. */
    matchOf: (player: Player) => matches.matchesOf(player.world, player.id).at(-1),
    matchWith: (world: World, id: number) => matches.all(world).find((match) => match.id === id),
    betMatch,
    /** Whether the player has reached the current stage. */
    isIn: (player: Player): boolean => {
      const stage = matches.present(player.world)[0]?.stage;
      return matches.matchesOf(player.world, player.id).some((match) => match.stage === stage);
    },

    /** Draws the next round. The first one starts a new championship. */
    draw(world: World, { round, began }: { round: number; began: number }) {
      if (!round) begin(world, began);
      for (const match of matches.draw(world)) {
        if (match.right === undefined) continue;
        const oddsFor = (one: Entrant, foe: Entrant) =>
          oddsOn(maxPowerOf(world, one), powerOf(world, foe), even(), botsIn(match));
        match.odds = [oddsFor(match.left, match.right), oddsFor(match.right, match.left)];
      }
      state(world).isTold = false;
    },
    /** The odds for both sides. Old saves may have matches without odds, which count as even. */
    oddsOf: ({ odds: own }: Match): [number, number] => own ?? [even(), even()],
    /** Players can't bet against themselves, because they could lose on purpose. */
    bet(player: Player, side: number, stake: number) {
      const { match: id } = bets.now(player.world);
      const match = matches.all(player.world).find((one) => one.id === id);
      if (match && isAgainst(player.id, match, side)) refuse(BetCode.onOwnDefeat);
      bets.place(player, side, stake, BetCode);
    },
    takeBets(world: World) {
      const match = matchForBets(world);
      if (match) bets.open(world, match.id);
    },
    /** Plays some matches. Returns true once all matches of the round are decided. */
    goOn(world: World): boolean {
      if (state(world).isTold) return false;
      // If nobody is online, matches that nobody will watch are decided by power.
      const isMeant = world.online.some(isHere) ? undefined : hasWatchers(world);
      return matches.play(world, MATCHES_PER_SECOND, isMeant) ? false : finish(world);
    },
    /** Stores the best three, who are honoured until the next championship has ended. */
    crown(world: World) {
      const ids = matches.standing(world).slice(0, BEST);
      const best = ids.map((id) => ({ id, points: pointsOf(world, id), votes: 0 }));
      Object.assign(state(world), { best, bestSince: state(world).began });
    },
    /** Worships one of the best, each once a day, for some coins to bet with. */
    worship(player: Player, place: number, today: Worshipped, codes: Refusals) {
      const champion = state(player.world).best[place];
      if (!champion) return refuse(codes.nobody);
      if (champion.id === player.id) refuse(codes.isSelf);
      const bit = 1 << place;
      if (today.worshipped & bit) refuse(codes.done);
      today.worshipped |= bit;
      champion.votes++;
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

/** Matches fought per second. More would block the server. */
const MATCHES_PER_SECOND = 4;

type Fight = Match['fights'][number];
const keptOf = (world: World, fight: Fight | undefined) =>
  world.look(() => keptFight(world, fight?.kept ?? 0));
/** Id of a fight's recording; 0 if it wasn't recorded, or was replaced by newer ones. */
export const numberOf = (world: World, fight: Fight | undefined): number =>
  keptOf(world, fight)?.id ?? 0;
export const roundsOf = (world: World, { fights }: Match): number =>
  keptOf(world, fights[0])?.rounds ?? 0;

/** A side's heroes with their equipment. */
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
