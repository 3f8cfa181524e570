import { defineConfig } from 'vite';
import { gameServer } from './server/vitePlugin.ts';
import { LIBRARIES, licences } from './tools/build/licences.ts';
import { namedClasses } from './tools/build/namedClasses.ts';
import { freshWorld, remake, secondScript, styled, versioned } from './tools/build/vitePlugin.ts';

/** Pictures and measurements need neither a game to play nor a page that reloads. */
function pluginsFor(mode: string) {
  if (mode === 'scenes') return [freshWorld()];
  return [freshWorld(), remake(), ...(mode === 'demo' ? [] : [gameServer()])];
}

export default defineConfig(({ command, mode }) => ({
  // What the client loads while it runs lies beside the page.
  publicDir: 'build/world',
  base: './',
  appType: 'mpa',
  plugins:
    command === 'serve'
      ? pluginsFor(mode)
      : [namedClasses(), versioned(), styled(), secondScript(), licences()],
  optimizeDeps: { entries: ['src/**/*.ts', 'demo/*.ts', '!src/**/*.test.ts'] },
  server: { port: 5173, watch: { ignored: ['**/build/**', '**/dist/**', '**/.data/**'] } },
  build: {
    // Those that the README names.
    target: ['chrome105', 'edge105', 'firefox110', 'safari16'],
    chunkSizeWarningLimit: 4000,
    license: { fileName: LIBRARIES },
    // Players keep the libraries when our own code changes.
    rolldownOptions: {
      output: {
        codeSplitting: { groups: [{ name: 'libraries', test: /node_modules|rolldown\/runtime/ }] },
      },
    },
  },
}));
