/** Lets servers for development make the world anew when its sources change, and show it at once. */

import { spawn } from 'node:child_process';
import { readFileSync } from 'node:fs';
import sirv from 'sirv';
import type { Plugin } from 'vite';
import { VERSIONS } from './resCfg.ts';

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

/** The page brings its looks along: while a file of their own stalls, it would stay white. */
export function styled(): Plugin {
  return {
    name: 'styled',
    transformIndexHtml: {
      order: 'pre',
      handler: (html) =>
        html.replace(/<link rel="stylesheet" href="\/(.+)" \/>/, (_, file) => {
          return `<style>${readFileSync(file, 'utf8')}</style>`;
        }),
    },
  };
}

/** Tells the page where its second script lies. */
export function secondScript(): Plugin {
  return {
    name: 'secondScript',
    transformIndexHtml: {
      order: 'post',
      handler(_, { bundle = {} }) {
        const script = Object.values(bundle).find(({ name }) => name === 'allClasses');
        return [{ tag: 'meta', attrs: { name: 'second-script', content: script?.fileName } }];
      },
    },
  };
}

/** Serves the world as it is now: Vite by itself knows only the files that were there when it began. */
export function freshWorld(): Plugin {
  return {
    name: 'freshWorld',
    enforce: 'post',
    configureServer: ({ middlewares }) =>
      void middlewares.use(sirv('build/world', { dev: true, etag: true })),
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
