/** Reads files by their path: over HTTP in the browser, from a folder in headless runs. */

import { unzipSync } from 'fflate';
import { DOMAdapter } from 'pixi.js';
import type { Handler } from '../core/handler';

/** Gets the share of a file that has come, from 0 to 1. */
export type Progress = (share: number) => void;

export class Files {
  /** Stands before every path. */
  basePath = '';
  /** Gets each path before it is read and gives the one to read in its place. */
  rewrite: Handler<[path: string]> | undefined;
  /** How many pixels a picture's file has for each of the picture's own: more than 1 for those that are sharp on phones. */
  densityOf: ((picture: string) => number) | undefined;

  /** Files that came in a bundle, by their paths: reading them takes no request. */
  private readonly bundled = new Map<string, Uint8Array<ArrayBuffer>>();

  /** Takes in many files that came as one: a zip archive. */
  unpack(bundle: Uint8Array) {
    for (const [path, bytes] of Object.entries(unzipSync(bundle))) {
      this.bundled.set(path, bytes as Uint8Array<ArrayBuffer>);
    }
  }

  async read(path: string, progress?: Progress): Promise<Blob> {
    const found = (this.rewrite?.run(path) as string | undefined) ?? path;
    const known = this.bundled.get(found.replace(/\?.*/, ''));
    if (known) return new Blob([known]);
    const address = this.basePath + found;
    const response = await DOMAdapter.get().fetch(address);
    if (!response.ok) throw new Error(`${address}: ${response.status}`);
    return progress ? followed(response, progress) : response.blob();
  }

  async readBytes(path: string, progress?: Progress): Promise<Uint8Array> {
    return new Uint8Array(await (await this.read(path, progress)).arrayBuffer());
  }

  async readJson(path: string, progress?: Progress): Promise<any> {
    return JSON.parse(await (await this.read(path, progress)).text());
  }
}

/** Takes in an answer piece by piece, telling the progress when the server has told the size. */
async function followed(response: Response, progress: Progress): Promise<Blob> {
  const size = Number(response.headers.get('content-length'));
  const pieces: Uint8Array<ArrayBuffer>[] = [];
  let come = 0;
  for (const reader = response.body!.getReader(); ; ) {
    const { done, value } = await reader.read();
    if (done) return new Blob(pieces);
    pieces.push(value);
    come += value.length;
    // Of a compressed answer more comes than was told.
    if (size) progress(Math.min(come / size, 1));
  }
}
