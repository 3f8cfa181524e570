/**
 * Lets the packed game name each class for the registry. The lists in the sources ask for whole modules: that keeps all that
 * they export, and a browser compiles a function for each when the game begins.
 */

import type { Plugin } from 'vite';
import { findClasses } from './classes.ts';
import { listed } from './firstScenes.ts';

const LISTS = /\/src\/(first|all)Classes\.ts$/;

export function namedClasses(): Plugin {
  return {
    name: 'namedClasses',
    enforce: 'pre',
    transform: (code, id) => (LISTS.test(id) ? nameAll(listed(code)) : undefined),
  };
}

/** The same list, with an import for each class. A module without one may still do something by itself. */
function nameAll(files: string[]): string {
  const classes = new Map(findClasses().map(({ path, short }) => [`${path}.ts`, short]));
  const imports: string[] = [];
  const modules: string[] = [];
  for (const [at, file] of files.entries()) {
    const path = JSON.stringify(file.replace(/^src/, '.'));
    const name = classes.get(file);
    imports.push(name ? `import { ${name} as c${at} } from ${path};` : `import ${path};`);
    if (name) modules.push(`${path}: { ${name}: c${at} },`);
  }
  return `import { addClasses } from './classes';
${imports.join('\n')}
addClasses({ ${modules.join('\n')} });`;
}
