/** Serves a folder to browsers, with compression for texts and long caching for versioned files. */

import { readFileSync, statSync } from 'node:fs';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { join } from 'node:path';
import { brotliCompressSync, constants } from 'node:zlib';
import sirv from 'sirv';

type Serve = (request: IncomingMessage, response: ServerResponse, next?: () => void) => void;

/** Scripts and styles have a version in their file names, other files in the query string. */
const VERSIONED = /^\/assets\/|[?&]v=\d/;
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
  const packed = new Map<string, { changed: number; bytes: Buffer }>();

  /** Compresses a file and caches the result until the file changes. */
  const pack = (path: string): Buffer | undefined => {
    const file = join(folder, path);
    const changed = statSync(file, { throwIfNoEntry: false })?.mtimeMs;
    if (!changed) return undefined;
    let known = packed.get(path);
    if (known?.changed !== changed) {
      const params = { [constants.BROTLI_PARAM_QUALITY]: QUALITY };
      known = { changed, bytes: brotliCompressSync(readFileSync(file), { params }) };
      packed.set(path, known);
    }
    return known.bytes;
  };

  return (request, response, next) => {
    const { url = '', headers } = request;
    const [, path = ''] = TEXT.exec(url) ?? [];
    const bytes = /\bbr\b/.test(`${headers['accept-encoding']}`) && path ? pack(path) : undefined;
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

const cacheFor = (url: string) => (VERSIONED.test(url) ? FOREVER : REVALIDATE);
