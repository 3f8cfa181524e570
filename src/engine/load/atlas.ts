/** Many pictures in few files: a JSON file with the place of each ("frames", "meta") beside its pages. */

import { Spritesheet, type SpritesheetData } from 'pixi.js';
import type { Files, Progress } from './files';
import { allOrNone, freePicture, type Picture, readPicture } from './picture';

export interface Atlas {
  /** The pictures by name, in the file's order. */
  readonly frames: ReadonlyMap<string, Picture>;
  readonly pages: readonly Picture[];
}

/** Further pages have files of their own, listed in the first one's `related_multi_packs`. */
export async function readAtlas(files: Files, path: string, progress?: Progress): Promise<Atlas> {
  const data: SpritesheetData = await files.readJson(path);
  const more = data.meta.related_multi_packs ?? [];
  const parts = await allOrNone(
    [
      readPage(files, beside(path, data.meta.image!), data, progress),
      ...more.map((name) => readAtlas(files, beside(path, name))),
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
