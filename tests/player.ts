/** What a player does and sees in a game that runs without a screen. */

import { vi } from 'vitest';
import { type Node, type Point, Pointer, stage } from '#engine';
import { findNode, reach } from '../tools/shot/nodes';
import { PATIENCE } from './steady';

/** A finger that rests for so long, in ms, no longer flings what it holds. */
const REST = 100;

const finger = new Pointer(stage);

/** Lets frames pass until something is so. */
export function until(isSo: () => unknown, ms = 20) {
  return patiently(async () => {
    stage.step(ms);
    if (!(await isSo())) throw new Error(`it never comes true: ${isSo}`);
  });
}

/** Tries again until nothing is thrown. What fails for good names the line of the test that waited for it. */
async function patiently(attempt: () => void | Promise<void>) {
  const { stack = '' } = new Error('waited here');
  const from = stack.split('\n').filter((line) => !line.includes('tests/player.ts'));
  let why: unknown;
  const tryIt = async () => {
    try {
      await attempt();
    } catch (error) {
      why = error;
      throw error;
    }
  };
  await vi.waitFor(tryIt, { timeout: PATIENCE, interval: 2 }).catch(() => {
    const error = why as Error;
    error.stack = from.join('\n').replace('waited here', () => error.message);
    throw error;
  });
}

/** Lets game time pass. */
export function wait(ms: number) {
  for (let passed = 0; passed < ms; passed += 20) stage.step(20);
}

/** What is on the stage under a name or with a text; `findNode` tells more of it. */
export const find = findNode;

/** Taps a node, by its name or text, as soon as a finger can reach it. */
export async function tap(target: string) {
  tapAt(await placeOf(target));
}

/** Taps a place of the screen, whatever lies there. */
export function tapAt(at: Point) {
  finger.down(at.x, at.y);
  finger.up();
  stage.step(20);
}

/** Pulls what lies there, and rests before letting go, so that nothing glides on. */
export async function drag(from: Point, dx: number, dy = 0) {
  finger.down(from.x, from.y);
  for (let step = 1; step <= 10; step++) {
    finger.move(from.x + (dx * step) / 10, from.y + (dy * step) / 10);
    stage.step(20);
  }
  await new Promise((resolve) => setTimeout(resolve, REST));
  finger.up();
  stage.step(20);
}

/** Where a node lies as soon as it has come to rest there. Tests that count taps give these to `tapAt`: a bad line adds none. */
export async function placeOf(target: string) {
  let found = reach(target);
  let last: Point | undefined;
  await patiently(() => {
    stage.step(20);
    found = reach(target);
    if ('why' in found) throw new Error(found.why);
    const isAtRest = last?.x === found.at.x && last.y === found.at.y;
    last = found.at;
    if (!isAtRest) throw new Error(`"${target}" moves`);
  });
  return (found as { at: Point }).at;
}

/** All that can be read on a node, in drawing order. */
export function textsOn(node: Node): string[] {
  if (!node.visible) return [];
  const { text, texts } = node as { text?: unknown; texts?: string[] };
  const own = texts ?? (typeof text === 'string' ? [text] : []);
  return [...own, ...node.children.flatMap(textsOn)];
}

/** What can be read on a node, as soon as it is there. */
export async function read(target: string): Promise<string> {
  await until(() => find(target));
  return textsOn(find(target)!).join(' ');
}

/** What dialogs and toasts say. */
export const said = () => textsOn(find('alert')!).join('\n');

export async function createRole(name: string) {
  await until(() => find('inputName'));
  (find('inputName') as any).typed(name);
  await tap('btnConfirm');
}
