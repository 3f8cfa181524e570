/**
 * Puts tests that play the game on a bad line. Whatever a tap asks of the server is refused at first, then left unanswered,
 * and when it is done at last, the line is lost. The player taps again each time, as people do; then the test goes on, and
 * what it expects tells whether anything was paid twice.
 * When the line is lost in the place of the answer, what the game shows then must be what the server has.
 */

import { vi } from 'vitest';
import { ifThere } from '#classes';
import { type Node, stage, View } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { Request } from '#logic/net/ServerLine';
import { MgrCmn } from '#render/MgrCmn';
import { StageMgr } from '#render/StageMgr';
import { TipsCmn } from '#render/tips/TipsCmn';
import { Features, nameOf } from '../../server/core/features';
import type { Player } from '../../server/feature';
import { findNode, reach } from '../shot/nodes';
import { note, readNotes, UNHEARD } from './notes';
import { staleOf } from './stale';

/** A refusal is read for a moment; who hears nothing taps again after the next sign of life; what is done is just heard. In ms. */
const PAUSES = [300, 5500, 150];
/** Game time in which something that was tapped must be to be seen again. */
const SOON = 400;
/** Questions that cost much stay deaf until they have been read, in ms. */
const READING = 6000;
/** After the server's last word the game still rests for a moment. */
const CALM = 1500;
/** So many taps may lead to a button that has gone. */
const WAYS_BACK = [2, 3, 4, 6, 8];
/** Real ms that a request takes to the server. */
const WAY = 400;

/** Fields in which requests say of which kind they are. */
const KINDS = ['opttype', 'optype', 'querytype', 'opt', 'eType'];

/**
 * Nobody taps for them again: they ask for what the server tells by itself when it changes, say what was seen, which the next
 * login brings back, or begin a pause whatever comes of them. Each time that they are asked they fail in the next way.
 */
const IN_PASSING = [
  '2.7/20',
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

/** Requests that have had their trouble. */
const done = new Set(readNotes().flatMap(({ request, fault }) => (fault ? [] : request)));

interface Step {
  target: string;
  panel: MgrCmn | undefined;
  /** What it has opened. */
  opens?: MgrCmn | undefined;
}
interface Failure {
  request: string;
  /** How often it has failed by now. */
  times: number;
  player: Player;
  /** On which it was asked for. */
  line: Player['connection'];
}

/** What has just failed. */
let failure: Failure | undefined;
/** The request that has its trouble now: what else is asked with it goes well. */
let troubled: string | undefined;
const times = new Map<string, number>();
let isTapping = false;
let sent = 0;
const taps: Step[] = [];
/** What the last tap has been answered with. */
let words = '';
/** Small goods that it has brought flew to the purse before the line was lost, or when it was back: they have landed since. */
let hasFlown = false;

const { answer } = Features.prototype;
Features.prototype.answer = function (player, request) {
  const name = kindOf(request);
  sent = 0;
  // Of several that are sent at once only the first fails.
  const isOther = troubled && troubled !== name;
  // Some tests cut the line themselves, and then nobody would come back.
  const isCut = player.world.switches.cut.length > 0;
  const isCalm = !isTapping || failure || done.has(name) || isOther || isCut;
  if (isCalm) return answer.call(this, player, request);
  troubled = name;
  const time = times.get(name) ?? 0;
  times.set(name, time + 1);
  const line = player.connection;
  failure = { request: name, times: time + 1, player, line };
  if (time === 0) this.fail(player, request);
  if (time < 2) return;
  done.add(name);
  answer.call(this, player, request);
  // What it has to say goes out afterwards.
  if (UNHEARD in process.env) line?.socket.terminate();
};

/** Many requests are of several kinds, each with an end of its own: "16.24:4" fails apart from "16.24:1". */
function kindOf(request: Request): string {
  const body: Partial<Record<string, unknown>> = request.body ?? {};
  const field = KINDS.find((one) => body[one] !== undefined);
  return field ? `${nameOf(request)}:${body[field]}` : nameOf(request);
}

/** The panel that was asked for last. */
let opening: MgrCmn | undefined;
const { TurnOn } = MgrCmn.prototype;
MgrCmn.prototype.TurnOn = function (opener) {
  const opens = TurnOn.call(this, opener);
  if (opens) opening = this;
  return opens;
};

/** Orders and the like that a service hasn't answered yet. */
let orders = 0;
const { fetch } = globalThis;
globalThis.fetch = async (...request) => {
  if (request[1]?.method !== 'POST') return fetch(...request);
  orders++;
  try {
    const answer = await fetch(...request);
    return new Response(await answer.text(), answer);
  } finally {
    // The game reads it first.
    setTimeout(() => orders--, WAY / 10);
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
    taps.push({ target, panel: panelOf(findNode(target)) });
    // What a panel has asked for when it opened isn't this tap's.
    await heard();
    isTapping = true;
    words = '';
    hasFlown = false;
    opening = undefined;
    await player.tap(target);
    await opened();
    taps.at(-1)!.opens = opening;
    await heard();
    while (failure) await goOn(failure);
    isTapping = false;
    troubled = undefined;
  };

  async function goOn(trouble: Failure) {
    const { request, times, line } = trouble;
    failure = undefined;
    if (line) await delivered(line);
    await pass(PAUSES[times - 1]!);
    if (times === PAUSES.length) return loseLine(trouble);
    if (IN_PASSING.includes(request) || (await again())) return;
    done.add(request);
    const steps = taps.slice(-4).map(({ target }) => target);
    note({ request, fault: `not asked again after ${steps.join(' > ')}` });
  }

  async function loseLine({ request, player: whose, line }: Failure) {
    // The answer may open a window, perhaps after an order.
    await ordered();
    await opened();
    words = player.said();
    hasFlown = !!findNode('gain');
    const windows = openWindows().map((panel) => ({ panel, data: dataOf(panel) }));
    // What the game asks for when it comes in again isn't the tap's.
    isTapping = false;
    line?.socket.close();
    await player.until(() => whose.connection && whose.connection !== line, 5);
    await delivered(whose.connection!);
    await pass(CALM);
    // Windows have closed with the line; the test goes on where it was.
    // But a fight that has begun goes on, and they would hide it.
    const closed = isFighting() ? [] : windows.filter(({ panel }) => !panel.isOpen);
    for (const { panel, data } of closed) reopen(panel, data);
    const stale = UNHEARD in process.env ? staleOf(whose) : [];
    note(stale.length ? { request, fault: stale.join(', ') } : { request });
  }

  /**
   * Does again what has led to the request: the last tap, once more where it only stops something, all that was done in its
   * window, or what led there.
   */
  async function again(): Promise<boolean> {
    const { panel, opens } = taps.at(-1)!;
    // What the tap has opened opens anew.
    if (opens !== panel) opens?.TurnOff();
    const inWindow =
      taps.length - 1 - taps.findLastIndex(({ panel }) => panel !== taps.at(-1)!.panel);
    for (const back of [1, 1, inWindow, ...WAYS_BACK]) {
      for (const step of taps.slice(-back)) {
        if (!(await isThere(step))) break;
        // Some ask when they close.
        if (failure) return true;
        const found = reach(step.target);
        if ('at' in found) player.tapAt(found.at);
        await heard();
        if (failure) return true;
        await pass(SOON);
      }
    }
    return false;
  }
  /** What was said before the line was lost, too: it has gone with the time that this took. */
  const said = () => [words, player.said()].filter(Boolean).join('\n');
  return { ...player, tap, said };
});

