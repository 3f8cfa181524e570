import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    include: ['{src,server,tools,tests}/**/*.test.{ts,tsx}'],
    // Machines may have much else to do.
    testTimeout: 20_000,
    setupFiles: ['tests/headless.ts'],
  },
});
