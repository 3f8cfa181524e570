/** Plays at random inside of the running game, knowing no screen by name: taps, long presses, drags, the back key. */

import { type Node, type Point, Pointer, stage, type View } from '#engine';
import { Failure } from '#enmu/cmn/Failure';
import { DrawHandler } from '#logic/cmn/DrawHandler';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { GameAction } from '#render/managers/GameAction';
import { StageMgr } from '#render/StageMgr';
import { Logger } from '#utils/log/Logger';
import { isSomethingOpen, leave, openScreen, screens } from '../album/screens';
import { clock, drawFrame, passFrame } from '../shot/frames';
import { nodeAt, pathOf } from '../shot/nodes';
import { managerOf, requestsOfScreen } from './askers';
import { choices, greyButtons, isButton, Trail } from './targets';
import type { Troubles } from './trouble';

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
/** And so many where there is no trouble to be found. */
const SHORT_STAY = 10;
const TRACE = 30;
const DRAW_EVERY = 10;
const STEP = 50;
/** Leaves the server time to answer, in real ms. */
const PAUSE = 8;
/** What is said in the chat, and the greeting of a guest, aren't said again at once. */
const SPEECH = /btnSend|vClick/;
/** What others say and send comes unasked. */
const SMALL_TALK = /^(2\.9|10\.\d+)$/;
const FIELD = 'input, textarea';
/** Numbers of `GameAction`. */
const WAYS = 300;
/** Who gets no answer taps again so often, after so many ms. */
const AGAIN = 4;
const AGAIN_AFTER = 2500;
/** What does nothing may want so many things to be chosen first. */
const CHOICES = 4;

