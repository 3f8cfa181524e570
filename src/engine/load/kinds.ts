/** The kinds of resource that the loader makes of files. */

import { type Atlas, freeAtlas, readAtlas } from './atlas';
import type { Files, Progress } from './files';
import { freePicture, type Picture, readPicture, sizeOfPicture } from './picture';

/** What each kind gives; other parts of the engine add theirs where they define it. */
export interface Resources {
  image: Picture;
  atlas: Atlas;
  sound: AudioBuffer;
  bytes: Uint8Array;
  json: any;
}

export type ResourceKind = keyof Resources;

export interface Kind<Resource> {
  read(files: Files, path: string, progress?: Progress): Promise<Resource>;
  /** Gives back memory. A kind that needs this stays loaded until it is cleared, asked to or not. */
  free?(resource: Resource): void;
  /** Bytes that it takes on the graphics card. */
  size?(resource: Resource): number;
  /** Resources inside this one that answer under paths of their own. */
  parts?(resource: Resource): ReadonlyMap<string, unknown>;
}

const kinds = new Map<ResourceKind, Kind<any>>();

export function defineKind<K extends ResourceKind>(name: K, kind: Kind<Resources[K]>) {
  kinds.set(name, kind);
}

export function kindOf(name: ResourceKind): Kind<any> {
  return kinds.get(name)!;
}

defineKind('image', { read: readPicture, free: freePicture, size: sizeOfPicture });
defineKind('atlas', {
  read: readAtlas,
  free: freeAtlas,
  size: ({ pages }) => pages.reduce((sum, page) => sum + sizeOfPicture(page), 0),
  parts: (atlas) => atlas.frames,
});
defineKind('bytes', { read: (files, path, progress) => files.readLarge(path, progress) });
defineKind('json', { read: (files, path, progress) => files.readJson(path, progress) });
defineKind('sound', { read: readSound });

async function readSound(files: Files, path: string, progress?: Progress) {
  const bytes = await (await files.read(path, progress)).arrayBuffer();
  // Decoding needs a context, but not one that may make sounds before the first tap.
  return new OfflineAudioContext(1, 1, 44100).decodeAudioData(bytes);
}
