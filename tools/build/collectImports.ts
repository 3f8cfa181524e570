/** Collects the imports of modules recursively. */

import { existsSync, readFileSync, statSync } from 'node:fs';
import { dirname, join } from 'node:path/posix';

/** Import aliases from `package.json`: "#render/*" is "./src/render/*.ts". */
const names = Object.entries<string>(JSON.parse(readFileSync('package.json', 'utf8')).imports).map(
  ([name, path]) => ({ start: name.replace('*', ''), isFolder: name.endsWith('*'), path }),
);

/**
 * Returns the modules with all their relative imports and, with `byName`, also aliased ones.
 * Excludes type imports.
 */
export function collectImports(files: readonly string[], byName = false): Set<string> {
  const found = new Set<string>();
  const visit = (file: string) => {
    if (found.has(file)) return;
    found.add(file);
    // Missing files are included, so that creating them counts as a change.
    if (!isFile(file)) return;
    const imports = readFileSync(file, 'utf8').matchAll(
      /^(?:import|export)(?! type)(?:[^'";]* from)? '([^']+)'/gm,
    );
    for (const [, path] of imports) {
      const module = path!.startsWith('.')
        ? moduleAt(join(dirname(file), path!))
        : byName && moduleNamed(path!);
      if (module) visit(module);
    }
  };
  for (const file of files) visit(file);
  return found;
}

const moduleAt = (place: string) =>
  ['', '.tsx', '.ts', '/index.ts'].map((end) => place + end).find(isFile);

function moduleNamed(name: string): string | undefined {
  const found = names.find(({ start, isFolder }) =>
    isFolder ? name.startsWith(start) : name === start,
  );
  return found && moduleAt(join('.', found.path.replace('*', name.slice(found.start.length))));
}

const isFile = (path: string) => existsSync(path) && statSync(path).isFile();
