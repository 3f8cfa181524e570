import { defineConfig } from 'vite';
import { gameServer } from './server/vitePlugin.ts';
import { LIBRARIES, licences } from './tools/build/licences.ts';
import { namedClasses } from './tools/build/namedClasses.ts';
import { freshWorld, remake, secondScript, styled, versioned } from './tools/build/vitePlugin.ts';

/** Pictures and benchmarks need neither a game server nor live reloading. */
function pluginsFor(mode: string) {
  if (mode === 'scenes') return [freshWorld()];
  return [freshWorld(), remake(), ...(mode === 'demo' ? [] : [gameServer()])];
}

/** Vite's own list of files that it doesn't serve, which `deny` replaces. */
const SECRETS = [
  '.env',
  '.env.*',
  '*.{crt,pem,key,p12,pfx,cer,der}',
  '.npmrc',
  '.yarnrc.yml',
  '**/.git/**',
];

export default defineConfig(({ command, mode }) => ({
  // Assets loaded at run time are next to the page.
  publicDir: 'build/world',
  base: './',
  appType: 'mpa',
  plugins:
    command === 'serve'
      ? pluginsFor(mode)
      : [namedClasses(), versioned(), styled(), secondScript(), licences()],
  optimizeDeps: { entries: ['src/**/*.ts', 'demo/*.ts', '!src/**/*.test.ts'] },
  server: {
    port: 5173,
    watch: { ignored: ['**/build/**', '**/dist/**', '**/.data/**'] },
    fs: { deny: [...SECRETS, '**/.data/**', '*.mdb'] },
  },
  build: {
    // The oldest browsers named in the README.
    target: ['chrome105', 'edge105', 'firefox110', 'safari16'],
    chunkSizeWarningLimit: 4000,
    license: { fileName: LIBRARIES },
    // A separate file for libraries stays cached when only the game's code changes.
    rolldownOptions: {
      output: {
        codeSplitting: { groups: [{ name: 'libraries', test: /node_modules|rolldown\/runtime/ }] },
      },
    },
  },
}));
