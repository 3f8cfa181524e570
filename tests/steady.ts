/**
 * Lets tests say the same on each day: their world begins on a Wednesday morning in the middle of a month, and luck repeats.
 * Who tests midnight, a Sunday or a month's end says so, in a clock of China, before the server starts:
 *
 *   itIs('2026-07-31 23:30');
 */

import { beforeEach, expect, vi } from 'vitest';
import { chanceFrom } from '../server/fight/chance';
import { drawFrom } from '../tools/luck';
import { counted } from './draws';

/** The moment at which a test file begins; from then on time passes as ever. */
export function itIs(moment: string) {
  const start = Date.parse(`${moment.replace(' ', 'T')}+08:00`) - performance.now();
  Date.now = () => Math.floor(start + performance.now());
}

/**
 * Each test has its own luck, whichever others run before it; client and server don't take each other's. A second try has
 * another one: with the same its player would choose the name that the first has taken.
 */
export function drawAnew(retries = 0) {
  let seed = retries;
  for (const letter of expect.getState().currentTestName ?? '')
    seed = Math.imul(seed, 31) + letter.codePointAt(0)!;
  Math.random = counted(chanceFrom(seed));
  drawFrom(counted(chanceFrom(seed)));
}

/** How long to wait for what doesn't come, in ms: machines may have much else to do. */
export const PATIENCE = 60_000;
const { waitFor, waitUntil } = vi;
vi.waitFor = (attempt, options = PATIENCE) => waitFor(attempt, options);
vi.waitUntil = (isSo, options = PATIENCE) => waitUntil(isSo, options);

itIs('2026-07-15 10:00');
drawAnew();
beforeEach(({ task }) => drawAnew(task.result?.retryCount));
