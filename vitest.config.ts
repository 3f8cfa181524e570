import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    include: ['{src,server,tools,tests}/**/*.test.{ts,tsx}'],
    setupFiles: ['tests/headless.ts'],
  },
});
