/**
 * Helpers for screen benchmarks without a browser: the game's classes, and the same picture made of
 * bare library objects.
 */

import { resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import { Container, NineSliceSprite, Sprite, Text, Texture } from 'pixi.js';
import { addClasses } from '#classes';
import { Image, Label, loader, type Node, Skeleton, stage } from '#engine';
import { BootStartorDefine } from '#enmu/startor';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { RecordData } from '#logic/data/RecordData';
import { atlasOf } from '#logic/loader/resConfig';
import { densityOf } from '#logic/loader/resTypes';
import { MgrCmn } from '#render/MgrCmn';
import { player } from '#utils/player';
import { textureOf } from '../../../src/engine/load/picture';
import { filesIn } from '../../build/files';

/** Folders with classes used by scenes. */
const FOLDERS = [
  'customUI',
  'logic/cmn',
  'logic/plat',
  'render/runtime',
  'render/base',
  'render/chat',
  'render/card',
  'render/role',
];

/** A logged-in player with stand-ins for all managers. */
export async function enterGame(): Promise<RecordData> {
  const record = new RecordData();
  player.record = record;
  BootStartorDefine.s_ClientVerStr = BootStartorDefine.BoostOption_Google;
  console.info = () => {};
  Object.assign(loader, { atlasOf, densityOf });
  MgrCmn.s_CalOpenPanelTime = false;
  await loadClasses();
  // Imported here and not at the top, so that this module runs only after the player is set and
  // the classes are added.
  await import('../../../tests/windows');
  const { AvatarHandler } = await import('#render/role/AvatarHandler');
  RenderMgr.s_DollIns = new AvatarHandler({} as never);
  return record;
}

/**
 * Imports all modules of `FOLDERS` except tests and registers them by path, so
 * `src/render/base/A.ts` gets the key `./render/base/A.ts`. The imports need file URLs, because a
 * plain absolute path isn't valid for `import` on every platform.
 */
async function loadClasses() {
  const files = FOLDERS.flatMap((folder) => filesIn(`src/${folder}`, /(?<!\.test)\.ts$/));
  const modules = files.map(async (file) => {
    return [file.replace('src', '.'), await import(pathToFileURL(resolve(file)).href)] as const;
  });
  addClasses(Object.fromEntries(await Promise.all(modules)));
}

/** Opens screens and draws them. */
export async function open(...screens: MgrCmn[]) {
  for (const screen of screens) screen.TurnOn();
  // `setImmediate` gives pending files and promises a turn, and the step lets the game react to
  // them. There is no time limit, so a screen that never opens keeps this waiting.
  while (!screens.every(({ isOpen }) => isOpen)) {
    await new Promise(setImmediate);
    stage.step(16);
  }
  stage.step(16);
}

/** Time in ms to create the same picture directly with the rendering library. */
export async function timeBare(...nodes: Node[]): Promise<number> {
  const copies: Container[] = [];
  const ms = await time(() => {
    for (const node of nodes) copies.push(bare(node));
  });
  // Cleaning up comes after the clock has stopped, so that only the creation counts.
  for (const copy of copies) copy.destroy({ children: true });
  return ms;
}

/**
 * Copies a node with its whole subtree. Positions are relative to the parent in both trees, so
 * they can be taken over as they are.
 */
function bare(node: Node): Container {
  const copy = bareLook(node);
  copy.position.set(node.x, node.y);
  copy.visible = node.visible;
  // The library turns this off for sprites and texts, but any node of ours may have children.
  copy.allowChildren = true;
  for (const child of node.children) copy.addChild(bare(child));
  return copy;
}

/**
 * Creates the counterpart of a single node, without position or children. Nodes that show nothing
 * themselves, and skeletons without a template, become empty containers, so the tree keeps its
 * shape.
 */
function bareLook(node: Node): Container {
  if (node instanceof Image) {
    const texture = node.source ? textureOf(node.source) : Texture.EMPTY;
    const sprite = node.sizeGrid ? new NineSliceSprite(texture) : new Sprite(texture);
    sprite.setSize(node.width, node.height);
    return sprite;
  }
  if (node instanceof Skeleton && node.template) return node.template.build().display;
  if (!(node instanceof Label)) return new Container();
  const { text, fontSize, color, stroke, strokeColor } = node;
  // With a stroke of 0 the style gets no `stroke` at all, so the text is drawn without an outline.
  const outline = stroke ? { stroke: { color: strokeColor, width: stroke } } : {};
  const copy = new Text({ text, style: { fontSize, fill: color, ...outline } });
  // Required for layout and drawing.
  copy.getLocalBounds();
  return copy;
}

/**
 * Accepts synchronous functions as well, because awaiting a plain value just continues.
 */
export async function time(run: () => unknown): Promise<number> {
  const start = performance.now();
  await run();
  return performance.now() - start;
}

/**
 * Sorts the given array in place, so the caller's order is lost. With an even count it takes the
 * upper of the two middle values: 4, 1, 3, 2 gives 3.
 */
export function median(numbers: number[]): number {
  return numbers.sort((one, other) => one - other)[numbers.length >> 1]!;
}
