import { defineConfig } from 'vite';

export default defineConfig({
  // What the client loads while it runs lies beside the page.
  publicDir: 'build/world',
  base: './',
  appType: 'mpa',
  optimizeDeps: { entries: ['src/**/*.ts', 'demo/*.ts', '!src/**/*.test.ts'] },
  server: { port: 5173, watch: { ignored: ['**/build/**', '**/.git/**'] } },
  build: {
    target: 'es2022',
    rolldownOptions: { input: ['index.html', 'demo/index.html', 'demo/scene.html'] },
  },
});
