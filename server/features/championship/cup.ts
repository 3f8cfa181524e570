/**
 * What all championships have in common: who takes part, their matches, the bets on one of each round, and the best three
 * of the last one. Each has its own times, messages and prizes.
 */

import { regularOn } from '#balance';
import { ATTACK } from '#enmu/card';
import { ChatDefine } from '#enmu/chat';
import { GlobalID } from '#enmu/GlobalID';
import { oddsOn, pointsIn } from '#logic/entity/championships';
import { CmnTable } from '#logic/tables/CmnTable';
import { DAY } from '#utils/seconds';
import { betsOf } from '../../bets';
import { nextTime } from '../../calendar';
import { fullName, role } from '../../core/accounts';
import { ofWorld, type Player, refuse, type World } from '../../feature';
import { botTeam } from '../../fight/teams';
import { reward } from '../../goods';
import { oneOf } from '../../luck';
import { everybody, introduced, shown, shownHero } from '../../people';
import { keptFight } from '../../player/keptFights';
import { placedIn, powerIn, shapeOf } from '../../player/lineUps';
import { isOpen, opensAt, serverDay } from '../../player/role';
import { isResident, residentsOf } from '../../residents';
import { type Phase, rounds, seasonOf } from '../../season';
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
import { say } from '../chat';

/** Somebody of a table who fills a place for which nobody plays. */
interface BotRow {
  id: number;
  name: string;
  lev: number;
  sex: number;
  body: number;
  card: string;
  power: number;
}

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
}

/** Those who fill championships between cities. */
export const botsAcross = (): BotRow[] =>
  CmnTable.GetLBList('tiantibots_cp_utf8').map(({ cp: power, ...row }) => ({ ...row, power }));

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
/** So far from a regular player's level are those of the table. */
const SPREAD = 0.15;

export type Cup = ReturnType<typeof cupOf>;

