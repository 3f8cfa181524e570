/**
 * Replaces the glob imports of the class lists with an import for each class. Glob imports keep all
 * exports of a module, and browsers would compile these at startup.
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

/** Generates the list. Modules without a class are imported for their side effects. */
function nameAll(files: string[]): string {
  const classes = new Map(findClasses().map(({ path, short }) => [`${path}.ts`, short]));
  const imports: string[] = [];
  const modules: string[] = [];
  for (const [i, file] of files.entries()) {
    const path = JSON.stringify(file.replace(/^src/, '.'));
    const name = classes.get(file);
    imports.push(name ? `import { ${name} as c${i} } from ${path};` : `import ${path};`);
    if (name) modules.push(`${path}: { ${name}: c${i} },`);
  }
  return `import { addClasses } from './classes';
${imports.join('\n')}
addClasses({ ${modules.join('\n')} });`;
}
