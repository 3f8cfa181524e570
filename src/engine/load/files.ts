/** Reads files by path: over HTTP in the browser, from a folder in headless runs. */

import { unzipSync } from 'fflate';
import type { Handler } from '../core/handler';
import { download, type Progress } from './download';

export type { Progress };

/** Size of the chunks in which large files are copied, in bytes. */
const CHUNK_BYTES = 512 * 1024;

export class Files {
  /** Prefix of all paths. */
  basePath = '';
  /** Maps each path to the one that is actually read. */
  rewrite: Handler<[path: string]> | undefined;
  /** Bypasses the browser's cache, which may hold a damaged file forever. */
  bypassCache = false;
  /** Aborts all downloads. */
  signal: AbortSignal | undefined;
  /** Pixel density of a picture's file: above 1 for pictures that are sharp on phones. */
  densityOf: ((picture: string) => number) | undefined;
  /** Other pictures that are drawn much smaller than they are, and need mipmaps to look smooth. */
  isShownSmall: ((picture: string) => boolean) | undefined;

  /** Unpacked files by path: reading them needs no request. */
  private readonly bundled = new Map<string, Uint8Array<ArrayBuffer>>();

  /** Adds the files of a zip archive. */
  unpack(bundle: Uint8Array) {
    for (const [path, bytes] of Object.entries(unzipSync(bundle))) {
      this.bundled.set(path, bytes as Uint8Array<ArrayBuffer>);
    }
  }

  /** From now on, the files of archives are downloaded, as there are newer ones. */
  forgetUnpacked() {
    this.bundled.clear();
  }

  /** The path that is actually read. */
  private placeOf(path: string): string {
    return (this.rewrite?.run(path) as string | undefined) ?? path;
  }
  /** The address from which a file can be downloaded. */
  addressOf(path: string): string {
    return this.basePath + this.placeOf(path);
  }

  /** Returns the raw response, so that the readers below need no intermediate copy. */
  async open(path: string, progress?: Progress): Promise<Response> {
    const found = this.placeOf(path);
    const known = this.bundled.get(found.replace(/\?.*/, ''));
    if (known) return new Response(known);
    return download(this.basePath + found, {
      progress,
      cache: this.bypassCache ? 'reload' : 'default',
      signal: this.signal,
    });
  }

  async read(path: string, progress?: Progress): Promise<Blob> {
    return (await this.open(path, progress)).blob();
  }

  async readBytes(path: string, progress?: Progress): Promise<Uint8Array> {
    return new Uint8Array(await (await this.open(path, progress)).arrayBuffer());
  }

  /** Reads a large file in chunks: copying it in one go would freeze phones. */
  async readLarge(path: string, progress?: Progress): Promise<Uint8Array> {
    const file = await this.read(path, progress);
    const bytes = new Uint8Array(file.size);
    for (let at = 0; at < file.size; at += CHUNK_BYTES) {
      bytes.set(new Uint8Array(await file.slice(at, at + CHUNK_BYTES).arrayBuffer()), at);
    }
    return bytes;
  }

  async readJson(path: string, progress?: Progress): Promise<any> {
    return (await this.open(path, progress)).json();
  }
}
