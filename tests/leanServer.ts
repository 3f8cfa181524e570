/**
 * Tests play against the server as it ships. Other servers send less: they leave out messages and
 * entries that repeat what the client knows. With `LEAN=1` the test server does the same. Otherwise
 * it marks the tests in which it would have left something out, so that `.ci/run` repeats them.
 */

import { TestRunner } from 'vitest';

declare module 'vitest' {
  interface TaskMeta {
    /** The test gets less from a lean server. */
    isLean?: boolean;
  }
}

/** Returns whether the server leaves out what the caller has found to be optional. */
export function leavesOut(): boolean {
  const test = TestRunner.getCurrentTest();
  if (test) test.meta.isLean = true;
  return !!process.env.LEAN;
}
