/** All types of files that the client loads, with their paths and loading options. */

import type { ResKind } from '#enmu/ResKind';

export type { ResKind };

export interface ResType {
  /** Path below the resource root: {0} is the resource's name, {1} a file inside its folder. */
  path: string;
  load?: 'image' | 'atlas' | 'sound' | 'bytes' | 'json' | 'font' | 'skeleton';
  /** Stays in the engine's cache until it is released. */
  kept?: boolean;
  /** From 0 (first) to 4 (last). */
  priority?: number;
  /** Reference-counted: freed some time after its last owner has released it. */
  counted?: boolean;
}

const images = { load: 'image', kept: true, priority: 3 } as const;
const data = { load: 'bytes', priority: 4 } as const;

export const resTypes = {
  map: { path: 'map/{0}/{1}', load: 'image', kept: true, priority: 0, counted: true },
  mapCfg: { path: 'mapCfg/{0}', ...data },
  avatar: { path: 'avatar/{0}/{1}', load: 'skeleton', priority: 1 },
  skill: { path: 'skill/{0}/{1}', load: 'atlas', priority: 4 },
  effect: { path: 'effect/{0}/{1}', load: 'skeleton', priority: 4 },
  uiCfg: { path: 'uiCfg/{0}', load: 'json', priority: 0 },
  uiAtlas: { path: 'res/atlas/ui/{0}/{1}', load: 'atlas', kept: true, priority: 0, counted: true },
  uiClip: { path: 'ui/{0}/{1}', ...images, counted: true },
  uiAtlasClip: { path: 'ui/{0}/{1}', ...images, counted: true },
  uiACBase: { path: 'ui/baseUI/{0}', ...images, counted: true },
  uiBaseImg: { path: 'ui/baseImg/{0}', ...images },
  uiCommon: { path: 'ui/common/{0}', ...images, counted: true },
  icon: { path: 'icon/{0}', load: 'image', kept: true, priority: 0, counted: true },
  sound: { path: 'sound/{0}', load: 'sound', priority: 0 },
  bitmapFont: { path: 'bitmapFont/{0}.fnt' },
  resCfg: { path: 'resCfg/{0}', ...data },
  template: { path: 'template/{0}', ...data },
  font: { path: 'font/{0}', load: 'font', kept: true, priority: 4 },
  util: { path: 'util/{0}' },
  prefab: { path: 'prefab/{0}' },
  tile: { path: 'tile/{0}', load: 'json', kept: true, priority: 4, counted: true },
  video: { path: 'video/{0}' },
  uiBgs: { path: 'ui/bgs/{0}' },
} satisfies Record<ResKind, ResType>;

/** Most pictures are stored as WebP, whatever their names say: it takes less than half of PNG. */
export const storedAs = (picture: string): string => picture.replace(/\.png$/, '.webp');

/**
 * Pixel density of a picture's file: higher for pictures that players look at closely on phones.
 */
export function densityOf(picture: string): number {
  if (/_large\.\w+$/.test(picture)) return 2;
  return /^icon\/(s?icon|1?skill|[1y]?head1?)_/.test(picture) ? 1.5 : 1;
}

/**
 * Portraits and figures, which are drawn at a fraction of their size in lists and on desktop
 * screens.
 */
export const isShownSmall = (picture: string): boolean =>
  /^(icon\/card_|ui\/portraits\/|avatar\/)/.test(picture);

/** `resPath('avatar', 10001, '10001.sk')` is "avatar/10001/10001.sk". */
export function resPath(kind: ResKind, name: string | number, clip?: string): string {
  const path = resTypes[kind].path.replace('{0}', () => String(name));
  return clip ? path.replace('{1}', () => clip) : path.replace('/{1}', '');
}

/** Path of the small portrait of a hero or monster, by the icon in its row. */
export const smallHead = (icon: string): string =>
  resPath('icon', icon.replace(/^head_/, 'head1_'));

/** Scenes that the first hunt doesn't need. */
export const DEFERRED_SCENES = 'template/laterScenes';

/**
 * All tables; those that a new player needs first; and the complete versions of those that were
 * loaded partially.
 */
export const ALL_TABLES = 'template/sgTabs';
export const FIRST_TABLES = 'template/firstTabs';
export const DEFERRED_TABLES = 'template/laterTabs';

/** Small files that almost every visit needs, in one archive. */
export const START_BUNDLE = 'bundle/start.zip';
