/**
 * Runs game tests on a flaky network. Each request caused by a tap is first refused, then left
 * unanswered, and when it is finally processed, the connection is lost. The player repeats the tap
 * each time. Then the test continues, and its expectations show whether anything was paid twice. If
 * the connection is lost before the answer, the game must show the same state as the server
 * afterwards.
 */

import { vi } from 'vitest';
import { ifThere } from '#classes';
import { type Node, stage, TextInput, View } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { Request } from '#logic/net/ServerLine';
import { MgrCmn } from '#render/MgrCmn';
import { StageMgr } from '#render/StageMgr';
import { TipsCmn } from '#render/tips/TipsCmn';
import { nameOf } from '../../server/core/features';
import type { Player } from '../../server/feature';
import { onRequest } from '../../tests/intercept';
import { allIn, findNode, reach } from '../shot/nodes';
import { note, readNotes, UNACKED } from './notes';
import { staleOf } from './stale';

/**
 * Delays before the next attempt, in ms: to read a refusal, until a request without an answer may
 * be repeated, and after success.
 */
const PAUSES = [300, 10_500, 150];
/** Game time in ms within which a tapped node must be visible again. */
const SOON = 400;
/** Buttons of expensive questions are disabled for some seconds, in ms. */
const READING = 6000;
/** Time without messages after which the game is considered idle, in ms. */
const IDLE_MS = 1500;
/** Numbers of earlier taps to repeat if a button has disappeared. */
const WAYS_BACK = [2, 3, 4, 6, 8];
/** Game time in ms after a login within which the game sends requests by itself. */
const LOGIN_MS = 4000;
/** Real time for a request to reach the server, in ms. */
const REQUEST_MS = 400;
/** Real time, also while a test has stopped it. */
const clock = performance.now.bind(performance);

/** Fields that contain the kind of a request. */
const KINDS = ['opttype', 'optype', 'querytype', 'opt', 'eType'];

/**
 * Requests that players don't repeat: the server sends the result automatically, the next login
 * restores it, or it doesn't matter. They fail in a different way each time they occur.
 */
const NEVER_REPEATED = [
  '2.7/20',
  '2.7/29',
  '2.34',
  '2.147',
  '2.161',
  '6.55',
  '7.12',
  '10.1',
  '28.8',
  '28.21',
  '28.195:0',
  '31.192',
  '31.214:9',
];

/**
 * Requests that the game also sends by itself, whatever is being tapped, to update a list. They
 * always succeed.
 */
const UPDATES = [
  '2.70:0',
  '4.2:2',
  '6.54',
  '6.68:4',
  '7.20:0',
  '8.1',
  '16.24:0',
  '16.63:0',
  '28.11',
  '28.192',
  '31.49:3',
  '31.49:8',
  '31.119:5',
];

/** Requests that have already failed in all ways. */
const done = new Set(readNotes().flatMap(({ request, fault }) => (fault ? [] : request)));

interface Step {
  target: string;
  panel: MgrCmn | undefined;
  /** What was typed in the panel, which it forgets when it closes. */
  texts: readonly (readonly [TextInput, string])[];
  /** The panel that it opened. */
  opens?: MgrCmn | undefined;
}
interface Failure {
  request: string;
  /** How often it has failed by now. */
  times: number;
  player: Player;
  /** The connection on which it was sent. */
  line: Player['connection'];
}

/** The last failure. */
let failure: Failure | undefined;
/** The request that is currently failing; others sent at the same time succeed. */
let troubled: string | undefined;
const times = new Map<string, number>();
let isTapping = false;
let sent = 0;
const taps: Step[] = [];
/** Messages after the last tap. */
let words = '';
/**
 * Rewards flew to the resource bar before the connection was lost or after it was restored, and
 * have disappeared since.
 */
let hasFlown = false;

onRequest((player, request, answer) => {
  const name = kindOf(request);
  sent = 0;
  // Of several simultaneous requests, only the first one fails.
  const isOther = troubled && troubled !== name;
  // Some tests cut the connection themselves, and nobody would reconnect.
  const isCut = player.world.switches.cut.length > 0;
  const isKnown = done.has(name) || UPDATES.includes(name);
  const isCalm = !isTapping || failure || isKnown || isOther || isCut;
  if (isCalm) return answer();
  troubled = name;
  const time = times.get(name) ?? 0;
  times.set(name, time + 1);
  const line = player.connection;
  failure = { request: name, times: time + 1, player, line };
  if (time === 0) player.world.features.fail(player, request);
  if (time < 2) return;
  done.add(name);
  answer();
  // Its messages are sent afterwards.
  if (UNACKED in process.env) line?.socket.terminate();
});