export function cupOf({ name, opensWith, zone, least, bots, coin, odds, ...rules }: Rules) {
  const { isForAll = () => true, levelOn = (world: World) => regularOn(serverDay(world)) } = rules;
  let table: ReadonlyMap<Entrant, BotRow> | undefined;
  /** Tables are there only when the server has started. */
  const rows = () => {
    table ??= new Map(bots().map((one) => [one.id, one]));
    return table;
  };
  const botWith = (id: Entrant) => rows().get(id)!;
  const { stages, wins = 1, insid, keepAs } = rules;
  const matches = tournamentOf(name, {
    stages,
    wins,
    ...duels({
      insid,
      lineUp: ATTACK,
      keepAs,
      botOf(id) {
        const { card, name, lev: level, body: head, power } = botWith(id);
        return { team: botTeam(card, { name, level, head, power }), power };
      },
    }),
  });
  const bets = betsOf(name, coin);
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

  /** Some of the table, from a little below a regular player to a little above him, each with a name of his own. */
  function fill(world: World, count: number): Entrant[] {
    const regular = levelOn(world);
    const all = [...rows().values()];
    let free = all;
    return Array.from({ length: Math.max(0, count) }, (_, at) => {
      const level = regular * (1 - SPREAD + (2 * SPREAD * at) / count);
      const apart = ({ lev }: BotRow) => Math.abs(lev - level);
      const one = free.reduce((best, other) => (apart(other) < apart(best) ? other : best));
      const others = free.filter((other) => other.name !== one.name);
      free = others.length ? others : all;
      return one.id;
    });
  }

  function begin(world: World, began: number) {
    const people = everybody(world)
      .filter(takesPart)
      .map(({ id }) => id);
    matches.start(world, [...people, ...fill(world, least - people.length)]);
    bets.begin(world);
    Object.assign(state(world), { began, isTold: true });
  }

  /** Bets are taken on the evenest match, if possible one of people. */
  function matchForBets(world: World): Match | undefined {
    const pairs = matches.present(world).filter(({ right }) => right !== undefined);
    const ofPeople = pairs.filter(({ left, right }) => !isBot(left) && !isBot(right!));
    const apart = ({ left, right }: Match) =>
      Math.abs(Math.log(powerOf(world, left) / powerOf(world, right!)));
    return (ofPeople.length ? ofPeople : pairs).sort((a, b) => apart(a) - apart(b))[0];
  }
  const powerOf = (world: World, one: Entrant) =>
    Math.max(1, isBot(one) ? botWith(one).power : powerIn(world.player(one)!, ATTACK));

  /** Decides what is still open; true if there was something. */
  function finish(world: World): boolean {
    const wasOpen = !state(world).isTold;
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
    betMatch: (world: World) =>
      matches.all(world).find((match) => match.id === bets.now(world).match),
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
        const [left, right] = [powerOf(world, match.left), powerOf(world, match.right)];
        match.odds = [oddsOn(left, right, even()), oddsOn(right, left, even())];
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
      // Where nobody looks, power decides.
      const isSeen = world.online.some(isHere);
      return isSeen && matches.play(world, AT_ONCE) ? false : finish(world);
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

    seen(world: World, id: Entrant): Contender {
      if (isBot(id)) {
        const { name, lev: level, sex, body, power } = botWith(id);
        const looks = { head: body, body, frame: 0, shape: FIRST_SHAPE, array: 0 };
        return { id, isBot: true, name, level, sex, power, ...looks, heroes: [] };
      }
      const player = world.player(id)!;
      const { headId = 0, bodyId = 0, headframeid = 0, lev = 0 } = introduced(player);
      const heroes = Array.from({ length: SEATS }, (): [number, number] => [0, 0]);
      for (const { hero, place } of placedIn(player, ATTACK))
        heroes[place] = [hero.cardid, hero.lev];
      return {
        id,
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
    },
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

// ---- its times -------------------------------------------------------------------------------------

type PhaseName = 'closed' | 'wait' | 'bets' | 'fights' | 'over';
/** In seconds, of each round. */
const LENGTHS = { wait: 20, bets: 40, fights: 30 };
/** Prizes come in the evening. */
const PRIZES = 21;

interface Times {
  rounds: number;
  hours: readonly number[];
  weekdays?: readonly number[];
}
interface Tells {
  phase(world: World): void;
  /** All matches of a round are decided; these had bet. */
  results(cup: Cup, world: World, bettors: readonly Player[]): void;
  /** There are new champions. */
  over(cup: Cup, world: World): void;
  prizes(world: World): void;
}

/** Leads one or more championships through their rounds, and says when there is something to tell. */
export function seasonOfCups(name: string, times: Times, cups: readonly Cup[], tells: Tells) {
  const { hours, weekdays, rounds: count } = times;
  const at = (hour: number) => (began: number) => nextTime(began, [hour], weekdays);
  const phases: Phase<PhaseName>[] = [
    { name: 'closed', ends: at(hours[0]!) },
    ...hours.flatMap((_, turn): Phase<PhaseName>[] => [
      ...rounds(count, LENGTHS),
      { name: 'over', ends: at(hours[turn + 1] ?? PRIZES) },
    ]),
  ];
  function settle(cup: Cup, world: World) {
    const match = cup.betMatch(world);
    const bettors = match
      ? cup.bets.settle(world, { ...match, winner: match.winner!, odds: cup.oddsOf(match) })
      : [];
    tells.results(cup, world, bettors);
  }
  /** Of what a jump of the clock has passed over nobody needs to hear. */
  const tell = (world: World, { isOver }: { isOver: boolean }) => {
    if (!isOver) tells.phase(world);
  };
  const season = seasonOf(name, phases, {
    wait(world, moment) {
      for (const cup of cups) {
        if (cup.finish(world)) settle(cup, world);
        cup.draw(world, moment);
      }
      tell(world, moment);
    },
    bets(world, moment) {
      for (const cup of cups) cup.takeBets(world);
      tell(world, moment);
    },
    fights(world, moment) {
      for (const cup of cups) cup.bets.close(world);
      tell(world, moment);
    },
    over(world, moment) {
      for (const cup of cups) {
        if (cup.finish(world)) settle(cup, world);
        cup.crown(world);
        tells.over(cup, world);
      }
      tell(world, moment);
    },
    closed(world, moment) {
      // After a long absence of the server there is one letter.
      if (!moment.isOver) tells.prizes(world);
      // A jump of the clock may have passed over the end.
      tell(world, moment);
    },
  });

  return {
    next: season.next,
    now: season.now,
    isRunning: (world: World) => !['closed', 'over'].includes(season.now(world).name),
    /** When the next championship begins. */
    opens: (world: World) => nextTime(world.now, hours, weekdays),
    goOn(world: World) {
      season.goOn(world);
      const { name: phase } = season.now(world);
      if (phase === 'fights') {
        for (const cup of cups) if (cup.goOn(world)) settle(cup, world);
      }
      if (phase === 'bets') for (const cup of cups) cup.bets.cheer(world);
    },
  };
}

// ---- comments --------------------------------------------------------------------------------------

const comments =
  '左边加油！右边也加油 / 这个站位，我邻居也会 / 辅助呢？茶喝完没有 / 别眨眼……啊，眨了 / 小石今天赢了吗 / 没有，但笑得很好看 / 这一下，看台都疼 / 第三轮了，腿麻 / 打完去吃包子吗 / 谁挡着我了？哦，是柱子'.split(
    ' / ',
  );
/** One in so many seconds. */
const PAUSE = 4;

/** Somebody in the stands says something, if there is anybody to hear it. */
export function comment(world: World, cup: Cup, channel: number) {
  if (world.now % PAUSE || !world.online.some(cup.isHere)) return;
  const resident = oneOf(residentsOf(world).filter(cup.isHere));
  const szChatMsg = comments[Math.floor(world.now / PAUSE) % comments.length]!;
  say(resident, channel, { szChatMsg });
}
export const { ChatDefine_SingleWorldDanMu: LOCAL, ChatDefine_KuaFuDanMu: ACROSS } = ChatDefine;
