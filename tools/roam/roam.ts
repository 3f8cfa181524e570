/** Plays at random inside of the running game, knowing no screen by name: taps, long presses, drags, the back key. */

import { type Node, type Point, Pointer, stage, type View } from '#engine';
import { Failure } from '#enmu/cmn/Failure';
import type { RequestCode } from '#frame/Notice';
import { DrawHandler } from '#logic/cmn/DrawHandler';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { GameAction } from '#render/managers/GameAction';
import { StageMgr } from '#render/StageMgr';
import { Logger } from '#utils/log/Logger';
import { isSomethingOpen, leave, openScreen, screens } from '../album/screens';
import { drawFrame, passFrame } from '../shot/frames';
import { allIn, nodeAt, pathOf } from '../shot/nodes';

export interface Report {
  /** Game time that has passed, in ms. */
  passed: number;
  problems: Problem[];
  /** The screens and panels that were seen. */
  seen: string[];
  /** The screens that nobody has opened from the city yet. */
  left: string[];
  /** What was asked of the server: "3.2", or "2.7/30" for the common request. */
  asked: string[];
  /** Of how many nodes the panels consist that have been opened so far: they are kept for the next time. */
  nodes: number;
}

export interface Problem {
  text: string;
  /** What was done before it, the last thing last. */
  trace: string[];
  /** There was no way out: the game has to begin anew. */
  isEnd?: boolean;
}

/** Who finds no way out in so many actions, and so much game time, is stuck. */
const LOST_AFTER = 200;
const LOST_MS = 120_000;
/** So many things are done on a screen before one looks for another. */
const STAY = 40;
const TRACE = 30;
const DRAW_EVERY = 10;
const STEP = 50;
/** What is said in the chat, and the greeting of a guest, aren't said again at once. */
const SPEECH = /btnSend|vClick/;
/** What others say and send comes unasked. */
const SMALL_TALK = /^(2\.9|10\.\d+)$/;
/** Numbers of `GameAction`. */
const WAYS = 300;
/** Who gets no answer taps again so often, after so many ms. */
const AGAIN = 4;
const AGAIN_AFTER = 2500;

const finger = new Pointer(stage);
const problems: Problem[] = [];
const trace: string[] = [];
const tapped = new Map<string, number>();
const seen = new Set<string>();
const asked: string[] = [];
/** Good news from the server. */
let answers = 0;
/** Screens that nobody has opened yet. */
let doors: string[] = [];
let isTrouble = false;
let passed = 0;
let sinceVisit = 0;
let random: () => number;
/** Since when the same panels are open, and what was done before. */
let place = { panels: '', actions: 0, ms: 0, cameBy: [] as string[] };

/** In trouble the server fails at first: what asked for something must be able to ask again. */
export async function roam(seed: number, actions: number, hasTrouble: boolean): Promise<Report> {
  random = randomFrom(seed);
  isTrouble = hasTrouble;
  listen();
  passed = 0;
  for (let i = 0; i < actions; i++) {
    await (wantsToGoOn() ? visit : pick(deeds))();
    look();
    await pass(pick([50, 100, 300, 300, 1500]));
    if (i % DRAW_EVERY === 0) drawFrame();
    if (isLost()) break;
  }
  return {
    passed,
    problems: problems.splice(0),
    seen: [...seen],
    left: [...doors],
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
    await passFrame(STEP);
    passed += STEP;
    place.ms += STEP;
  }
}

// ---- what is done --------------------------------------------------------------------------------

type Deed = () => void | Promise<void>;

/** Each says what it does before it does it, so that errors know what led to them. */
function will(deed: string) {
  trace.push(deed);
  if (trace.length > TRACE) trace.shift();
}

function press({ x, y }: Point) {
  finger.down(x, y);
  finger.up();
}

const tap: Deed = async () => {
  const { node, at } = target();
  const before = asked.length;
  const deed = `tap ${pathOf(node)}`;
  will(deed);
  press(at);
  const requests = asked.slice(before);
  if (!isTrouble || !requests.length || SPEECH.test(deed)) return;
  await insist(node, at, `${deed}, ${requests}`);
};

/** A button whose request came to nothing must ask again, until all that can go wrong has gone wrong. */
async function insist(node: Node, at: Point, deed: string) {
  const panels = panelNames();
  const [before, heard] = [asked.length, answers];
  for (let i = 0; i < AGAIN; i++) {
    await pass(AGAIN_AFTER);
    if (panelNames() !== panels) return;
    // It may wait for the answer, but not for ever.
    if (node.displayed && (node as Node & { disabled?: boolean }).disabled) continue;
    if (nodeAt(at) !== node) return;
    press(at);
  }
  if (asked.length > before || answers > heard) return;
  problems.push({ text: `dead after a request that came to nothing: ${deed}`, trace: [...trace] });
}

const tapAnywhere: Deed = () => {
  const at = { x: random() * stage.width, y: random() * stage.height };
  will(`tap ${Math.round(at.x)},${Math.round(at.y)}`);
  press(at);
};

const tapTwice: Deed = () => {
  const { node, at } = target();
  will(`tap twice ${pathOf(node)}`);
  press(at);
  press(at);
};

/** Few find all ways by chance. Who is stuck has to find one himself. */
function wantsToGoOn(): boolean {
  sinceVisit++;
  if (!doors.length) return false;
  return isSomethingOpen() ? sinceVisit > STAY && place.actions < STAY / 2 : random() < 0.5;
}

