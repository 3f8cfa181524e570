/** Vite plugins for development: rebuild assets when their sources change, and reload the page. */

import { spawn } from 'node:child_process';
import { readFileSync } from 'node:fs';
import sirv from 'sirv';
import type { Plugin } from 'vite';
import { nodeCommand } from '../nodeCommand.ts';
import { withSlashes } from './files.ts';
import { VERSIONS } from './resCfg.ts';
import { WORLD } from './step.ts';

const SOURCES = /\/(assets|tools)\/.*\.(tsx?|csv|proto|txt)$/;
/** Editors often save several files at once, so wait for the last one, in ms. */
const GATHER = 50;

/**
 * Adds versions to picture addresses in the page, so that the game finds them in the browser's
 * cache.
 */
export function versioned(): Plugin {
  return {
    name: 'versioned',
    transformIndexHtml(html) {
      const versions: Record<string, number> = JSON.parse(readFileSync(VERSIONS, 'utf8'));
      return html.replace(/(?<==")ui\/[^"]+/g, (path) => `${path}?v=${versions[path]}`);
    },
  };
}

/** Inlines the style sheet, as the page would stay white while a separate file is loading. */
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

/** Adds the address of the second script to the page. */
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

/** Serves new asset files, too: Vite only knows those that existed when it started. */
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
        const run = spawn(...nodeCommand('tools/build/index.ts'), { stdio: 'inherit' });
        run.on('exit', (code) => {
          if (code) return;
          // The game server restarts, too.
          watcher.emit('all', 'change', WORLD);
          ws.send({ type: 'full-reload' });
        });
      };
      watcher.on('all', (_, file) => {
        if (!SOURCES.test(withSlashes(file))) return;
        clearTimeout(waiting);
        waiting = setTimeout(make, GATHER);
      });
    },
  };
}