const finger = new Pointer(stage);
const problems: Problem[] = [];
const trace: string[] = [];
const trail = new Trail();
const seen = new Set<string>();
const asked: string[] = [];
/** What a double tap has asked twice, with the tap. */
const askedTwice = new Map<string, string>();
/** Good news from the server. */
let answers = 0;
/** Screens that nobody has opened yet. */
let doors: string[] = [];
/** How often screens were opened for what they may ask. */
const visits = new Map<string, number>();
/** The screen that was opened last. */
let door = '';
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
  if (isTrouble) await lookForTrouble();
  passed = 0;
  for (let i = 0; i < actions; i++) {
    await (wantsToGoOn() ? visit : pick(isTrouble ? searches : deeds))();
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

async function lookForTrouble() {
  const answer = await fetch('/trouble');
  const { left, paidTwice }: Troubles = await answer.json();
  trail.untroubled = new Set(left);
  for (const [name, deed] of askedTwice) {
    if (!paidTwice.includes(name)) continue;
    problems.push({ text: `paid twice: ${name} after "${deed}"`, trace: [] });
    askedTwice.delete(name);
  }
}

function withAllBelow(nodes: Iterable<Node>, found = new Set<Node>()): Set<Node> {
  for (const node of nodes) withAllBelow(node.children, found.add(node));
  return found;
}

async function pass(ms: number) {
  for (let left = ms; left > 0; left -= STEP) {
    await passFrame(STEP, isTrouble && clock.isWaiting ? PAUSE : 0);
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
  const { node, at } = trail.target(random);
  const [before, panels] = [asked.length, panelNames()];
  const deed = `tap ${pathOf(node)}`;
  will(deed);
  press(at);
  if (document.querySelector(FIELD)) await type();
  const requests = asked.slice(before);
  if (isTrouble && isButton(node) && !requests.length) {
    requests.push(...(await chooseFor(at, panels)));
  }
  trail.heard(requests);
  if (panelNames().length < panels.length) trail.left();
  if (isTrouble && canFail(requests) && !SPEECH.test(deed)) await insist(node, at, requests);
};

/** What does nothing yet may need to know what for; tells what it asks for then. */
async function chooseFor(at: Point, panels = panelNames()): Promise<string[]> {
  for (let i = 0; i < CHOICES; i++) {
    await pass(300);
    const all = choices();
    if (!all.length || panelNames() !== panels) break;
    const choice = pick(all);
    will(`choose ${pathOf(choice.node)}`);
    press(choice.at);
    await pass(300);
    if (panelNames() !== panels) break;
    const before = asked.length;
    press(at);
    if (asked.length > before) return asked.slice(before);
  }
  return [];
}

const wake: Deed = async () => {
  const all = greyButtons();
  if (!all.length) return tap();
  const { node, at } = pick(all);
  will(`wake ${pathOf(node)}`);
  await chooseFor(at);
};

const canFail = (requests: Iterable<string>) =>
  [...requests].some((name) => trail.untroubled.has(name));

/** A button whose request came to nothing must ask again, until all that can go wrong has gone wrong. */
async function insist(node: Node, at: Point, requests: readonly string[]) {
  const [panels, before, heard] = [panelNames(), asked.length, answers];
  for (let i = 0; i < AGAIN && canFail(requests); i++) {
    await pass(AGAIN_AFTER);
    // While the line is lost, a popup says so.
    if (panelNames() !== panels) continue;
    // It may wait for the answer, but not for ever.
    if (node.displayed && (node as Node & { disabled?: boolean }).disabled) continue;
    if (nodeAt(at) !== node) return;
    press(at);
    await lookForTrouble();
  }
  if (asked.length > before || answers > heard || panelNames() !== panels) return;
  const text = `dead after a request that came to nothing: ${requests} of ${pathOf(node)}`;
  problems.push({ text, trace: [...trace] });
}

const tapAnywhere: Deed = () => {
  const at = { x: random() * stage.width, y: random() * stage.height };
  will(`tap ${Math.round(at.x)},${Math.round(at.y)}`);
  press(at);
};

const tapTwice: Deed = () => {
  const { node, at } = trail.target(random);
  will(`tap twice ${pathOf(node)}`);
  const before = asked.length;
  press(at);
  const once = asked.slice(before);
  press(at);
  const again = asked.slice(before + once.length);
  trail.heard(once);
  for (const name of again) if (once.includes(name)) askedTwice.set(name, pathOf(node));
};

/** Few find all ways by chance. Who is stuck has to find one himself. */
function wantsToGoOn(): boolean {
  sinceVisit++;
  // Whoever looks for trouble goes everywhere again and again.
  if (!doors.length && isTrouble) doors = allDoors();
  if (!doors.length) return false;
  if (!isSomethingOpen()) return random() < 0.5;
  const stay = isTrouble && !trail.isPromising ? SHORT_STAY : STAY;
  return sinceVisit > stay && (isTrouble || place.actions < STAY / 2);
}

/** A screen that may ask for what hasn't failed yet, the one that was tried least. */
function somebodyWhoAsks(): string {
  const wanted = screens().filter((name) => canFail(requestsOfScreen(name)));
  if (!wanted.length) return pick(doors);
  const timesOf = (name: string) => visits.get(name) ?? 0;
  const least = Math.min(...wanted.map(timesOf));
  const name = pick(wanted.filter((one) => timesOf(one) === least));
  visits.set(name, least + 1);
  return name;
}

/** To a screen where nobody has been yet. */
const visit: Deed = async () => {
  sinceVisit = 0;
  if (isTrouble) await comeBack();
  await goHome();
  const name = isTrouble && random() < 0.7 ? somebodyWhoAsks() : pick(doors);
  doors = doors.filter((door) => door !== name);
  const before = problems.length;
  will(`open ${name}`);
  await open(name);
  door = managerOf(name)?.isOpen ? name : '';
  // What has opened by halves would only lead to more errors.
  if (problems.length > before) leave();
};

async function open(name: string) {
  const [, way] = /^way (\d+)$/.exec(name) ?? [];
  if (way) GameAction.doAction(Number(way));
  else openScreen(name);
  await pass(1000);
}

async function goHome() {
  leave();
  await pass(300);
}

/** Whatever was done on a screen, it closes and opens again; where an answer is missing, after a while. */
async function comeBack() {
  const closes = await comesTrue(async () => {
    await goHome();
    return !isSomethingOpen();
  });
  const opens = async () => {
    await open(door);
    return !!managerOf(door)?.isOpen;
  };
  if (!closes) {
    problems.push({ text: `can't be closed: ${panelNames()}`, trace: [...trace], isEnd: true });
  } else if (door && !(await comesTrue(opens))) {
    problems.push({ text: `doesn't open again: ${door}`, trace: [...trace] });
  }
}

async function comesTrue(attempt: () => Promise<boolean>): Promise<boolean> {
  for (let i = 0; i < AGAIN; i++) {
    // While the line is lost, nothing counts.
    if ((await attempt()) || shownIn(RenderMgr.m_Warning).length) return true;
    await pass(AGAIN_AFTER);
  }
  return false;
}

const hold: Deed = async () => {
  const { node, at } = trail.target(random);
  will(`hold ${pathOf(node)}`);
  finger.down(at.x, at.y);
  for (let ms = 0; ms < 1500; ms += STEP) await passFrame(STEP);
  finger.up();
};

const drag: Deed = async () => {
  const { node, at } = trail.target(random);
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
  const field = document.querySelector<HTMLInputElement>(FIELD);
  if (!field) return tap();
  field.value = pick(['', '1', '999999999999', '-5', '安若晴', '<b>&amp;', ' ']);
  will(`type "${field.value}"`);
  field.dispatchEvent(new InputEvent('input'));
  field.blur();
};

/** Who looks for something stays until he has it. */
const searches: Deed[] = [tap, tap, tap, tap, tap, tap, tap, tap, tapTwice, wake, hold, drag, type];
const deeds: Deed[] = [...searches, tapAnywhere, tapAnywhere, goBack, closeAny];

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
  trail.saw(panels.split(' '));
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

const allDoors = () => [...screens(), ...Array.from({ length: WAYS }, (_, at) => `way ${at + 1}`)];

let isListening = false;
function listen() {
  if (isListening) return;
  isListening = true;
  doors = allDoors();
  const hear = (message: unknown) => {
    const error = message instanceof Error ? message : new Error(String(message));
    const text = error.stack ?? error.message;
    // Other services don't know him while the line is lost.
    if (isTrouble && text.includes('[request ')) return;
    problems.push({ text, trace: [...trace] });
  };
  const log = Logger.getMe();
  Object.assign(log, { error: hear, fatal: hear });
  console.error = (...parts: unknown[]) => hear(parts.map(String).join(' '));
  const { net } = RenderMgr;
  const { checkSendSes2Srv } = net;
  net.checkSendSes2Srv = (code: string, body?: { thequerytype?: number }) => {
    asked.push(code === '2.7' ? `${code}/${body?.thequerytype}` : code);
    checkSendSes2Srv.call(net, code, body);
  };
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
