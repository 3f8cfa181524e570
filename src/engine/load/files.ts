/** Reads files by their path: over HTTP in the browser, from a folder in headless runs. */

import { unzipSync } from 'fflate';
import type { Handler } from '../core/handler';
import { download, type Progress } from './download';

export type { Progress };

/** Bytes that are copied at once. */
const PIECE = 512 * 1024;

export class Files {
  /** Stands before every path. */
  basePath = '';
  /** Gets each path before it is read and gives the one to read in its place. */
  rewrite: Handler<[path: string]> | undefined;
  /** What came made no sense. The browser may keep it so for ever: files are asked for past its copies. */
  bypassCache = false;
  /** How many pixels a picture's file has for each of the picture's own: more than 1 for those that are sharp on phones. */
  densityOf: ((picture: string) => number) | undefined;
  /** Which pictures else are drawn much smaller than they are, and would be jagged: they get smaller versions, too. */
  isShownSmall: ((picture: string) => boolean) | undefined;

  /** Files that came in a bundle, by their paths: reading them takes no request. */
  private readonly bundled = new Map<string, Uint8Array<ArrayBuffer>>();

  /** Takes in many files that came as one: a zip archive. */
  unpack(bundle: Uint8Array) {
    for (const [path, bytes] of Object.entries(unzipSync(bundle))) {
      this.bundled.set(path, bytes as Uint8Array<ArrayBuffer>);
    }
  }

  /** What answers for a file; the readers below take out of it what they need, without a copy in between. */
  async open(path: string, progress?: Progress): Promise<Response> {
    const found = (this.rewrite?.run(path) as string | undefined) ?? path;
    const known = this.bundled.get(found.replace(/\?.*/, ''));
    if (known) return new Response(known);
    return download(this.basePath + found, progress, this.bypassCache ? 'reload' : 'default');
  }

  async read(path: string, progress?: Progress): Promise<Blob> {
    return (await this.open(path, progress)).blob();
  }

  async readBytes(path: string, progress?: Progress): Promise<Uint8Array> {
    return new Uint8Array(await (await this.open(path, progress)).arrayBuffer());
  }

  /** The same for what may be large, piece by piece: a phone would stand still while all of it is copied. */
  async readLarge(path: string, progress?: Progress): Promise<Uint8Array> {
    const file = await this.read(path, progress);
    const bytes = new Uint8Array(file.size);
    for (let at = 0; at < file.size; at += PIECE) {
      bytes.set(new Uint8Array(await file.slice(at, at + PIECE).arrayBuffer()), at);
    }
    return bytes;
  }

  async readJson(path: string, progress?: Progress): Promise<any> {
    return (await this.open(path, progress)).json();
  }
}
