/** Starts the stage and loads what every screen needs: fonts, scenes and shared pictures. */

import '#views';
import { handler, loader, type Scene, scenes, stage } from '#engine';
import { atlasOf, formatPath, readResConfig } from '#logic/loader/resConfig';
import { loadClasses } from './classes';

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
  // Loaded before formatPath is installed, so this path does not pass through it; the loads
  // further down come after both hooks are set.
  readResConfig(await load('resCfg/resCfg', 'bytes'));
  loader.rewrite = handler(null, formatPath);
  loader.atlasOf = atlasOf;
  // Only the scenes are kept from the results; the fonts and the atlas just have to be loaded
  // before the start counts as finished.
  const [all] = await Promise.all([
    load('uiCfg/ui.json', 'json'),
    load('font/veltrin.woff2', 'font'),
    load('font/brush.woff2', 'font'),
    load('font/more/brush.woff2', 'font'),
    load('res/atlas/ui/baseImg.json', 'atlas'),
  ]);
  for (const [name, scene] of Object.entries<Scene>(all)) scenes.set(name, scene);
}

/** Loads a scene's classes and atlases. */
export async function prepare(scene: Scene) {
  await loadClasses(scene);
  // Paths without an atlas drop out, and the set ensures that an atlas shared by several paths is
  // requested once. A scene without loadList needs none.
  const atlases = new Set((scene.loadList ?? []).flatMap((path) => atlasOf(path) ?? []));
  await Promise.all([...atlases].map((atlas) => load(atlas, 'atlas')));
}

export function load(path: string, kind: Parameters<typeof loader.load>[1]): Promise<any> {
  // Wraps the loader's callback in a promise, which settles only when done is called and never
  // rejects.
  return new Promise((resolve) => {
    loader.load(path, kind, { done: handler(null, resolve) });
  });
}
