/** Simulates a player in the headless game. */

import { onTestFinished, vi } from 'vitest';
import { type Node, type Point, Pointer, stage } from '#engine';
import { findNode, reach } from '../tools/shot/nodes';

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
 * Retries until nothing is thrown. After the timeout, the error refers to the line of the test. An
 * exception in the game ends the test immediately, and names its own line.
 */
async function retry(attempt: () => void | Promise<void>) {
  const { stack = '' } = new Error('waited here');
  const from = stack.split('\n').filter((line) => !line.includes('tests/player.ts'));
  let why: unknown;
  const tryIt = async () => {
    try {
      await attempt();
    } catch (error) {
      why = error;
      if (!errors.some(isException)) throw error;
    }
  };
  await vi.waitFor(tryIt, { interval: 2 }).catch(() => {
    const error = why as Error;
    error.stack = from.join('\n').replace('waited here', () => error.message);
    throw error;
  });
  throwReported();
}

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
const clock = performance.now.bind(performance);
/**
 * Taps like somebody in a hurry: unlike others in tests, this tap may be ignored because it came
 * too soon after the last one. Between such taps the clock stands still, however long the server
 * takes.
 */
export function tapAfter(ms: number, at: Point) {
  const now = performance.now() + ms;
  const ahead = now - clock();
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
  await new Promise((resolve) => setTimeout(resolve, REST_MS));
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
