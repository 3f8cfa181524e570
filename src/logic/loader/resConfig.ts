/**
 * The resource configuration lists versions and variants of each folder, from which the actual path
 * of a file is derived.
 */

import { ByteBuffer, device, inflate, readXml, stage } from '#engine';
import { gameArgs } from '#utils/gameArgs';
import { StrUtils } from '#utils/StrUtils';
import { PlatformInterface } from '../plat/PlatformInterface';
import { page } from '../plat/page';
import { resPath, storedAs } from './resTypes';

interface Folder {
  version: number;
  /** Has compressed textures. */
  isKTX: boolean;
  /** Has a variant with small pictures, and one for editions without purchases. */
  existLow: boolean;
  isHX: boolean;
}

let folders = new Map<string, Folder>();

/** Whether the GPU supports compressed textures; an edition may set it explicitly. */
export const textures = { hasASTC: undefined as boolean | undefined };

/** Reads the file "resCfg/resCfg": compressed, a comment, then XML with a list of all folders. */
export function readResConfig(file: Uint8Array) {
  const bytes = new ByteBuffer(inflate(file));
  bytes.readString();
  const list = readXml(bytes.readText(bytes.readInt32()));
  // Flags that are missing in an entry are taken from the previous one.
  let flags = { isKTX: false, existLow: false, isHX: false };
  const read = new Map<string, Folder>();
  for (const entry of list.children) {
    const told = (name: keyof typeof flags) => {
      const text = entry.find(name)?.text;
      return text === undefined ? flags[name] : Number(text) === 1;
    };
    flags = { isKTX: told('isKTX'), existLow: told('existLow'), isHX: told('isHX') };
    const version = Number.parseInt(entry.find('resVer')!.text, 10);
    read.set(entry.find('resPath')!.text, { version, ...flags });
  }
  folders = read;
}

/** Whether the build contains a file. */
export const isBuilt = (path: string): boolean => folders.has(path);

/**
 * Path of the atlas that contains a picture, which is that of its folder; undefined for pictures
 * that have their own files.
 */
export function atlasOf(picture: string): string | undefined {
  const [, folder] = /^ui\/(?!(?:bgs|baseUI|common|portraits)\/)(.+)\//.exec(picture) ?? [];
  if (!folder || isBuilt(picture) || isBuilt(storedAs(picture))) return undefined;
  return resPath('uiAtlas', `${folder}.json`);
}

/** Maps a path to the variant for this device and edition, with its version. */
export function formatPath(name: string): string {
  const path = isBuilt(storedAs(name)) ? storedAs(name) : name;
  const plain = folderOf(path);
  const suffix = variantOf(path, folders.get(plain));
  let found = path.replace('/', `${suffix}/`);
  let folder = plain.replace('/', `${suffix}/`);
  if (wantsKTX(path) && hasKTX(plain)) {
    found = StrUtils.GetYaSuoPath(found);
    folder = StrUtils.GetYaSuoPath(folder);
  }
  // The native app contains its files.
  const version = page.PlatformClass ? 0 : folders.get(folder)?.version;
  return version && !found.includes('?v=') ? `${found}?v=${version}` : found;
}

/** Figures, effects and maps have one entry for all their files: "avatar/10001". */
function folderOf(path: string): string {
  const isShared = /(avatar|effect|skill|map)\//.test(path);
  return isShared ? path.split('/', 2).join('/') : path;
}

function variantOf(path: string, folder: Folder | undefined): string {
  if (!folder) return '';
  const isLow = gameArgs.get('useLow') && !path.includes('_low') && folder.existLow;
  const wantsHX = gameArgs.get('hx') && !path.includes('_hx');
  const isHX = folder.isHX && (wantsHX || !PlatformInterface.getMe().canPay());
  return (isLow ? '_low' : '') + (isHX ? '_hx' : '');
}

function wantsKTX(path: string): boolean {
  if (gameArgs.get('forceKTX')) return true;
  if (!gameArgs.get('astc') || !device.isMobile || StrUtils.IsPathYSPng(path)) return false;
  const card = stage.canvas?.getContext('webgl2');
  textures.hasASTC ??= !!card?.getExtension('WEBGL_compressed_texture_astc');
  return textures.hasASTC;
}

function hasKTX(folder: string): boolean {
  return [folder, StrUtils.GetYaSuoPath(folder)].some((path) => folders.get(path)?.isKTX);
}
