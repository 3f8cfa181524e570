/** Finds the files of all features, in `player/` and `features/`, and knows which of them answers what. */

import { readdirSync } from 'node:fs';
import { Failure } from '#enmu/cmn/Failure';
import { endOf } from '#enmu/cmn/messages';
import type { FunctionID } from '#enmu/FunctionID';
import type { Duty } from '#logic/entity/duties';
import type { GrownHero } from '#logic/entity/heroStrength';
import type { Request } from '#logic/net/ServerLine';
import { GetLB } from '#logic/tables/CmnTable';
import type { Given, Pushes, stDisplayInfo, stNoticeCode, stSimpleDisplayInfo } from '#netData';
import {
  type Feature,
  type Handler,
  type KindOfGoods,
  type Refusal,
  type Result,
  refuse,
} from '../feature';
import type { Hero } from '../player/heroes';
import { isOpen } from '../player/role';
import type { Amount } from '../player/wealth';
import { role } from './accounts';
import type { Player } from './player';
import { safely } from './safely';
import type { World } from './world';

export async function loadFeatures(): Promise<Features> {
  const files = ['player', 'features'].flatMap((folder) =>
    readdirSync(new URL(`../${folder}`, import.meta.url), { recursive: true })
      .map((file) => `${folder}/${file}`)
      .filter((file) => /^[\w/]+\.ts$/.test(file)),
  );
  const modules = await Promise.all(files.map((file) => import(/* @vite-ignore */ `../${file}`)));
  return new Features(modules.flatMap(({ feature }) => feature ?? []));
}

/** Accounts of this name are always testers'. */
export const TESTER = /^test/i;

export class Features {
  /** By the request's code; those of the generic request "2.7" also by its type, as "2.7/30". */
  private readonly handlers: Map<string, Handler<any, string>>;
  /** The functions that have to be open for them. */
  private readonly locks: ReadonlyMap<string, FunctionID | undefined>;
  readonly web: Map<string, NonNullable<Feature['web']>[string]>;
  /** Messages that players get when they come in. */
  readonly loginCodes: ReadonlySet<keyof Pushes>;

  /** What runs every second. */
  readonly ticks: readonly ((world: World) => void)[];
  private readonly kindsOfGoods: readonly KindOfGoods[];

  constructor(private readonly all: readonly Feature[]) {
    this.ticks = all.flatMap((feature) => feature.tick?.bind(feature) ?? []);
    this.kindsOfGoods = all.flatMap(({ keeps }) => keeps ?? []);
    this.handlers = oneFor(all.flatMap(handlersOf));
    this.locks = new Map(
      all.flatMap((feature) => handlersOf(feature).map(([name]) => [name, feature.opensWith])),
    );
    this.web = oneFor(all.flatMap(({ web = {} }) => Object.entries(web)));
    const codes = all.flatMap(({ atLogin = {} }) => Object.keys(atLogin));
    this.loginCodes = new Set(codes as (keyof Pushes)[]);
  }