vi.mock(import('../../tests/gains'), async (original) => {
  const { seeGains } = await original();
  return { seeGains: async () => void (hasFlown || (await seeGains())) };
});

/** A panel that has closed opens again; one that lies above it closes. */
async function isThere({ target, panel }: Step): Promise<boolean> {
  for (let i = 0; i < 3 && !reachable(target); i++) {
    // What isn't there at all may come with the tap before it.
    if (panel?.isOpen && findNode(target)) StageMgr.GetMe().CloseLayInStack();
    else if (panel && !panel.isOpen) reopen(panel);
    await comesTrue(SOON, () => reachable(target));
  }
  await comesTrue(READING, () => !isDeaf(findNode(target)));
  return reachable(target);
}

const isDeaf = (node: Node | undefined) => !!(node as { disabled?: boolean } | undefined)?.disabled;

const isFighting = () => !!ifThere(GlobalRef.s_HandleFight)?.CurFightLay;

/** The oldest first. */
function openWindows(): MgrCmn[] {
  const configs = StageMgr.GetMe()
    .getAllOpenedNomarlLay()
    .map((view) => StageMgr.GetMe().GetLayCfg(view)!);
  configs.sort((one, other) => one.openDateTime - other.openDateTime);
  return configs.flatMap(({ cmder }) => (cmder?.isOpen ? cmder : []));
}

/** What a popup shows; some forget it when they close. */
const dataOf = (panel: MgrCmn) => (panel instanceof TipsCmn ? panel.m_Data : undefined);

function reopen(panel: MgrCmn, data = dataOf(panel)) {
  try {
    if (panel instanceof TipsCmn) panel.m_Data = data;
    panel.TurnOn();
  } catch {
    // What it has shown is gone.
  }
}

function panelOf(node: Node | undefined): MgrCmn | undefined {
  const manager = node instanceof View ? StageMgr.GetMe().GetLayCfg(node)?.cmder : undefined;
  return manager ?? (node?.parent ? panelOf(node.parent) : undefined);
}

const reachable = (target: string) => 'at' in reach(target);
/** The same, where the test has to go on; what fails says what lies over it. */
function mustReach(target: string): true {
  const found = reach(target);
  if ('why' in found) throw new Error(found.why);
  return true;
}

/** Lets a panel load that a tap opens: it may ask as well. */
async function opened() {
  for (const end = Date.now() + WAY; opening && !opening.isOpen && Date.now() < end; ) {
    stage.step(1);
    await rest();
  }
}

/** Lets services answer. */
async function ordered() {
  for (const end = Date.now() + WAY; orders && Date.now() < end; ) {
    stage.step(1);
    await rest();
  }
}

/** Lets the server hear what was sent. */
async function heard() {
  for (const end = Date.now() + WAY; sent && !failure && Date.now() < end; ) await rest();
  sent = 0;
}

/** Whatever the server has sent has reached the game: only what comes after it is answered to this. */
async function delivered({ socket, deliveryAck: echo }: NonNullable<Player['connection']>) {
  if (socket.readyState !== socket.OPEN) return;
  await new Promise<void>((resolve) => {
    echo.whenHeard(resolve);
    socket.once('close', () => resolve());
  });
}

async function pass(ms: number) {
  await comesTrue(ms, () => false);
}
async function comesTrue(ms: number, isSo: () => boolean): Promise<boolean> {
  for (let passed = 0; passed < ms; passed += 50) {
    if (isSo()) return true;
    stage.step(50);
    hasFlown ||= !!findNode('gain');
    await rest();
  }
  return isSo();
}
const rest = () => new Promise((resolve) => setTimeout(resolve, 1));
