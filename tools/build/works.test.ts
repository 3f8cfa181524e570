/*
 * Runs the builder in an empty temporary folder three times: a red hat, then a blue hat beside a
 * work that fails, then red again. The hat must be red at the end, although the failed build has
 * overwritten it.
 */
import { mkdirSync, mkdtempSync, readFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout } from 'node:timers/promises';
import { expect, test, vi } from 'vitest';

test('what an interrupted build has drawn is drawn again when the recipe is changed back', async () => {
  process.chdir(mkdtempSync(join(tmpdir(), 'works-')));
  vi.stubEnv('CARD_BATTLE_CACHE', 'cache');
  mkdirSync('build/stamps', { recursive: true });
  // Imported only now, because the module reads the cache folder from the environment while
  // loading.
  const { makeAll } = await import('./works');
  const draw = (look: string) => ({
    name: 'hat',
    source: look,
    make: () => new Map([['hat.png', look]]),
  });
  const broken = {
    name: 'coat',
    source: '',
    async make(): Promise<never> {
      // Gives the hat, which is made at the same time, long enough to be written before the
      // failure.
      await setTimeout(100);
      throw new Error('no such colour');
    },
  };
  const shown = () => readFileSync('build/world/hat.png', 'utf8');

  await makeAll('pictures', [], [draw('red')]);
  // The list of results isn't rewritten after a failure. It holds what was saved before drawing,
  // with an empty hash for the hat. If red's hash were still there, the next build would take the
  // blue file for the red one.
  await expect(makeAll('pictures', [], [draw('blue'), broken])).rejects.toThrow('no such colour');
  expect(shown()).toBe('blue');
  await makeAll('pictures', [], [draw('red')]);
  expect(shown()).toBe('red');
});
