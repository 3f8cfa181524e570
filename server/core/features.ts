/**
 * Loads all features from `player/` and `features/`, and dispatches requests and events to them.
 */

import { Failure } from '#enmu/cmn/Failure';
import { endOf } from '#enmu/cmn/messages';
import { isSilent } from '#enmu/cmn/silentResults';
import type { FunctionID } from '#enmu/FunctionID';
import type { Duty } from '#logic/entity/duties';
import type { GrownHero } from '#logic/entity/heroStrength';
import type { Request } from '#logic/net/ServerLine';
import { GetLB } from '#logic/tables/CmnTable';
import type { Given, Pushes, stDisplayInfo, stNoticeCode, stSimpleDisplayInfo } from '#netData';
import { filesIn } from '../../tools/build/files';
import {
  type Feature,
  type Handler,
  type KindOfGoods,
  type Refusal,
  type Result,
  refuse,
  type WebHandler,
} from '../feature';
import { chance } from '../luck';
import type { Hero } from '../player/heroes';
import { isOpen } from '../player/role';
import type { Amount } from '../player/wealth';
import { role } from './accounts';
import type { Player } from './player';
import { safely } from './safely';
import type { World } from './world';

export async function loadFeatures(): Promise<Features> {
  const files = ['player', 'features'].flatMap((folder) =>
    filesIn(`server/${folder}`, /^\w+\.ts$/),
  );
  const modules = files.map((file) => import(/* @vite-ignore */ `../../${file}`));
  return new Features((await Promise.all(modules)).flatMap(({ feature }) => feature ?? []));
}

const failures: readonly number[] = Object.values(Failure);

/** The functions that a feature may have. */
type Hooks = {
  [Name in keyof Feature]-?: Extract<Feature[Name], (...given: any[]) => unknown>;
};

/**
 * Whether the account's name makes it far advanced from the start. Where others can play, it is a
 * name like any other.
 */
export const isTestAccount = (player: Player): boolean =>
  !player.world.othersPlay && /^test/i.test(role(player).account);

export class Features {
  /** Handlers by request code; those of the generic request "2.7" by code and type, as "2.7/30". */
  private readonly handlers: Map<string, Handler<any, string>>;
  /** Functions that must be unlocked, by request. */
  private readonly locks: ReadonlyMap<string, FunctionID | undefined>;
  readonly web: Map<string, WebHandler>;
  readonly localWeb: Map<string, WebHandler>;
  /** Messages sent at login. */
  readonly loginCodes: ReadonlySet<keyof Pushes>;

  /** Callbacks that run every second. */
  readonly ticks: readonly ((world: World) => void)[];
  private readonly kindsOfGoods: readonly KindOfGoods[];
  /** The features that have a hook, by its name: some run for each hero of all residents. */
  private readonly having = new Map<keyof Hooks, readonly Feature[]>();

  constructor(private readonly all: readonly Feature[]) {
    this.ticks = all.flatMap((feature) => feature.tick?.bind(feature) ?? []);
    this.kindsOfGoods = all.flatMap(({ keeps }) => keeps ?? []);
    this.handlers = oneFor(all.flatMap(handlersOf));
    this.locks = new Map(
      all.flatMap((feature) => handlersOf(feature).map(([name]) => [name, feature.opensWith])),
    );
    this.web = oneFor(all.flatMap(({ web = {} }) => Object.entries(web)));
    this.localWeb = oneFor(all.flatMap(({ localWeb = {} }) => Object.entries(localWeb)));
    const codes = all.flatMap(({ atLogin = {} }) => Object.keys(atLogin));
    this.loginCodes = new Set(codes as (keyof Pushes)[]);
  }

  /** Names of all requests that have a handler. */
  get requests(): string[] {
    return [...this.handlers.keys()];
  }

  private handlerOf(request: Request): Handler<any, string> | undefined {
    const handler = this.handlers.get(nameOf(request));
    return handler?.kindOf ? handler.kindOf(request.body) : handler;
  }

  answer(player: Player, request: Request) {
    const handler = this.handlerOf(request);
    if (!handler) {
      console.warn(`no feature answers ${nameOf(request)}`);
      this.sendResult(player, request, Failure.UNANSWERED);
      return;
    }
    const lock = this.locks.get(nameOf(request));
    if (lock && !isOpen(player, lock)) refuse(Failure.CLOSED);
    const result = player.ask(() => handler(player, request.body));
    this.served(player);
    if (result !== undefined) this.sendResult(player, request, result);
  }

  /** Calls a hook of every feature that has it, and returns the results. */
  each<Name extends keyof Hooks>(name: Name, ...given: Parameters<Hooks[Name]>) {
    const having = this.having.get(name) ?? this.all.filter((feature) => feature[name]);
    this.having.set(name, having);
    return having.map((feature): ReturnType<Hooks[Name]> => (feature as any)[name](...given));
  }
  /** Catches errors for each feature, so that none of them can lock players out. */
  eachSafely<Name extends keyof Hooks>(name: Name, ...given: Parameters<Hooks[Name]>) {
    for (const feature of this.all) safely(() => (feature as any)[name]?.(...given));
  }

  // Tools and tests watch these two.
  changed(player: Player, names: readonly string[]) {
    this.each('changed', player, names);
  }
  amountChanged(player: Player, amount: Amount, now: number, before: number) {
    this.each('amountChanged', player, amount, now, before);
  }

  /**
   * Runs after a request, or a tester's command, has been carried out with all its consequences.
   */
  served(player: Player) {
    player.world.served.add(player);
    while (player.records.settle());
    this.each('served', player);
  }

