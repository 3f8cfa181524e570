/**
 * Plays randomly in the running game without knowing its screens: taps, long presses, drags, the
 * back key.
 */

import { loader, type Node, type Point, Pointer, stage, type View } from '#engine';
import type { BodyOf } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { GameAction } from '#render/managers/GameAction';
import { StageMgr } from '#render/StageMgr';
import { TipMsg } from '#render/tips/TipMsg';
import { Logger } from '#utils/log/Logger';
import { isSomethingOpen, leave, openScreen, screens } from '../album/screens';
import { clock, drawFrame, passFrame } from '../shot/frames';
import { allIn, pathOf } from '../shot/nodes';
import { Trail } from './targets';

export interface Report {
  /** Elapsed game time in ms. */
  passed: number;
  problems: Problem[];
  /** Screens and panels that were open. */
  seen: string[];
  /** Screens that haven't been opened from the city yet. */
  left: string[];
  /** Requests sent: "3.2", or "2.7/30" for the generic request. */
  asked: string[];
  /** Number of nodes in all panels created so far, which are cached. */
  nodes: number;
}

export interface Problem {
  text: string;
  /** The last actions before it. */
  trace: string[];
  /** There was no way out, so the game must be restarted. */
  isEnd?: boolean;
}

/**
 * Number of actions and game time in ms without leaving a screen after which the player counts as
 * stuck.
 */
const LOST_AFTER = 200;
const LOST_MS = 120_000;
/** Number of actions before opening another screen. */
const STAY = 40;
const BAR_MS = 2000;
const TRACE = 30;
const DRAW_EVERY = 10;
const STEP = 50;
/** Real time in ms for the server to answer. */
const SERVER_PAUSE_MS = 8;
/** Interval between the taps of a double tap. */
const TWICE_MS = 100;
/** Pauses between the taps of a player in a hurry. */
const HURRIED_MS = [120, 250, 400, 700, 1100];
/** Times for which players use another app, and real time for the server's messages meanwhile. */
const AWAY_MS = [3000, 600_000];
const AWAY_PAUSE_MS = 350;
/** Message of requests that the game should never send. */
const UNEXPECTED = '出了点小岔子';
/** Longest time for which players may have to wait for an answer. */
const WAITING_MS = 25_000;
const FIELD = 'input, textarea';
/** Highest number in `GameAction`. */
const WAYS = 300;
const finger = new Pointer(stage);
const problems: Problem[] = [];
const trace: string[] = [];
const trail = new Trail();
const seen = new Set<string>();
const asked: string[] = [];
/** Screens that haven't been opened yet. */
let unvisited: string[] = [];
let passed = 0;
let sinceVisit = 0;
/** Time since which the city has been open without its bottom bar. */
let barlessSince = 0;
/** Time since which the waiting sign has been shown. */
let waitsSince = 0;
let isHurried = false;
let random: () => number;
/** The open panels, with the time since they opened and the actions before. */
let place = { panels: '', actions: 0, ms: 0, cameBy: [] as string[] };

export async function roam(seed: number, actions: number, hurried = false): Promise<Report> {
  random = randomFrom(seed);
  isHurried = hurried;
  listen();
  passed = barlessSince = waitsSince = 0;
  for (let i = 0; i < actions; i++) {
    await (wantsToGoOn() ? visit : pick(isHurried ? [...deeds, ...hurriedDeeds] : deeds))();
    look();
    await pass(pick([50, 100, 300, 300, 1500]));
    if (i % DRAW_EVERY === 0) drawFrame();
    if (isLost()) break;
  }
  return {
    passed,
    problems: problems.splice(0),
    seen: [...seen],
    left: [...unvisited],
    asked: asked.splice(0),
    nodes: withAllBelow(StageMgr.GetMe().views).size,
  };
}

function withAllBelow(nodes: Iterable<Node>, found = new Set<Node>()): Set<Node> {
  for (const node of nodes) withAllBelow(node.children, found.add(node));
  return found;
}

async function pass(ms: number) {
  for (let left = ms; left > 0; left -= STEP) {
    // Otherwise game time would run ahead of server and disk.
    await passFrame(STEP, clock.isWaiting || loader.isBusy ? SERVER_PAUSE_MS : 0);
    passed += STEP;
    place.ms += STEP;
  }
}

// ---- actions ------------------------------------------------------------------------------------

type Action = () => void | Promise<void>;

