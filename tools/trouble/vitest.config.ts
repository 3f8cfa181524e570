import { defineConfig, mergeConfig } from 'vitest/config';
import normal from '../../vitest.config.ts';

// Only the game's tests are played, and without `tests/requireAnswers.ts`: here requests stay without an answer.
const { projects, ...test } = normal.test!;

export default mergeConfig(
  { test },
  defineConfig({
    test: {
      include: ['src/**/*.test.ts'],
      setupFiles: ['tests/preload.ts', 'tools/trouble/flakyNetwork.ts'],
      root: '.',
    },
  }),
);
