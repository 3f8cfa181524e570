/** What the files in `features/` are made of; the README shows one. */

import type { AnswerTo } from '#enmu/cmn/messages';
import type { FunctionID } from '#enmu/FunctionID';
import type { Duty } from '#logic/entity/duties';
import type { GrownHero } from '#logic/entity/heroStrength';
import type {
  Given,
  Pushes,
  pbPublicQuery,
  Requests,
  stDisplayInfo,
  stNoticeCode,
  stSimpleDisplayInfo,
} from '#netData';
import type { Player } from './core/player';
import type { Kind } from './core/records';
import { safely } from './core/safely';
import type { World } from './core/world';
import type { Hero } from './player/heroes';
import type { Amount } from './player/wealth';

export type { Player, World };

/** What a feature does for the server. Everything is done at once and as a whole: all of it, or nothing. */
export interface Feature {
  /** The game's function to which it belongs: as long as that is closed for a player, none of his requests is carried out. */
  opensWith?: FunctionID;
  /** Answers requests, by their codes. */
  requests?: { [Code in keyof Requests]?: Handler<Requests[Code], AnswerTo<Code>> };
  /** Answers the generic request "2.7", by its query type. */
  queries?: Record<number, Handler<pbPublicQuery, AnswerTo<'2.7'>>>;
  /** What players are told when they come in. Features may fill a message together, each some of its fields. */
  atLogin?: { [Code in keyof Pushes]?: (player: Player) => Given<Pushes[Code]> };

  /** Gives a new player what he begins with. */
  newPlayer?(player: Player): void;
  /** What a tester begins with in place of that: all that it takes to try the feature at once. */
  newTester?(player: Player): void;
  /** Comes before all else: before his day begins, before anything that he asks for, and before what he pays counts. */
  before?(player: Player): void;
  /** A player comes in; what he has is told him after this. */
  login?(player: Player): void;
  /** Records of the player with these names have changed: does what follows from that, as a part of the same request. */
  changed?(player: Player, names: readonly string[]): void;
  /** A request of the player's has been answered: counts how far that has brought him. */
  served?(player: Player): void;
  /** The player has saved his line-up for one kind of fight. */
  lineUpSaved?(player: Player, kind: number): void;
  /** The player has reached a new level. */
  levelUp?(player: Player): void;
  /** Runs at midnight in China or, for players who aren't there, when they next come in; so also before their first day. */
  newDay?(player: Player): void;
  /** Runs before that, while all that ends with his last day still stands: for what he has reached and not fetched. */
  dayEnds?(player: Player): void;
  /**
   * One of the player's amounts has changed, such as his prestige. What follows from it, a level or a pass, is part of
   * the request that has changed it.
   */
  amountChanged?(player: Player, amount: Amount, now: number, before: number): void;
  /** Goods that have a place of their own: `give`, `take` and `countOf` go there. All others lie in the bag. */
  keeps?: KindOfGoods;
  /**
   * False for goods of `recharge_cp` that are still closed for him, or would bring him nothing: he can't order them. What was
   * paid for twice all the same is worth its price, see `repay`.
   */
  offers?(player: Player, goods: number): boolean | undefined;
  /**
   * A player has paid for goods of `recharge_cp`. `extra` is what the feature sent with the order, and `ordered` when that was,
   * in seconds since 1970: a round may have ended since.
   */
  paid?(player: Player, goods: number, extra: string, ordered: number): void;

  /**
   * Runs every second. Modes go through all phases that are due, one by one: the clock may have jumped by days, and a
   * server that was off catches up.
   */
  tick?(world: World): void;
  /** When the next phase of a mode begins, in seconds since 1970, by the mode's name: testers go there at once. */
  phases?: Record<string, (world: World) => number>;

  /** What others see of a player who look at him: features fill it together, each some of its fields. */
  shows?(player: Player): Given<Omit<stDisplayInfo, 'simpleinfo'>>;
  /** What they see of him also in lists, rankings and the chat, with many others: only what these need. */
  introduces?(player: Player): Given<stSimpleDisplayInfo>;
  /** What somebody without an account does now and then, such as writing a line; false when he has nothing to do. */
  lives?(resident: Player): boolean;
  /**
   * Brings somebody without an account as far as a regular player comes in so many days. He has the level for it already, and
   * this may be the day before or one from which he has to go back.
   */
  ages?(resident: Player, days: number): void;

  /**
   * What makes a hero stronger: `{ gains: attrs, skills: [[id, level]] }`, or what `heroStrength.ts` works it out from.
   * What only counts against other people is left out unless it is a duel.
   */
  grown?(player: Player, hero: Hero, isDuel?: boolean): Partial<GrownHero>;
  /** For what it needs this hero, if it does: `duties.ts` says from what that keeps him. */
  usesHero?(player: Player, id: number): Duty | false;
  /** The player takes this hero out of all line-ups, those of this feature as well. */
  leavesLineUps?(player: Player, id: number): void;
  /** The hero is about to be given away: what he has on comes back. */
  losesHero?(player: Player, id: number): void;

