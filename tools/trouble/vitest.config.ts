import { defineConfig, mergeConfig } from 'vitest/config';
import normal from '../../vitest.config.ts';

export default mergeConfig(
  normal,
  defineConfig({ test: { setupFiles: ['tools/trouble/badLine.ts'], root: '.' } }),
);
