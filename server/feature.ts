/** The interface between features and the server. The README shows an example. */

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

/**
 * What a feature contributes to the server. Every callback runs in a transaction: if it throws, all
 * its changes are rolled back.
 */
export interface Feature {
  /**
   * The game function the feature belongs to. All requests are refused while the player hasn't
   * unlocked it.
   */
  opensWith?: FunctionID;
  /** Request handlers by message code. */
  requests?: { [Code in keyof Requests]?: Handler<Requests[Code], AnswerTo<Code>> };
  /** Handlers of the generic request "2.7" by query type. */
  queries?: Record<number, Handler<pbPublicQuery, AnswerTo<'2.7'>>>;
  /** Messages sent at login. Several features may each fill some fields of the same message. */
  atLogin?: { [Code in keyof Pushes]?: (player: Player) => Given<Pushes[Code]> };

  /** Sets up a new player. */
  newPlayer?(player: Player): void;
  /**
   * Used for testers instead of `newPlayer`: gives everything needed to try the feature
   * immediately.
   */
  newTester?(player: Player): void;
  /** Runs first: before a new day, before each login, and before a payment is processed. */
  before?(player: Player): void;
  /** The player logs in. His state is sent afterwards. */
  login?(player: Player): void;
  /**
   * Records with these names have changed: applies the consequences within the same transaction.
   */
  changed?(player: Player, names: readonly string[]): void;
  /**
   * A request of the player has been handled, or something else has changed the online player:
   * updates counters and progress.
   */
  served?(player: Player): void;
  /** The player has saved his line-up for one kind of fight. */
  lineUpSaved?(player: Player, kind: number): void;
  /** The player has reached a new level. */
  levelUp?(player: Player): void;
  /**
   * Runs at midnight in China or, for offline players, at their next login, including the first
   * one.
   */
  newDay?(player: Player): void;
  /**
   * Runs before `newDay`, while yesterday's state is still there: pays out rewards that were
   * reached but not claimed.
   */
  dayEnds?(player: Player): void;
  /**
   * One of the player's amounts, such as his prestige, has changed. Consequences such as a new
   * level belong to the same transaction.
   */
  amountChanged?(player: Player, amount: Amount, now: number, before: number): void;
  /**
   * Items with a storage of their own, which `give`, `take` and `countOf` then use. All others go
   * to the bag.
   */
  keeps?: KindOfGoods;
  /**
   * Returns false if the player can't order these goods of `recharge_cp`, because they are locked
   * or would bring him nothing. Duplicate payments are refunded, see `refund`.
   */
  offers?(player: Player, goods: number): boolean | undefined;
  /**
   * A player has paid for goods of `recharge_cp`. `extra` is the data that the feature attached to
   * the order, `ordered` its time in seconds since 1970; a round may have ended since.
   */
  paid?(player: Player, goods: number, extra: string, ordered: number): void;

  /**
   * Runs every second. Modes must go through all due phases one by one, because the clock may have
   * jumped by days or the server may have been off.
   */
  tick?(world: World): void;
  /** Start of a mode's next phase in seconds since 1970, by mode. Testers use it to skip ahead. */
  phases?: Record<string, (world: World) => number>;

  /** The player's profile as others see it. Each feature fills some of the fields. */
  shows?(player: Player): Given<Omit<stDisplayInfo, 'simpleinfo'>>;
  /** The player's entry in lists, rankings and the chat. Keep it small: many are sent at once. */
  introduces?(player: Player): Given<stSimpleDisplayInfo>;
  /**
   * Lets a resident do one thing, such as write a chat message. Returns false if there is nothing
   * to do.
   */
  lives?(resident: Player): boolean;
  /**
   * On a new day, before residents advance: pays for yesterday's rankings in which they take part.
   * The first one to look at a list may cause it, even before the next `tick`.
   */
  closesDay?(world: World): void;
  /**
   * Advances a resident to where a regular player is after this many days. His level is already
   * set. The target may be yesterday's, or even lie behind his current state.
   */
  ages?(resident: Player, days: number): void;

