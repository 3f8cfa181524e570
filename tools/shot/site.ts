/** Serves pages from their current sources without watching files. */

import { statSync } from 'node:fs';
import { createServer, type ViteDevServer } from 'vite';

/** Modules that depend on the list of files. */
const LISTS = /(demo\/classes|src\/allClasses)\.ts$/;

/** Addresses that don't depend on the build. */
const SOURCE = /^\/(@|src|demo|tools|node_modules|build|index|page)/;

export class Site {
  /** Requests for built files wait for this. */
  made: Promise<unknown> = Promise.resolve();
  private freshAt = Date.now();

  private constructor(private readonly server: ViteDevServer) {}

  /** With `withGame`, includes the game server. */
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

  /** Returns the address of a page: `site.at('demo/scene.html')`. */
  at(path: string): string {
    return this.server.resolvedUrls!.local[0] + path;
  }

  /** Invalidates modules that have changed since the last call. */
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