/** To a screen where nobody has been yet. */
const visit: Deed = async () => {
  sinceVisit = 0;
  leave();
  await pass(300);
  const [name = ''] = doors.splice(Math.floor(random() * doors.length), 1);
  const before = problems.length;
  will(`open ${name}`);
  const [, way] = /^way (\d+)$/.exec(name) ?? [];
  if (way) GameAction.doAction(Number(way));
  else openScreen(name);
  await pass(1000);
  // What has opened by halves would only lead to more errors.
  if (problems.length > before) leave();
};

const hold: Deed = async () => {
  const { node, at } = target();
  will(`hold ${pathOf(node)}`);
  finger.down(at.x, at.y);
  for (let ms = 0; ms < 1500; ms += STEP) await passFrame(STEP);
  finger.up();
};

const drag: Deed = async () => {
  const { node, at } = target();
  const [dx, dy] = [(random() - 0.5) * 800, (random() - 0.5) * 800];
  will(`drag ${pathOf(node)} ${Math.round(dx)},${Math.round(dy)}`);
  finger.down(at.x, at.y);
  for (let part = 0.2; part <= 1; part += 0.2) {
    finger.move(at.x + dx * part, at.y + dy * part);
    await passFrame(20);
  }
  finger.up();
};

const goBack: Deed = () => {
  will('back');
  window.dispatchEvent(new KeyboardEvent('keydown', { code: 'Escape', key: 'Escape' }));
};

/** Panels are also closed by the program, in any order. Who finds no way out must find it himself. */
const closeAny: Deed = () => {
  const panels = openPanels();
  if (!panels.length || place.actions > 5) return tap();
  const panel = pick(panels);
  will(`close ${panel.name}`);
  StageMgr.GetMe().GetLayCfg(panel)?.cmder?.TurnOff();
};

const type: Deed = () => {
  const field = document.querySelector<HTMLInputElement>('input, textarea');
  if (!field) return tap();
  field.value = pick(['', '1', '999999999999', '-5', '安若晴', '<b>&amp;', ' ']);
  will(`type "${field.value}"`);
  field.dispatchEvent(new InputEvent('input'));
  field.blur();
};

const deeds: Deed[] = [
  ...[tap, tap, tap, tap, tap, tap, tap, tap, tap, tapAnywhere, tapAnywhere],
  ...[tapTwice, hold, drag, goBack, closeAny, type],
];

/** Of some things that a finger reaches, the one that was tapped least, and buttons before all else. */
function target(): { node: Node; at: Point } {
  const all = allIn(stage, ({ name, width, height }) => !!name && width > 0 && height > 0);
  const choice = Array.from({ length: 12 }, () => {
    const node = pick(all);
    const at = node.localToGlobal({ x: random() * node.width, y: random() * node.height });
    const isOnScreen = at.x > 0 && at.y > 0 && at.x < stage.width && at.y < stage.height;
    return { node: (isOnScreen && nodeAt(at)) || stage, at };
  });
  const timesOf = ({ node }: { node: Node }) => {
    if (node === stage) return Number.POSITIVE_INFINITY;
    const times = tapped.get(pathOf(node)) ?? 0;
    return /btn/i.test(node.name) ? times : 3 * times + 1;
  };
  const rarest = choice.reduce((one, other) => (timesOf(other) < timesOf(one) ? other : one));
  const path = pathOf(rarest.node);
  tapped.set(path, (tapped.get(path) ?? 0) + 1);
  return rarest;
}

// ---- what comes of it ----------------------------------------------------------------------------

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
  if (panels !== place.panels) place = { panels, actions: 0, ms: 0, cameBy: [...trace] };
  place.actions++;
}

function isLost(): boolean {
  if (place.actions < LOST_AFTER || place.ms < LOST_MS) return false;
  const text = `no way out of: ${place.panels || 'an empty screen'}`;
  problems.push({ text, trace: place.cameBy, isEnd: true });
  place.actions = place.ms = 0;
  return true;
}

let isListening = false;
function listen() {
  if (isListening) return;
  isListening = true;
  const ways = Array.from({ length: WAYS }, (_, at) => `way ${at + 1}`);
  doors = [...screens(), ...ways];
  const hear = (message: unknown) => {
    const text = message instanceof Error ? (message.stack ?? message.message) : String(message);
    problems.push({ text, trace: [...trace] });
  };
  const log = Logger.getMe();
  Object.assign(log, { error: hear, fatal: hear });
  console.error = (...parts: unknown[]) => hear(parts.map(String).join(' '));
  GlobalRef.connect({
    request(code, body) {
      const { thequerytype } = (body ?? {}) as { thequerytype?: number };
      asked.push(code === '2.7' ? `${code}/${thequerytype}` : code);
      RenderMgr.net.checkSendSes2Srv(code as RequestCode, body as never);
    },
  });
  const bus = DrawHandler.getMe();
  const { execute } = bus;
  bus.execute = (notice) => {
    execute.call(bus, notice);
    const { name, body } = notice as { name: string; body?: { code?: number } };
    const isAnswer = /^\d+\./.test(name) && !SMALL_TALK.test(name);
    if (isAnswer && body?.code !== Failure.FAULT) answers++;
  };
}

// ---- chance --------------------------------------------------------------------------------------

const pick = <Any>(all: readonly Any[]): Any => all[Math.floor(random() * all.length)]!;

/** The same numbers for the same seed. */
function randomFrom(seed: number): () => number {
  let state = seed >>> 0;
  return () => {
    state = (state + 0x6d2b79f5) >>> 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
}