/** Logs an action before it is executed, so that errors can be traced to it. */
function will(deed: string) {
  trace.push(deed);
  if (trace.length > TRACE) trace.shift();
}

function press({ x, y }: Point, time = isHurried ? performance.now() : undefined) {
  finger.down(x, y, time);
  finger.up();
}

const tap: Action = () => {
  const { node, at } = trail.target(random);
  will(`tap ${pathOf(node)}`);
  const panels = panelNames();
  press(at);
  if (panelNames().length < panels.length) trail.left();
};

const tapAnywhere: Action = () => {
  const point = { x: random() * stage.width, y: random() * stage.height };
  will(`tap ${Math.round(point.x)},${Math.round(point.y)}`);
  press(point);
};

const tapTwice: Action = () => {
  const { node, at: point } = trail.target(random);
  will(`tap twice ${pathOf(node)}`);
  // The second tap goes to the same place, even if the first one has opened something there.
  const now = performance.now();
  press(point, now);
  press(point, now + TWICE_MS);
};

/**
 * Random taps rarely find all screens, so some are opened directly, unless the player may be stuck.
 */
function wantsToGoOn(): boolean {
  sinceVisit++;
  if (!unvisited.length) return false;
  if (!isSomethingOpen()) return random() < 0.5;
  return sinceVisit > STAY && place.actions < STAY / 2;
}

/** Opens a screen that hasn't been visited yet. */
const visit: Action = async () => {
  sinceVisit = 0;
  leave();
  await pass(300);
  const name = pick(unvisited);
  unvisited = unvisited.filter((door) => door !== name);
  const before = problems.length;
  will(`open ${name}`);
  const [, way] = /^way (\d+)$/.exec(name) ?? [];
  try {
    if (way) GameAction.doAction(Number(way));
    else openScreen(name);
  } catch (error) {
    reportProblem(error);
  }
  await pass(1000);
  // A screen that failed to open completely would only cause more errors.
  if (problems.length > before) leave();
};

const hold: Action = async () => {
  const { node, at } = trail.target(random);
  will(`hold ${pathOf(node)}`);
  finger.down(at.x, at.y);
  for (let ms = 0; ms < 1500; ms += STEP) await passFrame(STEP);
  finger.up();
};

const drag: Action = async () => {
  const { node, at: point } = trail.target(random);
  const [dx, dy] = [(random() - 0.5) * 800, (random() - 0.5) * 800];
  will(`drag ${pathOf(node)} ${Math.round(dx)},${Math.round(dy)}`);
  finger.down(point.x, point.y);
  for (let part = 0.2; part <= 1; part += 0.2) {
    finger.move(point.x + dx * part, point.y + dy * part);
    await passFrame(20);
  }
  finger.up();
};

const goBack: Action = () => {
  will('back');
  window.dispatchEvent(new KeyboardEvent('keydown', { code: 'Escape', key: 'Escape' }));
};

/** Panels can also be closed by the game, in any order. Not used when the player may be stuck. */
const closeAny: Action = () => {
  const panels = openPanels();
  if (!panels.length || place.actions > 5) return tap();
  const panel = pick(panels);
  will(`close ${panel.name}`);
  StageMgr.GetMe().GetLayCfg(panel)?.cmder?.TurnOff();
};

const type: Action = () => {
  const field = document.querySelector<HTMLInputElement>(FIELD);
  if (!field) return tap();
  field.value = pick(['', '1', '999999999999', '-5', '安若晴', '<b>&amp;', ' ']);
  will(`type "${field.value}"`);
  field.dispatchEvent(new InputEvent('input'));
  field.blur();
};

const deeds: Action[] = [
  ...[tap, tap, tap, tap, tap, tap, tap, tap, tapTwice, hold, drag, type],
  ...[tapAnywhere, tapAnywhere, goBack, closeAny],
];

/** Taps while the answer is pending, and after it. */
const tapAgain: Action = async () => {
  const { node, at } = trail.target(random);
  will(`tap again and again ${pathOf(node)}`);
  for (let taps = 2 + random() * 4; taps > 0; taps--) {
    press(at);
    await pass(pick(HURRIED_MS));
  }
};

/** Between portrait and landscape. */
const turn: Action = () => {
  will('turn the phone');
  const { style } = document.getElementById('game')!;
  const { clientWidth: width, clientHeight: height } = document.documentElement;
  style.cssText = style.width ? '' : `width:${height}px;height:${width}px`;
};

