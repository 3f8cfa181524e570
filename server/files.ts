/** Serves a folder to browsers, with compression for texts and long caching for versioned files. */

import { readFileSync, statSync } from 'node:fs';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { join } from 'node:path';
import { brotliCompressSync, constants } from 'node:zlib';
import sirv from 'sirv';
import { entryOf, VERSIONS } from '../tools/build/resCfg';

type Serve = (request: IncomingMessage, response: ServerResponse, next?: () => void) => void;

/** Scripts and styles have a version in their file names. */
const VERSIONED = /^\/assets\//;
/** Other files have it in the query string. */
const WITH_VERSION = /^\/([^?]+)\?v=(\d+)/;
const FOREVER = 'public,max-age=31536000,immutable';
const REVALIDATE = 'no-cache';
/** The page logs in automatically, so other sites must not embed it (clickjacking). */
const NO_FRAMES = "frame-ancestors 'self'";

/**
 * Compressible files, by extension or by folders whose files have none. Excludes ".." (path
 * traversal).
 */
const TEXT = /^\/(?!.*\.\.)([\w/.-]+\.(js|css|json|fnt|proto)|template\/\w+)(\?|$)/;
const QUALITY = 7;

const types: Record<string, string> = {
  js: 'text/javascript',
  css: 'text/css',
  json: 'application/json',
};

export function serve(folder: string): Serve {
  const all = sirv(folder, {
    dev: true,
    etag: true,
    setHeaders(response) {
      response.setHeader('Cache-Control', cacheFor(response.req.url!));
      response.setHeader('Content-Security-Policy', NO_FRAMES);
    },
  });

  return (request, response, next) => {
    const { url = '', headers } = request;
    const [, path = ''] = TEXT.exec(url) ?? [];
    const bytes =
      /\bbr\b/.test(`${headers['accept-encoding']}`) && path ? pack(join(folder, path)) : undefined;
    if (!bytes) {
      all(request, response, next);
      return;
    }
    response.writeHead(200, {
      'Cache-Control': cacheFor(url),
      'Content-Encoding': 'br',
      'Content-Length': bytes.length,
      'Content-Type': types[path.split('.').at(-1)!] ?? 'application/octet-stream',
      Vary: 'Accept-Encoding',
    });
    response.end(bytes);
  };
}

const cacheFor = (url: string) => (VERSIONED.test(url) || isLatest(url) ? FOREVER : REVALIDATE);

/**
 * Whether the address has the version of the file as it is now. A page that was opened before an
 * update still uses the old one: if the browser kept the new file for it, the player would see that
 * file again after the update was withdrawn.
 */
function isLatest(url: string): boolean {
  const [, path = '', version] = WITH_VERSION.exec(url) ?? [];
  return !!version && versions(VERSIONS)?.[entryOf(path)] === Number(version);
}

const versions = untilChanged(
  (file): Record<string, number> => JSON.parse(`${readFileSync(file)}`),
);
const pack = untilChanged((file) =>
  brotliCompressSync(readFileSync(file), { params: { [constants.BROTLI_PARAM_QUALITY]: QUALITY } }),
);

/** Caches what is made of a file until the file changes. */
function untilChanged<Result>(make: (file: string) => Result) {
  const made = new Map<string, { changed: number; result: Result }>();
  return (file: string): Result | undefined => {
    const changed = statSync(file, { throwIfNoEntry: false })?.mtimeMs;
    if (!changed) return undefined;
    if (made.get(file)?.changed !== changed) made.set(file, { changed, result: make(file) });
    return made.get(file)!.result;
  };
}
