/** Kinds of files that the client loads, and how some of their names begin. */

import type { ValueOf } from './ValueOf';

/** The kinds that have a place of their own. */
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

/** Beginnings of file names. */
export const ResPre = {
  star3: 'star3_',
  skillYx: 'yx_',
  skillPy: 'py_',
} as const;
