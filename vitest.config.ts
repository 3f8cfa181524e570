import { readdirSync, readFileSync } from 'node:fs';
import { defineConfig } from 'vitest/config';

/** Tests by what they run: the whole game, the server alone, or single parts. */
const files = { game: [] as string[], server: [] as string[], parts: [] as string[] };
for (const folder of ['src', 'server', 'tools', 'tests']) {
  for (const name of readdirSync(folder, { recursive: true, encoding: 'utf8' })) {
    if (!/\.test\.tsx?$/.test(name)) continue;
    const file = `${folder}/${name}`;
    const text = readFileSync(file, 'utf8');
    const isGame = /(tests|\.)\/(play|strong)'/.test(text);
    // Who brings tables of his own keeps them to himself.
    const isServer = text.includes("/testClient'") && !text.includes("/loadTable'");
    files[isGame ? 'game' : isServer ? 'server' : 'parts'].push(file);
  }
}

export default defineConfig({
  test: {
    // Machines may have much else to do.
    testTimeout: 180_000,
    hookTimeout: 120_000,
    expect: { poll: { timeout: 60_000 } },
    // Many tests provoke errors on purpose: what was logged is told of those that fail.
    silent: 'passed-only',
    // Draws and fights go by chance. What fails twice is a fault; here at home once is enough to look into it.
    retry: process.env.CI ? 1 : 0,
    globalSetup: 'tests/globalSetup.ts',
    setupFiles: ['tests/headless.ts', 'tests/steady.ts'],
    // What hasn't changed since the last run isn't compiled again.
    experimental: { fsModuleCache: true },
    projects: [
      { extends: true, test: { name: 'parts', include: files.parts } },
      {
        extends: true,
        test: {
          name: 'game',
          include: files.game,
          setupFiles: [
            'tests/preload.ts',
            'tests/requireAnswers.ts',
            'tests/usedUp.ts',
            'tests/fairLuck.ts',
          ],
        },
      },
      // Each of these tests starts a server of its own anyway, so the files can share what they load.
      {
        extends: true,
        test: {
          name: 'server',
          include: files.server,
          isolate: false,
          setupFiles: ['tests/requireAnswers.ts', 'tests/usedUp.ts', 'tests/fairLuck.ts'],
        },
      },
    ],
  },
});
