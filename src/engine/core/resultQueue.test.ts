import { afterEach, expect, test, vi } from 'vitest';
import { queueResult, runResultQueue } from './resultQueue';

afterEach(() => vi.unstubAllGlobals());

test('results wait for the next frame; a hidden page, which gets none, processes them immediately', () => {
  const heard: number[] = [];
  queueResult(heard, heard.push, [1]);
  queueResult(heard, heard.push, [2]);
  expect(heard).toEqual([]);
  vi.stubGlobal('document', { hidden: true });
  queueResult(heard, heard.push, [3]);
  expect(heard).toEqual([1, 2, 3]);
  runResultQueue();
  expect(heard).toHaveLength(3);
});