/** Opens another app right after a tap. The connection may end meanwhile. */
const leaveForAWhile: Action = async () => {
  tap();
  const ms = pick(AWAY_MS);
  const isCut = random() < 0.3;
  will(`leave for ${ms} ms${isCut ? ', which ends the connection' : ''}`);
  hidePage(true);
  if (isCut) RenderMgr.net.m_Socket.close();
  await new Promise((resolve) => setTimeout(resolve, AWAY_PAUSE_MS));
  clock.pass(ms);
  hidePage(false);
};
function hidePage(isHidden: boolean) {
  Object.defineProperty(document, 'hidden', { configurable: true, value: isHidden });
  document.dispatchEvent(new Event('visibilitychange'));
}

const hurriedDeeds: Action[] = [
  ...[tapAgain, tapAgain, tapAgain, tapAgain, tapAgain, tapAgain, tapAgain, tapAgain],
  ...[turn, leaveForAWhile],
];

// ---- checks -------------------------------------------------------------------------------------

const shownIn = (...layers: Node[]) =>
  layers.flatMap(
    ({ children }) => children.filter(({ visible, name }) => visible && name) as View[],
  );
const openPanels = () => shownIn(RenderMgr.m_Float, RenderMgr.m_TpLay, RenderMgr.m_Warning);
const openScreens = () => shownIn(RenderMgr.m_MainS, RenderMgr.m_Lowest);

const panelNames = () => [...openScreens(), ...openPanels()].map(({ name }) => name).join(' ');

function look() {
  const panels = panelNames();
  for (const name of panels.split(' ')) seen.add(name);
  trail.saw(panels.split(' '));
  if (panels !== place.panels) place = { panels, actions: 0, ms: 0, cameBy: [...trace] };
  place.actions++;
  const isWaiting = allIn(stage, ({ name }) => name === 'waitingSign').length > 0;
  if (!isWaiting) waitsSince = passed;
  else if (passed - waitsSince > WAITING_MS) {
    reportProblem('the waiting sign stays');
    waitsSince = passed;
  }
}

/**
 * The city must have its bottom bar, without which nothing can be reached. Both need a moment to
 * appear.
 */
function missesBar(): boolean {
  const { s_HDEntry: city, s_FunEntry: bar } = GlobalRef;
  const misses = city.isOpen && !isSomethingOpen() && !bar.isOpen && !bar.isComing;
  barlessSince = misses ? barlessSince : passed;
  return misses && passed - barlessSince > BAR_MS;
}

function isLost(): boolean {
  if (missesBar()) {
    problems.push({ text: 'the city has no bar', trace: [...trace], isEnd: true });
    return true;
  }
  if (place.actions < LOST_AFTER || place.ms < LOST_MS) return false;
  const text = `no way out of: ${place.panels || 'an empty screen'}`;
  problems.push({ text, trace: place.cameBy, isEnd: true });
  place.actions = place.ms = 0;
  return true;
}

const allDoors = () => [...screens(), ...Array.from({ length: WAYS }, (_, at) => `way ${at + 1}`)];

function reportProblem(message: unknown) {
  const error = message instanceof Error ? message : new Error(String(message));
  problems.push({ text: error.stack ?? error.message, trace: [...trace] });
}

let isListening = false;
function listen() {
  if (isListening) return;
  isListening = true;
  unvisited = allDoors();
  const log = Logger.getMe();
  Object.assign(log, { error: reportProblem, fatal: reportProblem });
  console.error = (...parts: unknown[]) => reportProblem(parts.map(String).join(' '));
  const { message } = TipMsg;
  TipMsg.message = (text) => {
    if (text.includes(UNEXPECTED)) reportProblem(`refused after ${asked.at(-1)}`);
    message(text);
  };
  const { net } = RenderMgr;
  const { checkSendSes2Srv } = net;
  net.checkSendSes2Srv = (code, body, asker) => {
    asked.push(code === '2.7' ? `${code}/${(body as BodyOf<'2.7'>).thequerytype}` : code);
    checkSendSes2Srv.call(net, code, body, asker);
  };
}

// ---- random numbers -----------------------------------------------------------------------------

const pick = <Any>(all: readonly Any[]): Any => all[Math.floor(random() * all.length)]!;

/** A seeded generator. */
function randomFrom(seed: number): () => number {
  let state = seed >>> 0;
  return () => {
    state = (state + 0x6d2b79f5) >>> 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
}
