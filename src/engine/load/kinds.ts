/** Resource types that the loader can create from files. */

import { type Atlas, freeAtlas, readAtlas } from './atlas';
import type { Files, Progress } from './files';
import { freePicture, type Picture, readPicture, sizeOfPicture } from './picture';

/** Resource by type; other modules of the engine add theirs where they define them. */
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
  /** Frees memory. Resources of such a type stay loaded until cleared, even without `keep`. */
  free?(resource: Resource): void;
  /** GPU memory in bytes. */
  size?(resource: Resource): number;
  /** Nested resources that can be looked up by their own paths. */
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
  // Decoding needs an audio context; an offline one is allowed before the first tap.
  return new OfflineAudioContext(1, 1, 44100).decodeAudioData(bytes);
}
