/** Starts the stage and loads what every screen needs: fonts, scenes and shared pictures. */

import '#views';
import { handler, loader, type Scene, scenes, stage } from '#engine';
import { loadClasses } from './classes';

/** Pictures in these folders are separate files; all others are in atlases. */
const LOOSE = /^(icon|map|ui\/(bgs|baseUI|common))\//;

/** Some heroes with their portraits. */
export const figures = ['1001', '1005', '1007', '1011', '1012', '1015', '1016'];
export const heads = figures.map((id) => `icon/head_${id}.png`);

export async function startWorld() {
  await stage.start({
    frame: document.getElementById('game')!,
    designWidth: 750,
    designHeight: 1334,
    background: '#15131a',
  });
  const [all] = await Promise.all([
    load('uiCfg/ui.json', 'json'),
    load('font/veltrin.woff2', 'font'),
    load('font/brush.woff2', 'font'),
    load('res/atlas/ui/baseImg.json', 'atlas'),
  ]);
  for (const [name, scene] of Object.entries<Scene>(all)) scenes.set(name, scene);
}

/** Loads a scene's classes and atlases. */
export async function prepare(scene: Scene) {
  await loadClasses(scene);
  const packed = (scene.loadList ?? []).filter((path) => !LOOSE.test(path));
  const folders = new Set(packed.map((path) => path.slice(0, path.lastIndexOf('/'))));
  await Promise.all([...folders].map((folder) => load(`res/atlas/${folder}.json`, 'atlas')));
}

export function load(path: string, kind: Parameters<typeof loader.load>[1]): Promise<any> {
  return new Promise((resolve) => {
    loader.load(path, kind, { done: handler(null, resolve) });
  });
}
