/** Loads only the classes that a scene names, so that it shows even while others are being written. */

import { addClasses } from '#classes';
import type { Scene } from '#engine';

const files = import.meta.glob([
  '../src/{frame,logic,utils,customUI,tbMod,render}/**/*.ts',
  '!../src/**/*.test.ts',
]);

export async function loadClasses(scene: Scene) {
  const modules: Record<string, unknown> = {};
  for (const name of namesIn(scene)) {
    const path = pathOf(name);
    if (path) modules[path.replace('../src/', './')] = await files[path]!().catch(console.error);
  }
  addClasses(modules);
}

function namesIn(scene: Scene): Set<string> {
  const names = JSON.stringify(scene).matchAll(/"(?:type|runtime)":"([^"]+)"/g);
  return new Set([...names].map(([, name]) => name!));
}

/** By the full name, or the short one that some kinds of node have. */
function pathOf(name: string): string | undefined {
  const end = `/${name.replaceAll('.', '/')}.ts`;
  return Object.keys(files).find((path) => path.endsWith(end));
}