  /** Answers HTTP requests: `'GET /notices.php': () => [...]`. Texts go out as they are, all else as JSON. */
  web?: Record<string, (request: WebRequest, world: World) => unknown>;
}

export interface KindOfGoods {
  includes(item: number): boolean;
  add(player: Player, item: number, count: number): void;
  /** What a further one is worth to who has it for good, in ingots: these come in its place. Nothing for all others. */
  worthAgain?(player: Player, item: number): number | undefined;
  /** Without these two nobody can pay with it. The player has so many when they are removed. */
  count?(player: Player, item: number): number;
  remove?(player: Player, item: number, count: number): void;
}

export interface Handler<Body, Answer extends string = never> {
  /** What it returns goes out as the generic result "2.6", a code or more, under the code that `messages.ts` has for it. */
  (player: Player, body: Body): Result | undefined;
  /** The answer that it has of its own, */
  answerCode?: Answer;
  /** and what makes that of a refused request. */
  refused?(player: Player, body: Body, code: number): void;
  /** In place of all that, for requests of several kinds: who answers this one. */
  kindOf?(body: Body): Handler<Body, Answer> | undefined;
}
export type Result = number | Given<stNoticeCode>;

export interface WebRequest {
  /** The fields of the address and of the form or record that was sent. */
  fields: Readonly<Record<string, any>>;
  /** The server as the one who asks reaches it: "localhost:8080". */
  host: string;
}

/** Says why a request isn't carried out, and takes back whatever it has changed so far. */
export class Refusal extends Error {
  constructor(readonly result: Given<stNoticeCode> & { readonly code: number }) {
    super(`refused with ${result.code}`);
  }
}

export function refuse(code: number, details: Given<stNoticeCode> = {}): never {
  throw new Refusal({ ...details, code });
}

/** Adds it to what a player has had; refuses the request with this code if he has had it before. */
export function once<One>(had: One[], one: One, code: number) {
  if (had.includes(one)) refuse(code);
  had.push(one);
}

/**
 * For requests that have an answer of their own, which the handler returns. `refused` is the field that says why not, or
 * makes the whole answer of a refused one: `'2.111': answeredBy('2.112', 'thecode', (player, query) => ...)`. What starts
 * a fight may have no other answer, and returns nothing.
 */
export function answeredBy<Body, Code extends keyof Pushes>(
  code: Code,
  refused: keyof Pushes[Code] | ((code: number, body: Body) => Given<Pushes[Code]>),
  handler: (player: Player, body: Body) => Given<Pushes[Code]> | undefined,
): Handler<Body, Code> {
  const answerTo =
    typeof refused === 'function' ? refused : (result: number): any => ({ [refused]: result });
  return Object.assign(
    (player: Player, body: Body) => {
      const answer = handler(player, body);
      if (answer) player.send(code, answer);
      return undefined;
    },
    {
      answerCode: code,
      refused: (player: Player, body: Body, result: number) =>
        player.send(code, answerTo(result, body)),
    },
  );
}

/**
 * For requests of several kinds, each with an answer of its own; `field` says which one it is:
 * `'16.24': byKind('querytype', { 1: fight, 4: answeredBy('16.34', 'thecode', sweep) })`.
 */
export const byKind = <Body, Answer extends string>(
  field: keyof Body,
  kinds: Readonly<Record<number, Handler<Body, Answer>>>,
): Handler<Body, Answer> =>
  Object.assign((): undefined => undefined, { kindOf: (body: Body) => kinds[Number(body[field])] });

const names = new Set<string>();
const kindsOfPlayer: Kind<Player, any>[] = [];

/**
 * Declares what a feature keeps of each player, as plain data: `const skins = ofPlayer('skins', { owned: [] })`, then
 * `skins(player).owned`. `tell` sends it to him: everything when he comes in, and from then on whatever has changed.
 * `follow` does what follows from a change, before it is told. For what belongs to a round, race, season or event there is
 * `ofRun` in `player/runs.ts`.
 */
export function ofPlayer<State extends object>(
  name: string,
  start: State,
  tell?: (player: Player, now: State, before?: State) => void,
  follow?: (player: Player, now: State, before: State) => void,
): (player: Player) => State {
  const kind = declare({ name, start, tell, follow });
  kindsOfPlayer.push(kind);
  return (player) => player.records.get(kind);
}

/** The same for what is kept once for all players. */
export function ofWorld<State extends object>(
  name: string,
  start: State,
  tell?: (world: World, now: State, before?: State) => void,
): (world: World) => State {
  const kind = declare({ name, start, tell });
  return (world) => world.records.get(kind);
}

function declare<Any extends { name: string }>(kind: Any): Any {
  if (names.has(kind.name)) throw new Error(`two features keep "${kind.name}"`);
  names.add(kind.name);
  return kind;
}

/** Tells a player of everything that is kept of him. */
export function tellAll(player: Player) {
  for (const kind of kindsOfPlayer) {
    safely(() => kind.tell?.(player, player.records.get(kind)));
  }
}
