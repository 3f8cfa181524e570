/*
 * Drives the plugin's `configureServer` on a real Vite server whose runner returns a fake game,
 * then emits watcher events by hand. The order of `steps` shows whether two starts overlapped.
 */
import { setTimeout } from 'node:timers/promises';
import { createServer, type RunnableDevEnvironment } from 'vite';
import { expect, onTestFinished, test, vi } from 'vitest';
import { gameServer } from './vitePlugin';

test('many changed files restart the game server once, after the last start has ended, and so does a new build', async () => {
  const vite = await createServer({
    configFile: false,
    server: { middlewareMode: true, ws: false },
  });
  onTestFinished(() => vite.close());
  const steps: string[] = [];
  const openGame = async () => {
    steps.push('start');
    // Outlasts the plugin's 100 ms burst delay, so the timer set by `build/world` can fire during
    // the second start and must queue behind it.
    await setTimeout(300);
    steps.push('started');
    return { close: () => steps.push('closed') };
  };
  const { runner } = vite.environments.ssr as RunnableDevEnvironment;
  vi.spyOn(runner, 'import').mockResolvedValue({ openGame });
  await (gameServer().configureServer as (server: typeof vite) => Promise<void>)(vite);

  for (const name of ['feature', 'goods', 'luck'])
    vite.watcher.emit('all', 'change', `/game/server/${name}.ts`);
  // On a busy machine the second start may have ended by now.
  await vi.waitFor(() => expect(steps.length).toBeGreaterThan(2));
  vite.watcher.emit('all', 'change', 'build/world');
  await vi.waitFor(() => expect(steps).toHaveLength(8));
  // `closed` comes last because the old game is closed only once the next one has opened.
  const restart = ['start', 'started', 'closed'];
  expect(steps).toEqual(['start', 'started', ...restart, ...restart]);
});
