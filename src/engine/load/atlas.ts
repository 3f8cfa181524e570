/** Many pictures in few files: a JSON file with the place of each ("frames", "meta") beside its pages. */

import { Spritesheet, type SpritesheetData } from 'pixi.js';
import type { Files, Progress } from './files';
import { freePicture, type Picture, readPicture } from './picture';

export interface Atlas {
  /** The pictures by name, in the file's order. */
  readonly frames: ReadonlyMap<string, Picture>;
  readonly pages: readonly Picture[];
}

/** Further pages have files of their own, listed in the first one's `related_multi_packs`. */
export async function readAtlas(files: Files, path: string, progress?: Progress): Promise<Atlas> {
  const data: SpritesheetData = await files.readJson(path);
  const more = data.meta.related_multi_packs ?? [];
  const [page, ...others] = await Promise.all([
    readPicture(files, beside(path, data.meta.image!), progress),
    ...more.map((name) => readAtlas(files, beside(path, name))),
  ]);
  const frames = Object.entries(await new Spritesheet({ texture: page, data }).parse());
  return {
    frames: new Map([...frames, ...others.flatMap((other) => [...other.frames])]),
    pages: [page, ...others.flatMap((other) => other.pages)],
  };
}

export function freeAtlas({ pages }: Atlas) {
  pages.forEach(freePicture);
}

function beside(path: string, name: string): string {
  return path.slice(0, path.lastIndexOf('/') + 1) + name;
}
