/**
 * Vite plugin that runs the game server with the development server, and restarts it when its code
 * or the tables change.
 */

import type { AddressInfo } from 'node:net';
import { isRunnableDevEnvironment, type Plugin, type ViteDevServer } from 'vite';
import { withSlashes } from '../tools/build/files.ts';
import { WORLD } from '../tools/build/step.ts';
import { invitation } from './core/network.ts';
import type { Game, Options } from './startServer';

/** Git and formatters change many files within this time: the server restarts once, after them. */
const BURST_MS = 100;

export function gameServer(options: Options = { data: '.data' }): Plugin {
  return {
    name: 'game-server',
    async configureServer(server) {
      const { config, environments, httpServer, middlewares, watcher } = server;
      const { ssr } = environments;
      if (!isRunnableDevEnvironment(ssr)) return;
      let game: Game;
      const open = async () => {
        ssr.runner.clearCache();
        const { openGame } = await ssr.runner.import('/server/startServer.ts');
        const next = await openGame({ ...options, inNetwork: !!config.server.host });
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
      inviteAfterAddresses(server);
      /** Changes of assets only count once they are built. */
      const needsRestart = (file: string) =>
        file === WORLD ||
        /\/server\/.*\.ts$/.test(file) ||
        (/\/src\//.test(file) && !!ssr.moduleGraph.getModulesByFile(file));
      let restart: NodeJS.Timeout;
      watcher.on('all', (_, file) => {
        if (!needsRestart(withSlashes(file))) return;
        clearTimeout(restart);
        restart = setTimeout(() => {
          opened = opened.then(open).catch(console.error);
        }, BURST_MS);
      });
    },
  };
}

/** With `--host` the development server lists its addresses, but not which of them phones need. */
function inviteAfterAddresses(server: ViteDevServer) {
  const { printUrls } = server;
  server.printUrls = async () => {
    printUrls();
    const { port } = server.httpServer!.address() as AddressInfo;
    if (server.resolvedUrls?.network.length) server.config.logger.info(await invitation(port));
  };
}
