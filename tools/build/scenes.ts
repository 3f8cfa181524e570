/** Compiles the scene files to the format of the client, and generates the types of their views. */

import { readdirSync } from 'node:fs';
import { basename, dirname, resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { Picture, Recipes } from '#art';
import type { SceneNode } from '../../src/engine/scene/tree';
import { type Compiled, compile, type Field, SceneError } from '../scene/compile';
import type { Element } from '../scene/jsx-dev-runtime';
import { CELLS } from '../tables/cells';
import { filesIn, readWhole, writeNew } from './files';
import { ResultCache } from './resultCache';
import { type Step, TYPES, WORLD } from './step';

const SOURCES = 'assets/scenes';
const TARGET = `${WORLD}/uiCfg/ui.json`;
const VIEWS = `${TYPES}/views.ts`;
/** Scenes that are shown before the scene file is loaded, and therefore part of the program. */
const EARLY = `${TYPES}/early.ts`;
const EARLY_FOLDER = 'preUI/';
/** Components shared by scenes, and the module that exports them. */
const SHELF = `${SOURCES}/pieces`;
const PIECES = `${TYPES}/pieces.ts`;
/** Also imported by scenes, for buttons that change their style. */
const LOOKS = 'src/customUI/buttonLooks.ts';
/** Changes of these files affect all scenes. */
const SHARED = [SHELF, LOOKS, 'tools/scene', 'tools/build/scenes.ts'];

async function run() {
  const scenes = new Map<string, Compiled>();
  const cache = new ResultCache<Compiled | null>('scenes', SHARED);
  await cacheGrids();
  /** Error messages with the first scene in which they occurred. */
  const errors = new Map<string, string>();
  const pieces = filesIn(SHELF, /\.tsx?$/);
  writeNew(PIECES, pieces.map(exportOf).join(''));
  for (const file of filesIn(SOURCES, /\.tsx$/)) {
    if (file.startsWith(SHELF)) continue;
    const name = file.slice(SOURCES.length + 1, -'.tsx'.length);
    try {
      const compiled = await cache.get(file, () => compileFile(file));
      if (compiled) scenes.set(name, compiled);
    } catch (error) {
      const message = error instanceof SceneError ? error.message : `${file}: ${error}`;
      if (!errors.has(message)) errors.set(message, file);
    }
  }
  cache.save();
  const trees = treesOf(scenes);
  // Scenes with errors keep their last version, so that others can still be viewed.
  writeNew(
    TARGET,
    JSON.stringify(errors.size ? { ...readWhole<object>(TARGET), ...trees } : trees),
  );
  if (errors.size) {
    for (const [message, file] of errors) {
      console.error(message.startsWith(file) ? message : `${message} (${file})`);
    }
    process.exit(1);
  }
  const early = JSON.stringify(treesOf(scenes, EARLY_FOLDER));
  writeNew(EARLY, `export const early: Record<string, import('#engine').Scene> = ${early};\n`);
  writeNew(VIEWS, describe(scenes));
}

async function compileFile(file: string): Promise<{ result: Compiled | null; from: string[] }> {
  const { default: root } = await load<Element | undefined>(file);
  // Modules without a default export are parts of other scenes.
  if (!root) return { result: null, from: [] };
  const skins = JSON.stringify(root).matchAll(/"skin":"ui\/(\w+)\//g);
  const from = [...new Set([...skins].map(([, folder]) => gridsOf(folder!)))];
  return { result: compile(root, pictureOf), from };
}

const exportOf = (file: string) => `export * from '../../${file.replace(/\.tsx?$/, '')}';\n`;

const load = <T>(file: string): Promise<{ default: T }> =>
  import(pathToFileURL(resolve(file)).href);

const treesOf = (scenes: Map<string, Compiled>, folder = '') =>
  Object.fromEntries(
    [...scenes].flatMap(([name, { scene }]) => (name.startsWith(folder) ? [[name, scene]] : [])),
  );

// ---- picture properties -------------------------------------------------------------------------

const ART = 'assets/art';
/**
 * Cached properties of the pictures in a folder, so that scenes depend on these files and don't
 * load the drawing modules.
 */
const gridsOf = (folder: string) => `build/stamps/grids/${folder}.json`;

type Grids = Record<string, Pick<Picture, 'grid' | 'parts'>>;

async function cacheGrids() {
  const cache = new ResultCache<Grids>('grids', [...brushes(), CELLS, 'tools/build/scenes.ts']);
  for (const file of filesIn(ART, /\.ts$/).filter((file) => dirname(file) === ART)) {
    const grids = await cache.get(file, async () => {
      const { default: recipes = {} } = await load<Recipes | undefined>(file);
      const known = Object.entries(recipes).map(([name, { grid, parts }]) => [
        name,
        { grid, parts },
      ]);
      return { result: Object.fromEntries(known), from: [] };
    });
    writeNew(gridsOf(basename(file, '.ts')), JSON.stringify(grids));
  }
  cache.save();
}

/** Modules that define how pictures stretch, without those for characters, places and objects. */
function brushes() {
  const files = readdirSync('tools/art', { withFileTypes: true }).filter((entry) => entry.isFile());
  return files.map(({ name }) => `tools/art/${name}`);
}

const grids = new Map<string, Grids>();

function pictureOf(path: string) {
  const [, folder = '', name = ''] = /^ui\/(\w+)\/(.+)$/.exec(path) ?? [];
  if (!grids.has(folder)) {
    grids.set(folder, readWhole(gridsOf(folder)) ?? {});
  }
  const known = grids.get(folder)!;
  return known[name] ?? known[name.replace(/\.png$/, '')];
}

// ---- types --------------------------------------------------------------------------------------

function describe(scenes: Map<string, Compiled>): string {
  const names = [...scenes.keys()];
  return `/** The views of all scenes, with what each calls "var"; written by the build from ${SOURCES}. */

import type { List, Timeline, View } from '#engine';
import type { Control, Named, Shown, With } from '#views';

${[...scenes].map(([name, compiled]) => interfaceOf(name, compiled)).join('\n')}
export interface Views {
${names.map((name) => `  '${name}': ${idOf(name)};\n`).join('')}}

/** The cells of their lists. */
export interface Cells {
${[...scenes].map(([name, { scene }]) => `  '${name}': {${cellsIn(scene).join('')}};\n`).join('')}}
`;
}

/** Returns the type of each list's cell. */
function cellsIn({ type, props = {}, child = [] }: SceneNode): string[] {
  const [template] = child;
  const isList = type === 'List' && props.var && template;
  return isList ? [` ${props.var}: ${partType(template)};`] : child.flatMap(cellsIn);
}

/** The type of a control including its named children. */
function partType({ type: kind, props = {}, child = [] }: SceneNode): string {
  if (kind === 'List' && child.length) return shownIn({ type: kind, props, child })!;
  const own = typeOf({ name: '', kind, runtime: props.runtime as string | undefined });
  const parts = new Map(child.map((part) => [part.props?.name, part]));
  parts.delete(undefined);
  const fields = [...parts].map(([name, part]) => `'${name}': ${partType(part)}`);
  return fields.length ? `With<${own}, { ${fields.join('; ')} }>` : own;
}

function interfaceOf(name: string, { scene, fields }: Compiled): string {
  const nodes = new Map(nodesIn(scene).map((node) => [node.props?.var, node]));
  const lines = fields.map((field) => {
    const node = nodes.get(field.name);
    return `  ${field.name}: ${(node && shownIn(node)) ?? typeOf(field)};\n`;
  });
  return `interface ${idOf(name)} extends View {\n${lines.join('')}}\n`;
}

const nodesIn = (node: SceneNode): SceneNode[] => [node, ...(node.child ?? []).flatMap(nodesIn)];

/** The type of a control that displays data: lists by their rows, boxes by their `dataSource`. */
function shownIn(node: SceneNode): string | undefined {
  const { type: kind, props = {}, child: [template] = [] } = node;
  const runtime = props.runtime as string | undefined;
  if (kind === 'List') {
    const list = runtime
      ? `import('../../src/${runtime.replaceAll('.', '/')}').${runtime.split('.').at(-1)}`
      : kind;
    if (!template) return undefined;
    return `${list}<${dataOf(template)}, ${dataOf(template, 'any')}>`;
  }
  if (!BOXES.has(kind)) return undefined;
  return `${typeOf({ name: '', kind, runtime })} & { set dataSource(data: ${dataOf(node)} | null | undefined) }`;
}

/** Controls that pass data on to their children by name. */
const BOXES = new Set(['Box', 'HBox', 'VBox']);

/** The type of a node's data: that of its class, or else values for its children. */
function dataOf({ type: kind, props = {}, child = [] }: SceneNode, named = namesIn(child)): string {
  if (!BOXES.has(kind)) return 'any';
  if (!props.runtime) return named;
  return `Shown<${typeOf({ name: '', kind, runtime: props.runtime as string })}['showData'], ${named}>`;
}

function namesIn(parts: readonly SceneNode[]): string {
  const names = new Set(parts.flatMap(({ props: { name } = {} }) => (name ? [`'${name}'`] : [])));
  const lists = parts.flatMap(({ type: kind, props: { name } = {}, child: [template] = [] }) =>
    kind === 'List' && name && template ? [`'${name}': ${dataOf(template)}`] : [],
  );
  const rows = lists.length ? `, { ${lists.join('; ')} }` : '';
  return names.size ? `Named<${[...names].join(' | ')}${rows}>` : 'any';
}

const idOf = (name: string) => `${name.replace(/\W/g, '_')}UI`;

function typeOf({ kind, runtime }: Field): string {
  if (kind === 'Timeline') return kind;
  return runtime ? `Control<'${kind}', '${runtime}'>` : `Control<'${kind}'>`;
}

export const scenes: Step = {
  name: 'scenes',
  inputs: [
    SOURCES,
    ART,
    'assets/icons.ts',
    CELLS,
    LOOKS,
    'tools/scene',
    ...brushes(),
    'tools/build/scenes.ts',
    'tools/build/resultCache.ts',
    'tools/build/collectImports.ts',
  ],
  outputs: [TARGET, VIEWS, EARLY, PIECES],
  run,
};
