/** Lets the server of `npm run dev` make the world anew when its sources change, and show it at once. */

import { spawn } from 'node:child_process';
import { readFileSync } from 'node:fs';
import type { Plugin } from 'vite';
import { VERSIONS } from './resCfg';

const SOURCES = /\/(assets|tools)\/.*\.(tsx?|csv|proto|txt)$/;
/** Editors often save several files in one go, in ms. */
const GATHER = 50;

/** The page asks for pictures under the addresses that the game has for them, so that they are loaded once. */
export function versioned(): Plugin {
  return {
    name: 'versioned',
    transformIndexHtml(html) {
      const versions: Record<string, number> = JSON.parse(readFileSync(VERSIONS, 'utf8'));
      return html.replace(/(?<==")ui\/[^"]+/g, (path) => `${path}?v=${versions[path]}`);
    },
  };
}

export function remake(): Plugin {
  return {
    name: 'remake',
    configureServer({ watcher, ws }) {
      let waiting: NodeJS.Timeout | undefined;
      const make = () => {
        const run = spawn('node_modules/.bin/tsx', ['tools/build/index.ts'], { stdio: 'inherit' });
        run.on('exit', (code) => !code && ws.send({ type: 'full-reload' }));
      };
      watcher.on('all', (_, file) => {
        if (!SOURCES.test(file)) return;
        clearTimeout(waiting);
        waiting = setTimeout(make, GATHER);
      });
    },
  };
}
