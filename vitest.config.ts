import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    include: ['{src,server,tools,tests}/**/*.test.{ts,tsx}'],
    // Machines may have much else to do.
    testTimeout: 180_000,
    hookTimeout: 120_000,
    // Draws and fights go by chance. What fails twice is a fault; here at home once is enough to look into it.
    retry: process.env.CI ? 1 : 0,
    globalSetup: 'tests/making.ts',
    setupFiles: ['tests/headless.ts', 'tests/steady.ts'],
    // What hasn't changed since the last run isn't compiled again.
    experimental: { fsModuleCache: true },
  },
});
