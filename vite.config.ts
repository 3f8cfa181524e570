import { defineConfig } from 'vite';
import { gameServer } from './server/vitePlugin.ts';
import { remake } from './tools/build/vitePlugin.ts';

export default defineConfig(({ command, mode }) => ({
  // What the client loads while it runs lies beside the page.
  publicDir: 'build/world',
  base: './',
  appType: 'mpa',
  // Pictures of scenes need no game to play.
  plugins: command === 'serve' ? [remake(), mode !== 'scenes' && gameServer()] : [],
  optimizeDeps: { entries: ['src/**/*.ts', 'demo/*.ts', '!src/**/*.test.ts'] },
  server: { port: 5173, watch: { ignored: ['**/build/**', '**/dist/**', '**/.data/**'] } },
  build: {
    target: 'es2022',
    chunkSizeWarningLimit: 4000,
  },
}));
