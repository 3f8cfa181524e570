/** Simulates a player in the headless game. */

import { setTimeout } from 'node:timers/promises';
import { onTestFinished, vi } from 'vitest';
import { hasUnread, loader, mainTimer, type Node, type Point, Pointer, stage } from '#engine';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { findNode, reach } from '../tools/shot/nodes';
import { TIMEOUT_MS } from './steady';

/** What the game has reported: exceptions, and texts from its log. */
export const errors: unknown[] = [];

const isException = (one: unknown) => one instanceof Error;

/** Throws the first reported exception. The others are mostly caused by it. */
export function throwReported() {
  const error = errors.find(isException);
  if (!error) return;
  errors.length = 0;
  throw error;
}

/** Real time, also while a test has stopped it. */
const clock = performance.now.bind(performance);

/** Time for which the finger must rest to avoid inertia, in ms. */
const REST_MS = 100;

const finger = new Pointer(stage);

/** Runs frames until a condition is true. */
export function until(isSo: () => unknown, ms = 20) {
  return retry(async () => {
    stage.step(ms);
    if (!(await isSo())) throw new Error(`it never comes true: ${isSo}`);
  });
}

/**
 * Retries until nothing is thrown. If nothing can come any more, or after the timeout, the error
 * refers to the line of the test. An exception in the game ends the test immediately, and names its
 * own line.
 */
async function retry(attempt: () => void | Promise<void>) {
  const { stack = '' } = new Error('waited here');
  const from = stack.split('\n').filter((line) => !line.includes('tests/player.ts'));
  const end = clock() + TIMEOUT_MS;
  for (let calm = times(); ; await setTimeout(2)) {
    if (await arrivals()) calm = times();
    try {
      await attempt();
      break;
    } catch (error) {
      if (errors.some(isException)) break;
      if (clock() < end && !isOver(calm)) continue;
      const { message } = error as Error;
      (error as Error).stack = from.join('\n').replace('waited here', () => message);
      throw error;
    }
  }
  throwReported();
}

function isAnswerDue(): boolean {
  const { net } = RenderMgr;
  return !!net?.isLoggedIn && net.pending.isPending(net.pending.count) && !hasUnread();
}

/** Whether something is due that the game's clock has to wait for. */
const due = [() => loader.isBusy, isAnswerDue];
/** Lets the game's clock wait for something else, too. */
export const waitsFor = (isDue: () => boolean) => void due.push(isDue);

/** Turns of the event loop in which everything arrives that no test holds back. */
const MAX_TURNS = 1000;
/** The same for files: other threads read them, which may have to wait for a processor. */
const MAX_FILE_TURNS = 30_000;
/** The latest request when something was held back. */
let heldBackAt = -1;

/**
 * Stops the game's clock until files, answers and messages have arrived, so that no test depends on
 * how long they take. What a test holds back is waited for only once. Returns whether anything was
 * due.
 */
export async function arrivals(): Promise<boolean> {
  const latest = RenderMgr.net?.pending.count ?? 0;
  for (let turn = 0; ; turn++) {
    if (!due.some((isDue) => isDue())) return turn > 0;
    if (!loader.isBusy || turn === MAX_FILE_TURNS) {
      if (turn >= MAX_TURNS) heldBackAt = latest;
      if (heldBackAt === latest) return true;
    }
    await setTimeout(1);
  }
}

/**
 * How long nothing must have been due until nothing can come any more, in ms: by the game's clock,
 * as fights take their time, and by the real one, as the server also acts by itself.
 */
const CALM_MS = { game: 120_000, real: 10_000 };

const times = () => ({ game: mainTimer.now, real: clock() });
const isOver = (calm: ReturnType<typeof times>) =>
  mainTimer.now - calm.game > CALM_MS.game && clock() - calm.real > CALM_MS.real;

/** Advances game time. */
export function wait(ms: number) {
  for (let passed = 0; passed < ms; passed += 20) stage.step(20);
  throwReported();
}

/** Finds a node by name or text; see `findNode`. */
export const find = findNode;

/** Taps a node by name or text, as soon as it can be reached. */
export async function tap(target: string) {
  tapAt(await placeOf(target));
}

/** Taps a position on the screen. */
export function tapAt(at: Point) {
  finger.down(at.x, at.y);
  finger.up();
  stage.step(20);
  throwReported();
}

const impatient = new Pointer(stage);
/** How far such taps have moved the clock, in ms. It never goes back, also in the next test. */
let ahead = 0;
/**
 * Taps like somebody in a hurry: unlike others in tests, this tap may be ignored because it came
 * too soon after the last one. Between such taps the clock stands still, however long the server
 * takes.
 */
export function tapAfter(ms: number, at: Point) {
  const now = performance.now() + ms;
  ahead = now - clock();
  const time = vi.spyOn(performance, 'now').mockReturnValue(now);
  onTestFinished(() => void time.mockImplementation(() => clock() + ahead));
  impatient.down(at.x, at.y, now);
  impatient.up();
  stage.step(20);
}

/** Drags from a position, and pauses before releasing to avoid inertia. */
export async function drag(from: Point, dx: number, dy = 0) {
  finger.down(from.x, from.y);
  for (let step = 1; step <= 10; step++) {
    finger.move(from.x + (dx * step) / 10, from.y + (dy * step) / 10);
    stage.step(20);
  }
  await setTimeout(REST_MS);
  finger.up();
  stage.step(20);
}

/**
 * Returns the position of a node once it has stopped moving. Tests that count taps pass it to
 * `tapAt`, which isn't repeated on a flaky network.
 */
export async function placeOf(target: string) {
  let found = reach(target);
  let last: Point | undefined;
  await retry(() => {
    stage.step(20);
    found = reach(target);
    if ('why' in found) throw new Error(found.why);
    const isAtRest = last?.x === found.at.x && last.y === found.at.y;
    last = found.at;
    if (!isAtRest) throw new Error(`"${target}" moves`);
  });
  return (found as { at: Point }).at;
}

/** Returns all visible texts of a node in drawing order. */
export function textsOn(node: Node): string[] {
  if (!node.visible) return [];
  const { text, texts } = node as { text?: unknown; texts?: string[] };
  const own = texts ?? (typeof text === 'string' ? [text] : []);
  return [...own, ...node.children.flatMap(textsOn)];
}

/** Returns the text of a node, as soon as it exists. */
export async function read(target: string): Promise<string> {
  await until(() => find(target));
  return textsOn(find(target)!).join(' ');
}

/** Texts of dialogs and toasts. */
export const said = () => textsOn(find('alert')!).join('\n');

export async function createRole(name: string) {
  await until(() => find('inputName'));
  (find('inputName') as any).typed(name);
  await tap('btnConfirm');
}
