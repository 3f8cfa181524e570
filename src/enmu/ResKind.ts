/** Kinds of files loaded by the client, and prefixes of file names. */

import type { ValueOf } from './ValueOf';

/** Kinds with their own folder. */
export const ResKind = {
  VIDEO: 'video',
  UI_AC: 'uiAtlasClip',
  UI_CLIP: 'uiClip',
  SKILL: 'skill',
  ICON: 'icon',
  SOUND: 'sound',
  BITMAP_FONT: 'bitmapFont',
  RES_CFG: 'resCfg',
  UTIL: 'util',
  PREFAB: 'prefab',
  TILED: 'tile',
  EFFECT: 'effect',
  MAP: 'map',
  MAP_CFG: 'mapCfg',
  AVATAR: 'avatar',
  TEMPLATE: 'template',
  FONT: 'font',
  UI_AC_BASE: 'uiACBase',
  UI_BASE_IMG: 'uiBaseImg',
  UI_CLIP_COMMON: 'uiCommon',
  UI_ATLAS: 'uiAtlas',
  UI_CFG: 'uiCfg',
  UI_BGS: 'uiBgs',
} as const;
export type ResKind = ValueOf<typeof ResKind>;

/** Prefixes of file names. */
export const ResPre = {
  star3: 'star3_',
  skillYx: 'yx_',
  skillPy: 'py_',
} as const;