/**
 * Requests of different kinds have separate answers, so "16.24:4" fails independently of "16.24:1".
 */
function kindOf(request: Request): string {
  const body: Partial<Record<string, unknown>> = request.body ?? {};
  const field = KINDS.find((one) => body[one] !== undefined);
  return field ? `${nameOf(request)}:${body[field]}` : nameOf(request);
}

/** The panel that was opened last. */
let opening: MgrCmn | undefined;
const { TurnOn } = MgrCmn.prototype;
MgrCmn.prototype.TurnOn = function (opener) {
  const opens = TurnOn.call(this, opener);
  if (opens) opening = this;
  return opens;
};

/** Pending requests to web services, such as orders. */
let orders = 0;
const { fetch } = globalThis;
globalThis.fetch = async (...request) => {
  if (request[1]?.method !== 'POST') return fetch(...request);
  orders++;
  try {
    const answer = await fetch(...request);
    return new Response(await answer.text(), answer);
  } finally {
    // The game must read the response first.
    setTimeout(() => orders--, REQUEST_MS / 10);
  }
};

const { send } = WebSocket.prototype;
WebSocket.prototype.send = function (data) {
  sent++;
  send.call(this, data);
};

vi.mock(import('../../tests/player'), async (original) => {
  const player = await original();

  const tap = async (target: string) => {
    await player.until(() => mustReach(target));
    const panel = panelOf(findNode(target));
    taps.push({ target, panel, texts: textsIn(panel) });
    // Requests sent when a panel opens don't belong to this tap.
    await requestsReceived();
    isTapping = true;
    words = '';
    hasFlown = false;
    opening = undefined;
    await player.tap(target);
    await opened();
    taps.at(-1)!.opens = opening;
    await requestsReceived();
    while (failure) await goOn(failure);
    isTapping = false;
    troubled = undefined;
  };

  async function goOn(trouble: Failure) {
    const { request, times, line } = trouble;
    // Then the server has also received the others that the same tap sends.
    if (line) await delivered(line);
    failure = undefined;
    await pass(PAUSES[times - 1]!);
    if (times === PAUSES.length) return loseLine(trouble);
    if (NEVER_REPEATED.includes(request) || (await again())) return;
    done.add(request);
    const steps = taps.slice(-4).map(({ target }) => target);
    note({ request, fault: `not asked again after ${steps.join(' > ')}` });
  }

  async function loseLine({ request, player: whose, line }: Failure) {
    // The answer may open a window, possibly after an order.
    await ordered();
    await opened();
    words = player.said();
    hasFlown = !!findNode('gain');
    const windows = openWindows().map((panel) => ({ panel, data: dataOf(panel) }));
    // Requests during the reconnect don't belong to the tap.
    isTapping = false;
    line?.socket.close();
    await player.until(() => whose.connection && whose.connection !== line, 5);
    await delivered(whose.connection!);
    await pass(IDLE_MS);
    // Windows are closed when the connection is lost, but the test continues with them. If a fight
    // has started, they would cover it.
    const first = isFighting() ? -1 : windows.findIndex(({ panel }) => !panel.isOpen);
    // Those above it that stayed open come to the front again.
    if (first >= 0) for (const { panel, data } of windows.slice(first)) reopen(panel, data);
    const stale = UNACKED in process.env ? staleOf(whose) : [];
    note(stale.length ? { request, fault: stale.join(', ') } : { request });
  }

  /**
   * Repeats what led to the request: the last tap, twice if it only stops something, then all taps
   * in its window, then earlier ones.
   */
  async function again(): Promise<boolean> {
    const { panel, opens } = taps.at(-1)!;
    // What the tap has opened must open again.
    if (opens !== panel) opens?.TurnOff();
    const inWindow = taps.length - 1 - taps.findLastIndex((step) => step.panel !== panel);
    for (const back of [1, 1, inWindow, ...WAYS_BACK]) {
      for (const step of stepsBack(back)) {
        if (!(await isThere(step))) break;
        // Some send requests when closing.
        if (failure) return true;
        for (const [input, text] of step.texts) input.text = text;
        const found = reach(step.target);
        if ('at' in found) player.tapAt(found.at);
        await requestsReceived();
        if (failure) return true;
        await pass(SOON);
      }
    }
    return false;
  }
  /** Includes messages shown before the connection was lost, which have disappeared by now. */
  const said = () => [words, player.said()].filter(Boolean).join('\n');
  return { ...player, tap, said };
});

