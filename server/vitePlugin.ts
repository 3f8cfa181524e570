/**
 * Vite plugin that runs the game server with the development server, and restarts it when its code
 * changes.
 */

import { isRunnableDevEnvironment, normalizePath, type Plugin } from 'vite';
import type { Game, Options } from './startServer';

/** Git and formatters change many files within this time: the server restarts once, after them. */
const BURST_MS = 100;

export function gameServer(options: Options = { data: '.data' }): Plugin {
  return {
    name: 'game-server',
    async configureServer({ environments, httpServer, middlewares, watcher }) {
      const { ssr } = environments;
      if (!isRunnableDevEnvironment(ssr)) return;
      let game: Game;
      const open = async () => {
        ssr.runner.clearCache();
        const { openGame } = await ssr.runner.import('/server/startServer.ts');
        const next = await openGame(options);
        game?.close();
        game = next;
      };
      let opened = open();
      await opened;
      middlewares.use((request, response, next) => game.handle(request, response, next));
      httpServer?.on('upgrade', (request, socket, head) => {
        const isVites = request.headers['sec-websocket-protocol']?.startsWith('vite-');
        if (!isVites && !game.upgrade(request, socket, head)) socket.destroy();
      });
      httpServer?.on('close', () => game.close());
      let restart: NodeJS.Timeout;
      watcher.on('all', (_, file) => {
        if (!/\/server\/.*\.ts$/.test(normalizePath(file))) return;
        clearTimeout(restart);
        restart = setTimeout(() => {
          opened = opened.then(open).catch(console.error);
        }, BURST_MS);
      });
    },
  };
}
