/**
 * Texture atlases: many pictures in few files. A JSON file lists the position of each ("frames",
 * "meta").
 */

import { Spritesheet, type SpritesheetData } from 'pixi.js';
import type { Files, Progress } from './files';
import { allOrNone, freePicture, type Picture, readPicture } from './picture';

export interface Atlas {
  /** Pictures by name, in the file's order. */
  readonly frames: ReadonlyMap<string, Picture>;
  readonly pages: readonly Picture[];
}

/** Additional pages have their own JSON files, listed in `related_multi_packs` of the first. */
export async function readAtlas(files: Files, path: string, progress?: Progress): Promise<Atlas> {
  const data: SpritesheetData = await files.readJson(path);
  const furtherParts = data.meta.related_multi_packs ?? [];
  const parts = await allOrNone(
    [
      readPage(files, beside(path, data.meta.image!), data, progress),
      ...furtherParts.map((name) => readAtlas(files, beside(path, name))),
    ],
    freeAtlas,
  );
  return {
    frames: new Map(parts.flatMap(({ frames }) => [...frames])),
    pages: parts.flatMap(({ pages }) => pages),
  };
}

async function readPage(files: Files, path: string, data: SpritesheetData, progress?: Progress) {
  const page = await readPicture(files, path, progress);
  const frames = await new Spritesheet({ texture: page, data }).parse();
  return { frames: new Map<string, Picture>(Object.entries(frames)), pages: [page] };
}

export function freeAtlas({ pages }: Atlas) {
  pages.forEach(freePicture);
}

function beside(path: string, name: string): string {
  return path.slice(0, path.lastIndexOf('/') + 1) + name;
}
