import { afterEach, expect, test, vi } from 'vitest';
import { deliver, receive } from './inbox';

afterEach(() => vi.unstubAllGlobals());

test('results wait for the next frame; a hidden page, which gets none, hears of them at once', () => {
  const heard: number[] = [];
  receive(heard, heard.push, [1]);
  receive(heard, heard.push, [2]);
  expect(heard).toEqual([]);
  vi.stubGlobal('document', { hidden: true });
  receive(heard, heard.push, [3]);
  expect(heard).toEqual([1, 2, 3]);
  deliver();
  expect(heard).toHaveLength(3);
});
