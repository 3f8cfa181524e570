/** Loads only the classes used by a scene, so that it can be shown while others are unfinished. */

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

/** Some node types use the class's short name. */
function pathOf(name: string): string | undefined {
  const end = `/${name.replaceAll('.', '/')}.ts`;
  return Object.keys(files).find((path) => path.endsWith(end));
}
