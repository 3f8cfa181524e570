import { readFileSync } from 'node:fs';
import { defineConfig } from 'vitest/config';
import { filesIn } from './tools/build/files.ts';

/** Test files by what they run: the whole game, only the server, or individual modules. */
const files = { game: [] as string[], server: [] as string[], parts: [] as string[] };
for (const folder of ['src', 'server', 'tools', 'tests']) {
  for (const file of filesIn(folder, /\.test\.tsx?$/)) {
    const text = readFileSync(file, 'utf8');
    const isGame = /(tests|\.)\/(play|strong)'/.test(text);
    // Tests with tables of their own must not share modules.
    const isServer = text.includes("/testClient'") && !text.includes("/loadTable'");
    files[isGame ? 'game' : isServer ? 'server' : 'parts'].push(file);
  }
}

export default defineConfig({
  test: {
    // Only for endless loops: machines may be busy, and each wait has a timeout of its own.
    testTimeout: 600_000,
    hookTimeout: 600_000,
    expect: { poll: { timeout: 60_000 } },
    // Many tests provoke errors deliberately, so logs are shown only for failed tests.
    silent: 'passed-only',
    // Some tests depend on chance. On CI they are retried once; locally one failure is enough to
    // investigate.
    retry: process.env.CI ? 1 : 0,
    globalSetup: 'tests/globalSetup.ts',
    setupFiles: ['tests/headless.ts', 'tests/steady.ts'],
    // Caches compiled modules.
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
            'tests/onlyChanges.ts',
            'tests/optionalMessages.ts',
            'tests/requireAnswers.ts',
            'tests/usedUp.ts',
            'tests/profiles.ts',
            'tests/fairLuck.ts',
          ],
        },
      },
      // Each of these tests starts its own server anyway, so the files can share modules.
      {
        extends: true,
        test: {
          name: 'server',
          include: files.server,
          isolate: false,
          setupFiles: [
            'tests/requireAnswers.ts',
            'tests/usedUp.ts',
            'tests/profiles.ts',
            'tests/fairLuck.ts',
          ],
        },
      },
    ],
  },
});
