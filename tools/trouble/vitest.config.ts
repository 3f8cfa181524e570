import { defineConfig, mergeConfig } from 'vitest/config';
import normal from '../../vitest.config.ts';

// Only game tests, against a lean server, and without `tests/requireAnswers.ts`, as requests are
// deliberately left unanswered.
const { projects, ...test } = normal.test!;

export default mergeConfig(
  { test },
  defineConfig({
    test: {
      include: ['src/**/*.test.ts'],
      env: { LEAN: '1' },
      setupFiles: [
        'tests/preload.ts',
        'tests/onlyChanges.ts',
        'tests/optionalMessages.ts',
        'tools/trouble/flakyNetwork.ts',
      ],
      root: '.',
    },
  }),
);