vi.mock(import('../../tests/play'), async (original) => {
  const tests = await original();
  const play: typeof tests.play = async (gifts) => {
    const player = await tests.play(gifts);
    await pass(LOGIN_MS);
    await requestsReceived();
    return player;
  };
  return { ...tests, play };
});

vi.mock(import('../../tests/gains'), async (original) => {
  const gains = await original();
  return { ...gains, seeGains: async () => void (hasFlown || (await gains.seeGains())) };
});

/**
 * Returns the last taps, at least this many. A window that has been closed has forgotten what was
 * chosen there, such as a quantity, so all taps in it are repeated.
 */
function stepsBack(count: number): Step[] {
  let from = Math.max(0, taps.length - count);
  const { panel } = taps[from]!;
  if (panel && !panel.isOpen) while (taps[from - 1]?.panel === panel) from--;
  return taps.slice(from);
}

/** Reopens a closed panel, or closes another one that covers it. */
async function isThere({ target, panel }: Step): Promise<boolean> {
  for (let i = 0; i < 3 && !reachable(target); i++) {
    // A missing node may appear after the previous tap.
    if (panel?.isOpen && findNode(target)) StageMgr.GetMe().CloseLayInStack();
    else if (panel && !panel.isOpen) reopen(panel);
    await becomesTrue(SOON, () => reachable(target));
  }
  await becomesTrue(READING, () => !isDeaf(findNode(target)));
  return reachable(target);
}

const isDeaf = (node: Node | undefined) => !!(node as { disabled?: boolean } | undefined)?.disabled;

const isFighting = () => !!ifThere(GlobalRef.s_HandleFight)?.CurFightLay;

/** In the order of opening. */
function openWindows(): MgrCmn[] {
  const configs = StageMgr.GetMe()
    .getAllOpenedNomarlLay()
    .map((view) => StageMgr.GetMe().GetLayCfg(view)!);
  configs.sort((one, other) => one.openDateTime - other.openDateTime);
  return configs.flatMap(({ cmder }) => (cmder?.isOpen ? cmder : []));
}

/** The data of a popup, as some clear it when closing. */
const dataOf = (panel: MgrCmn) => (panel instanceof TipsCmn ? panel.m_Data : undefined);

function reopen(panel: MgrCmn, data = dataOf(panel)) {
  try {
    if (panel instanceof TipsCmn) panel.m_Data = data;
    panel.TurnOn();
  } catch {
    // Its data no longer exists.
  }
}

function panelOf(node: Node | undefined): MgrCmn | undefined {
  const manager = node instanceof View ? StageMgr.GetMe().GetLayCfg(node)?.cmder : undefined;
  return manager ?? (node?.parent ? panelOf(node.parent) : undefined);
}

function textsIn(panel: MgrCmn | undefined): Step['texts'] {
  const inputs = panel?.uiView ? allIn(panel.uiView, (node) => node instanceof TextInput) : [];
  return (inputs as TextInput[]).map((input) => [input, input.text]);
}

const reachable = (target: string) => 'at' in reach(target);
/** Throws if the node can't be tapped, with the reason. */
function mustReach(target: string): true {
  const found = reach(target);
  if ('why' in found) throw new Error(found.why);
  return true;
}

/** Waits until the panel opened by a tap has loaded, as it may send requests, too. */
async function opened() {
  for (const end = clock() + REQUEST_MS; opening && !opening.isOpen && clock() < end; ) {
    stage.step(1);
    await rest();
  }
}

/** Waits for responses of web services. */
async function ordered() {
  for (const end = clock() + REQUEST_MS; orders && clock() < end; ) {
    stage.step(1);
    await rest();
  }
}

/** Waits until the server has received all requests. */
async function requestsReceived() {
  for (const end = clock() + REQUEST_MS; sent && !failure && clock() < end; ) await rest();
  sent = 0;
}

/** Waits until the game has received everything the server has sent so far. */
async function delivered({ socket, deliveryAck: echo }: NonNullable<Player['connection']>) {
  if (socket.readyState !== socket.OPEN) return;
  await new Promise<void>((resolve) => {
    echo.whenReceived(resolve);
    socket.once('close', () => resolve());
  });
}

async function pass(ms: number) {
  await becomesTrue(ms, () => false);
}
async function becomesTrue(ms: number, isSo: () => boolean): Promise<boolean> {
  for (let passed = 0; passed < ms; passed += 50) {
    if (isSo()) return true;
    stage.step(50);
    hasFlown ||= !!findNode('gain');
    await rest();
  }
  return isSo();
}
const rest = () => new Promise((resolve) => setTimeout(resolve, 1));
