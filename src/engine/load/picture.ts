/** A picture in memory: a whole file or a piece of an atlas. */

import { ImageSource, Texture } from 'pixi.js';
import type { Files, Progress } from './files';

export interface Picture {
  readonly width: number;
  readonly height: number;
}

/** What the rendering library draws; every picture is one, and only the engine knows. */
export function textureOf(picture: Picture): Texture {
  return picture as Texture;
}

export async function readPicture(files: Files, path: string, progress?: Progress) {
  const resource = await createImageBitmap(await files.read(path, progress));
  return new Texture({ source: new ImageSource({ resource }), label: path });
}

/** Gives back the memory; a node that still shows the picture takes it again. */
export function freePicture(picture: Picture) {
  textureOf(picture).source.unload();
}
