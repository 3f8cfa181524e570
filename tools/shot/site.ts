/** Serves the pages from their sources as they are now, without watching files. */

import { statSync } from 'node:fs';
import { createServer, type ViteDevServer } from 'vite';

/** These change with every file that comes or goes. */
const LISTS = /(demo\/classes|src\/allClasses)\.ts$/;

/** Addresses of what needs no making. */
const SOURCE = /^\/(@|src|demo|tools|node_modules|build|index|page)/;

export class Site {
  /** Files of the world are served when this is done. */
  made: Promise<unknown> = Promise.resolve();
  private freshAt = Date.now();

  private constructor(private readonly server: ViteDevServer) {}

  /** With the game server, the game can be played on it. */
  static async open(withGame = false): Promise<Site> {
    const site: Site = new Site(
      await createServer({
        mode: withGame ? 'development' : 'scenes',
        cacheDir: `build/vite/${withGame ? 'game' : 'scenes'}`,
        logLevel: 'error',
        server: { port: 0, host: 'localhost', hmr: false, watch: null },
        plugins: [
          {
            name: 'wait',
            configureServer: ({ middlewares }) =>
              void middlewares.use((request, _, next) => {
                if (SOURCE.test(request.url!)) next();
                else site.made.then(() => next());
              }),
          },
        ],
      }),
    );
    await site.server.listen();
    return site;
  }

  /** Address of a page: `site.at('demo/scene.html')`. */
  at(path: string): string {
    return this.server.resolvedUrls!.local[0] + path;
  }

  /** Reads again what has changed since the last time, and which files there are. */
  refresh() {
    const { moduleGraph } = this.server.environments.client;
    const since = this.freshAt;
    this.freshAt = Date.now();
    for (const file of moduleGraph.fileToModulesMap.keys()) {
      const { mtimeMs } = statSync(file, { throwIfNoEntry: false }) ?? { mtimeMs: since };
      if (mtimeMs >= since || LISTS.test(file)) moduleGraph.onFileChange(file);
    }
  }

  close() {
    return this.server.close();
  }
}