  /**
   * What makes a hero stronger: `{ gains: attrs, skills: [[id, level]] }`, or the inputs from which
   * `heroStrength.ts` computes it. Bonuses that only apply against other players are left out
   * unless it is a duel.
   */
  grown?(player: Player, hero: Hero, isDuel?: boolean): Partial<GrownHero>;
  /**
   * The duty for which this feature needs the hero, if any. `duties.ts` lists what each duty rules
   * out.
   */
  usesHero?(player: Player, id: number): Duty | false;
  /** The player removes this hero from all line-ups, including those of this feature. */
  leavesLineUps?(player: Player, id: number): void;
  /** The hero is about to be given up: returns his equipment. */
  losesHero?(player: Player, id: number): void;

  /**
   * HTTP handlers: `'GET /notices.php': () => [...]`. Strings are sent as text, everything else as
   * JSON.
   */
  web?: Record<string, WebHandler>;
  /** The same for this machine only, even if phones in the network can play. */
  localWeb?: Record<string, WebHandler>;
}

export interface KindOfGoods {
  includes(item: number): boolean;
  add(player: Player, item: number, count: number): void;
  /**
   * The price in ingots of a duplicate of something owned permanently, which is paid instead.
   * Undefined for everything else.
   */
  worthAgain?(player: Player, item: number): number | undefined;
  /**
   * Needed only if players can pay with the item. `remove` is called only when the player has
   * enough.
   */
  count?(player: Player, item: number): number;
  remove?(player: Player, item: number, count: number): void;
}

export interface Handler<Body, Answer extends string = never> {
  /**
   * A returned code or result is sent as the generic result "2.6", under the code that
   * `messages.ts` lists for the request.
   */
  (player: Player, body: Body): Result | undefined;
  /** The code of the request's own answer message, */
  answerCode?: Answer;
  /** which this sends when the request is refused. */
  refused?(player: Player, body: Body, code: number): void;
  /** For requests with subtypes: returns the handler for this one, instead of all the above. */
  kindOf?(body: Body): Handler<Body, Answer> | undefined;
}
export type Result = number | Given<stNoticeCode>;

export type WebHandler = (request: WebRequest, world: World) => unknown;

export interface WebRequest {
  /** Fields of the query string and of the posted form or JSON. */
  fields: Readonly<Record<string, any>>;
  /** The address at which the client has opened the game: "http://localhost:8080/". */
  site: string;
  cookies: URLSearchParams;
  /** Stores a cookie in the browser, for the folder of this address. */
  setCookie(name: string, value: string): void;
}

/** Thrown to refuse a request. Rolls back everything the request has changed so far. */
export class Refusal extends Error {
  constructor(readonly result: Given<stNoticeCode> & { readonly code: number }) {
    super(`refused with ${result.code}`);
  }
}

export function refuse(code: number, details: Given<stNoticeCode> = {}): never {
  throw new Refusal({ ...details, code });
}

/**
 * Adds an entry to those already claimed. Refuses the request with `code` if it is there already.
 */
export function once<One>(had: One[], one: One, code: number) {
  if (had.includes(one)) refuse(code);
  had.push(one);
}

/**
 * For requests with an answer message of their own, which the handler returns. `refused` is the
 * field for the error code, or a function that builds the whole answer of a refused request:
 * `'2.111': answeredBy('2.112', 'thecode', (player, query) => ...)`. Handlers that start a fight
 * may return nothing, since the fight is the answer.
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
 * For requests with subtypes, each with its own answer. `field` contains the subtype:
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
 * Declares a feature's record for each player, as plain data:
 * `const skins = ofPlayer('skins', { owned: [] })`, then `skins(player).owned`. `tell` sends it to
 * the player: completely at login, then whenever it has changed. `follow` applies consequences of a
 * change before it is sent. For state that belongs to a round, race, season or event, use `ofRun`
 * in `player/runs.ts`.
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

/** Declares a record shared by all players. */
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

/** Sends all records of a player to him. */
export function tellAll(player: Player) {
  for (const kind of kindsOfPlayer) {
    safely(() => kind.tell?.(player, player.records.get(kind)));
  }
}
