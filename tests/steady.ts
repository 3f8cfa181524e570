/**
 * Makes tests deterministic: time starts on a Wednesday morning in mid-month, and random numbers
 * are seeded. Tests of midnight, a Sunday or the end of a month set the time in China before
 * starting the server:
 *
 *   itIs('2026-07-31 23:30');
 */

import { beforeEach, expect, onTestFinished, vi } from 'vitest';
import { chanceFrom } from '../server/fight/chance';
import { drawFrom } from '../tools/luck';
import { counted } from './draws';

/** Sets the time at which a test file starts; it then passes normally. */
export function itIs(moment: string) {
  const start = Date.parse(`${moment.replace(' ', 'T')}+08:00`) - performance.now();
  Date.now = () => Math.floor(start + performance.now());
}

/**
 * Stops the clock until the end of the test. For what must happen within seconds: a busy machine
 * may take longer.
 */
export function timeStops() {
  const { now } = Date;
  const moment = now();
  Date.now = () => moment;
  onTestFinished(() => void Object.assign(Date, { now }));
}

/**
 * Seeds the random numbers by the test's name, separately for client and server. A retry has a
 * different seed, as the same one would generate a player name that is already taken.
 */
export function seedRandom(retries = 0) {
  let seed = retries;
  for (const letter of expect.getState().currentTestName ?? '')
    seed = Math.imul(seed, 31) + letter.codePointAt(0)!;
  Math.random = counted(chanceFrom(seed));
  drawFrom(counted(chanceFrom(seed)));
}

/** Timeout for conditions in ms, generous because machines may be busy. */
export const TIMEOUT_MS = 60_000;
const { waitFor, waitUntil } = vi;
const patient = (options: Parameters<typeof waitFor>[1]) =>
  typeof options === 'number' ? options : { timeout: TIMEOUT_MS, ...options };
vi.waitFor = (attempt, options) => waitFor(attempt, patient(options));
vi.waitUntil = (isSo, options) => waitUntil(isSo, patient(options));

itIs('2026-07-15 10:00');
seedRandom();
beforeEach(({ task }) => seedRandom(task.result?.retryCount));