  /** Reports a refusal to the client. */
  refuse(player: Player, request: Request, result: Refusal['result']) {
    if (failures.includes(result.code)) return this.fail(player, request, result.code);
    this.sendResult(player, request, result);
    const { answerCode = resultCodeOf(request) } = this.handlerOf(request) ?? {};
    const { code, parm2 } = result;
    if (!code || isSilent(answerCode, code)) return;
    // The code or a parameter may be the id of the item that is missing.
    if ([code, parm2].some((id) => GetLB('wuping_cp_utf8').find(Number(id)))) return;
    const told = `${answerCode}.${code}`;
    const words = GetLB('tishi_cp');
    if (words.find(told) || words.find(`0.0.${code}`)) return;
    console.warn(`refused, and the player isn't told why: "tishi_cp" has no ${told}`);
  }

  /**
   * Reports the result of a request. Most requests have no result message of their own and use the
   * generic one.
   */
  sendResult(player: Player, request: Request, result: Result) {
    const handler = this.handlerOf(request);
    const details = typeof result === 'number' ? { code: result } : result;
    if (handler?.refused) {
      handler.refused(player, request.body, details.code ?? 0);
      return;
    }
    this.sendGeneric(player, resultCodeOf(request), details);
  }

  private sendGeneric(player: Player, code: string, details: Given<stNoticeCode>) {
    const [maincmd, subcmd] = code.split('.').map(Number);
    player.send('2.6', { maincmd, subcmd, ...details });
  }

  /**
   * Reports a failure that any request can have, both in the request's own format and in the
   * generic one, which every page understands.
   */
  fail(player: Player, request: Request, code: number = Failure.FAULT) {
    const handler = this.handlerOf(request);
    safely(() => handler?.refused?.(player, request.body, code));
    this.sendGeneric(player, resultCodeOf(request), { code });
  }

  /** Merges what all features contribute to a login message. */
  fill<Code extends keyof Pushes>(code: Code, player: Player): Given<Pushes[Code]> {
    return this.all.reduce((body, { atLogin }) => merge(body, atLogin?.[code]?.(player)), {});
  }

  newPlayer(player: Player) {
    const { gifts } = player.world.switches;
    const isTester = (gifts && !!role(player).account) || isTestAccount(player);
    for (const feature of this.all) {
      if (isTester && feature.newTester) feature.newTester(player);
      else feature.newPlayer?.(player);
    }
  }
  /** The feature that stores this kind of item, or undefined for items of the bag. */
  keeperOf(item: number): KindOfGoods | undefined {
    return this.kindsOfGoods.find((kind) => kind.includes(item));
  }
  /** When the next phase of a mode begins; undefined if no feature has this mode. */
  nextPhase(world: World, mode: string): number | undefined {
    return this.all.find(({ phases = {} }) => phases[mode])?.phases?.[mode]?.(world);
  }
  /** A player's profile as others see it. */
  shown(player: Player): Omit<Given<stDisplayInfo>, 'simpleinfo'> {
    return this.each('shows', player).reduce(merge, {});
  }
  /** A player's entry in lists. */
  introduced(player: Player): Given<stSimpleDisplayInfo> {
    return Object.assign({}, ...this.each('introduces', player));
  }
  /**
   * Lets a resident do one thing: the first feature, from a random one on, that has something to
   * do.
   */
  live(resident: Player) {
    const first = Math.floor(chance() * this.all.length);
    const inTurn = [...this.all.slice(first), ...this.all.slice(0, first)];
    inTurn.some((feature) => feature.lives?.(resident));
  }
  /** Everything that contributes to a hero's strength. */
  grown(player: Player, hero: Hero, isDuel = false): GrownHero {
    const parts = this.each('grown', player, hero, isDuel);
    const gains = parts.flatMap((part) => part.gains ?? []);
    const skills = parts.flatMap((part) => part.skills ?? []);
    return Object.assign({ hero }, ...parts, { gains, skills });
  }
  dutiesOf(player: Player, id: number): Duty[] {
    return this.each('usesHero', player, id).flatMap((duty) => duty || []);
  }
  offers(player: Player, goods: number): boolean {
    return !this.each('offers', player, goods).includes(false);
  }
  paid(player: Player, goods: number, extra: string, ordered = player.world.now) {
    this.each('paid', player, goods, extra, ordered);
  }
}

const resultCodeOf = ({ code, body }: Request) => endOf(code, body).result;

/** A request's name as features declare it: "2.111", or "2.7/30" for the generic request. */
export function nameOf({ code, body }: Request): string {
  return code === '2.7' ? `${code}/${body.thequerytype}` : code;
}

const handlersOf = ({ requests = {}, queries = {} }: Feature): [string, Handler<any, string>][] => [
  ...(Object.entries(requests) as [string, Handler<any, string>][]),
  ...Object.entries(queries).map(([type, handler]): [string, Handler<any, string>] => [
    `2.7/${type}`,
    handler,
  ]),
];

function oneFor<Value>(entries: readonly (readonly [string, Value])[]): Map<string, Value> {
  const map = new Map<string, Value>();
  for (const [name, value] of entries) {
    if (map.has(name)) throw new Error(`two features answer ${name}`);
    map.set(name, value);
  }
  return map;
}

/** Merges records recursively. */
function merge(base: any, extension: any): any {
  if (!isRecord(base) || !isRecord(extension)) return extension ?? base;
  const merged: Record<string, unknown> = { ...base };
  for (const [name, value] of Object.entries(extension)) merged[name] = merge(merged[name], value);
  return merged;
}

function isRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}