  /** All that can be asked. */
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
    const result = handler(player, request.body);
    this.served(player);
    if (result !== undefined) this.sendResult(player, request, result);
  }

  changed(player: Player, names: readonly string[]) {
    for (const feature of this.all) feature.changed?.(player, names);
  }
  /** He has what he asked for, or what testers gave him, and all that follows from it. */
  served(player: Player) {
    while (player.records.settle());
    for (const feature of this.all) feature.served?.(player);
  }

  /** Says why a request isn't carried out. */
  refuse(player: Player, request: Request, result: Refusal['result']) {
    this.sendResult(player, request, result);
    const { answerCode = resultCodeOf(request) } = this.handlerOf(request) ?? {};
    const { code } = result;
    // One that is the number of an item says that this is missing.
    if (!code || GetLB('wuping_cp_utf8').find(code)) return;
    const told = `${answerCode}.${code}`;
    const words = GetLB('tishi_cp');
    if (words.find(told) || words.find(`0.0.${code}`)) return;
    console.warn(`refused, and the player isn't told why: "tishi_cp" has no ${told}`);
  }

  /** Says how a request ended: most have no message of their own for that. */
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

  /** Says that something went wrong: as the request's results come, and as all do, which every client understands. */
  fail(player: Player, request: Request) {
    const handler = this.handlerOf(request);
    safely(() => handler?.refused?.(player, request.body, Failure.FAULT));
    this.sendGeneric(player, resultCodeOf(request), { code: Failure.FAULT });
  }

  /** Puts together what all features have to say in a message of the login. */
  fill<Code extends keyof Pushes>(code: Code, player: Player): Given<Pushes[Code]> {
    return this.all.reduce((body, { atLogin }) => merge(body, atLogin?.[code]?.(player)), {});
  }

  newPlayer(player: Player) {
    const { switches } = player.world;
    const { account } = role(player);
    const isTester = !!account && (switches.gifts || TESTER.test(account));
    for (const feature of this.all) {
      if (isTester && feature.newTester) feature.newTester(player);
      else feature.newPlayer?.(player);
    }
  }
  // One feature that fails must not keep players out.
  before(player: Player) {
    for (const feature of this.all) safely(() => feature.before?.(player));
  }
  login(player: Player) {
    for (const feature of this.all) safely(() => feature.login?.(player));
  }
  dayEnds(player: Player) {
    for (const feature of this.all) safely(() => feature.dayEnds?.(player));
  }
  newDay(player: Player) {
    for (const feature of this.all) safely(() => feature.newDay?.(player));
  }
  lineUpSaved(player: Player, kind: number) {
    for (const feature of this.all) feature.lineUpSaved?.(player, kind);
  }
  levelUp(player: Player) {
    for (const feature of this.all) feature.levelUp?.(player);
  }
  amountChanged(player: Player, amount: Amount, now: number, before: number) {
    for (const feature of this.all) feature.amountChanged?.(player, amount, now, before);
  }
  /** Who keeps an item; nobody when it lies in the bag. */
  keeperOf(item: number): KindOfGoods | undefined {
    return this.kindsOfGoods.find((kind) => kind.includes(item));
  }
  /** When a mode's next phase begins; nothing when there is no such mode. */
  nextPhase(world: World, mode: string): number | undefined {
    return this.all.find(({ phases = {} }) => phases[mode])?.phases?.[mode]?.(world);
  }
  /** What others see of a player who look at him, */
  shown(player: Player): Omit<Given<stDisplayInfo>, 'simpleinfo'> {
    return this.all.reduce<Given<stDisplayInfo>>(
      (seen, feature) => merge(seen, feature.shows?.(player)),
      {},
    );
  }
  /** and what they see in lists. */
  introduced(player: Player): Given<stSimpleDisplayInfo> {
    return Object.assign({}, ...this.all.map((feature) => feature.introduces?.(player)));
  }
  /** A resident does something: what one of the features has for him. */
  live(resident: Player) {
    const first = Math.floor(Math.random() * this.all.length);
    const inTurn = [...this.all.slice(first), ...this.all.slice(0, first)];
    inTurn.some((feature) => feature.lives?.(resident));
  }
  /** A resident has as many days of a regular player's behind him. */
  age(resident: Player, days: number) {
    for (const feature of this.all) feature.ages?.(resident, days);
  }
  /** All that counts for a hero's strength. */
  grown(player: Player, hero: Hero, isDuel = false): GrownHero {
    const parts = this.all.map((feature) => feature.grown?.(player, hero, isDuel) ?? {});
    const gains = parts.flatMap((part) => part.gains ?? []);
    const skills = parts.flatMap((part) => part.skills ?? []);
    return Object.assign({ hero }, ...parts, { gains, skills });
  }
  dutiesOf(player: Player, id: number): Duty[] {
    return this.all.flatMap((feature) => feature.usesHero?.(player, id) || []);
  }
  leavesLineUps(player: Player, id: number) {
    for (const feature of this.all) feature.leavesLineUps?.(player, id);
  }
  losesHero(player: Player, id: number) {
    for (const feature of this.all) feature.losesHero?.(player, id);
  }
  offers(player: Player, goods: number): boolean {
    return this.all.every((feature) => feature.offers?.(player, goods) !== false);
  }
  paid(player: Player, goods: number, extra: string, ordered = player.world.now) {
    for (const feature of this.all) feature.paid?.(player, goods, extra, ordered);
  }
}

const resultCodeOf = ({ code, body }: Request) => endOf(code, body).result;

/** As features call it: "2.111", or "2.7/30" for the generic request. */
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

/** Records within the two become one too. */
function merge(one: any, other: any): any {
  if (!isRecord(one) || !isRecord(other)) return other ?? one;
  const merged: Record<string, unknown> = { ...one };
  for (const [name, value] of Object.entries(other)) merged[name] = merge(merged[name], value);
  return merged;
}

function isRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}
