/** Every kind of file that the client loads: where it lies and how it is loaded. */

import type { ResKind } from '#enmu/ResKind';

export type { ResKind };

export interface ResType {
  /** Path below the resource root: {0} is the resource's name, {1} a file inside its folder. */
  path: string;
  load?: 'image' | 'atlas' | 'sound' | 'bytes' | 'json' | 'font' | 'skeleton';
  /** Stays in the engine's cache until it is released. */
  kept?: boolean;
  /** 0 is served first, 4 last. */
  priority?: number;
  /** Released some time after its last owner let go. */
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
  font: { path: 'font/{0}', load: 'font', priority: 4 },
  util: { path: 'util/{0}' },
  prefab: { path: 'prefab/{0}' },
  tile: { path: 'tile/{0}', load: 'json', kept: true, priority: 4, counted: true },
  video: { path: 'video/{0}' },
  uiBgs: { path: 'ui/bgs/{0}' },
} satisfies Record<ResKind, ResType>;

/** The atlas that holds a picture: that of its folder; nothing for pictures that are files of their own. */
export function atlasOf(picture: string): string | undefined {
  const [, folder] = /^ui\/(?!(?:bgs|baseUI|common|portraits)\/)(.+)\//.exec(picture) ?? [];
  return folder && resPath('uiAtlas', `${folder}.json`);
}

/** How many pixels a file has for each of the picture's own: phones show more than one for each of what is looked at closely. */
export function densityOf(picture: string): number {
  if (/_large\.\w+$/.test(picture)) return 2;
  return /^icon\/(s?icon|1?skill|[1y]?head1?)_/.test(picture) ? 1.5 : 1;
}

/** Portraits and figures: in lists and on a desktop's screen they stand at a fraction of their size. */
export const isShownSmall = (picture: string): boolean =>
  /^(icon\/card_|ui\/portraits\/|avatar\/)/.test(picture);

/** `resPath('avatar', 10001, '10001.sk')` is "avatar/10001/10001.sk"; nothing for a kind without a place. */
export function resPath(kind: ResKind, name: string | number, clip?: string): string {
  const path = resTypes[kind]?.path.replace('{0}', () => String(name));
  return clip ? path?.replace('{1}', () => clip) : path?.replace('/{1}', '');
}

/** The picture of a hero or monster for small places, by the icon that its row names. */
export const smallHead = (icon: string): string =>
  resPath('icon', icon.replace(/^head_/, 'head1_'));

/** The scenes that the first hunt doesn't need. */
export const LATER_SCENES = 'template/laterScenes';

/** Every table; those with which a new player begins; and the whole ones of which these have only some rows. */
export const ALL_TABLES = 'template/sgTabs';
export const FIRST_TABLES = 'template/firstTabs';
export const LATER_TABLES = 'template/laterTabs';

/** Small files that nearly every visit needs, in one. */
export const START_BUNDLE = 'bundle/start.zip';
