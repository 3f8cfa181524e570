/** Turns the scene files into the one that the client loads, and writes the types of the views. */

import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { basename, dirname, resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { Picture, Recipes } from '#art';
import type { SceneNode } from '../../src/engine/scene/tree';
import { type Compiled, compile, type Field, SceneError } from '../scene/compile';
import type { Element } from '../scene/jsx-dev-runtime';
import { CELLS } from '../tables/cells';
import { filesIn, writeNew } from './files';
import { ResultCache } from './resultCache';
import { type Step, TYPES, WORLD } from './step';

const SOURCES = 'assets/scenes';
const TARGET = `${WORLD}/uiCfg/ui.json`;
const VIEWS = `${TYPES}/views.ts`;
/** Scenes that are shown before that file is loaded; the program has them in itself. */
const EARLY = `${TYPES}/early.ts`;
const EARLY_FOLDER = 'preUI/';
/** What several scenes share, and the module by which they take it. */
const SHELF = `${SOURCES}/pieces`;
const PIECES = `${TYPES}/pieces.ts`;
/** Buttons that change their look in the game take it from here, too. */
const LOOKS = 'src/customUI/buttonLooks.ts';
/** A change of these concerns all scenes. */
const SHARED = [SHELF, LOOKS, 'tools/scene', 'tools/build/scenes.ts'];

async function run() {
  const scenes = new Map<string, Compiled>();
  const kept = new ResultCache<Compiled | null>('scenes', SHARED);
  await keepGrids();
  /** The first scene in which each was met. */
  const errors = new Map<string, string>();
  const pieces = filesIn(SHELF, /\.tsx?$/);
  writeNew(PIECES, pieces.map(exportOf).join(''));
  for (const file of filesIn(SOURCES, /\.tsx$/)) {
    if (file.startsWith(SHELF)) continue;
    const name = file.slice(SOURCES.length + 1, -'.tsx'.length);
    try {
      const compiled = await kept.get(file, () => compileFile(file));
      if (compiled) scenes.set(name, compiled);
    } catch (error) {
      const message = error instanceof SceneError ? error.message : `${file}: ${error}`;
      if (!errors.has(message)) errors.set(message, file);
    }
  }
  kept.save();
  const trees = treesOf(scenes);
  // A scene that is wrong stays as it was, so that the others can be looked at all the same.
  writeNew(TARGET, JSON.stringify(errors.size ? { ...lastTrees(), ...trees } : trees));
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
  // Parts of a large scene have files of their own, and show nothing by themselves.
  if (!root) return { result: null, from: [] };
  const skins = JSON.stringify(root).matchAll(/"skin":"ui\/(\w+)\//g);
  const from = [...new Set([...skins].map(([, folder]) => gridsOf(folder!)))];
  return { result: compile(root, pictureOf), from };
}

const exportOf = (file: string) => `export * from '../../${file.replace(/\.tsx?$/, '')}';\n`;

const lastTrees = () => (existsSync(TARGET) ? JSON.parse(readFileSync(TARGET, 'utf8')) : {});

const load = <T>(file: string): Promise<{ default: T }> =>
  import(pathToFileURL(resolve(file)).href);

const treesOf = (scenes: Map<string, Compiled>, folder = '') =>
  Object.fromEntries(
    [...scenes].flatMap(([name, { scene }]) => (name.startsWith(folder) ? [[name, scene]] : [])),
  );

// ---- what the recipes know of the pictures ---------------------------------------------------------

const ART = 'assets/art';
/** What they know for each folder of pictures: so scenes needn't load all that draws, and follow only from this. */
const gridsOf = (folder: string) => `build/stamps/grids/${folder}.json`;

type Grids = Record<string, Pick<Picture, 'grid' | 'parts'>>;

async function keepGrids() {
  const kept = new ResultCache<Grids>('grids', [...brushes(), CELLS, 'tools/build/scenes.ts']);
  for (const file of filesIn(ART, /\.ts$/).filter((file) => dirname(file) === ART)) {
    const grids = await kept.get(file, async () => {
      const { default: recipes = {} } = await load<Recipes | undefined>(file);
      const known = Object.entries(recipes).map(([name, { grid, parts }]) => [
        name,
        { grid, parts },
      ]);
      return { result: Object.fromEntries(known), from: [] };
    });
    writeNew(gridsOf(basename(file, '.ts')), JSON.stringify(grids));
  }
  kept.save();
}

/** The files that tell how pictures stretch, not those of people, places and things. */
function brushes() {
  const files = readdirSync('tools/art', { withFileTypes: true }).filter((entry) => entry.isFile());
  return files.map(({ name }) => `tools/art/${name}`);
}

const grids = new Map<string, Grids>();

function pictureOf(path: string) {
  const [, folder = '', name = ''] = /^ui\/(\w+)\/(.+)$/.exec(path) ?? [];
  if (!grids.has(folder)) {
    const file = gridsOf(folder);
    grids.set(folder, existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : {});
  }
  const known = grids.get(folder)!;
  return known[name] ?? known[name.replace(/\.png$/, '')];
}

// ---- types -----------------------------------------------------------------------------------------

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

/** The cell of each list that has a template. */
function cellsIn({ type, props = {}, child = [] }: SceneNode): string[] {
  const [template] = child;
  const isList = type === 'List' && props.var && template;
  return isList ? [` ${props.var}: ${partType(template)};`] : child.flatMap(cellsIn);
}

/** A control, with those in it that have names. */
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

/** The type of what shows data: a list with that of its rows, or a box with that of its `dataSource`. */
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

/** Hand values on to their children, by the names of these. */
const BOXES = new Set(['Box', 'HBox', 'VBox']);

/** What a node can be given to show: what its class says, else values for its parts. */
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
