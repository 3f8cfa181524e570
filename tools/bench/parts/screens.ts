/** What measurements of screens share: the game's classes without a browser, and the same picture with nothing behind it. */

import { readdirSync } from 'node:fs';
import { resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import { addClasses } from '#classes';
import { Box, Image, Label, type Node, stage } from '#engine';
import { BootStartorDefine } from '#enmu/startor';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { RecordData } from '#logic/data/RecordData';
import { MgrCmn } from '#render/MgrCmn';
import { player } from '#utils/player';

/** Where the classes lie that scenes name. */
const FOLDERS = [
  'customUI',
  'logic/cmn',
  'logic/plat',
  'render/runtime',
  'render/base',
  'render/card',
  'render/role',
];

/** A player in the game, with every manager still a stand-in. */
export async function enterGame(): Promise<RecordData> {
  const record = new RecordData();
  player.record = record;
  BootStartorDefine.s_ClientVerStr = BootStartorDefine.BoostOption_Google;
  console.info = () => {};
  MgrCmn.s_CalOpenPanelTime = false;
  await loadClasses();
  await import('../../../tests/windows');
  const { AvatarHandler } = await import('#render/role/AvatarHandler');
  RenderMgr.s_DollIns = new AvatarHandler({} as never);
  return record;
}

async function loadClasses() {
  const files = FOLDERS.flatMap((folder) =>
    (readdirSync(`src/${folder}`, { recursive: true }) as string[])
      .filter((file) => /(?<!\.test)\.ts$/.test(file))
      .map((file) => `${folder}/${file}`),
  );
  const modules = files.map(async (file) => {
    return [`./${file}`, await import(pathToFileURL(resolve('src', file)).href)] as const;
  });
  addClasses(Object.fromEntries(await Promise.all(modules)));
}

/** Opens screens and draws them. */
export async function open(...screens: MgrCmn[]) {
  for (const screen of screens) screen.TurnOn();
  while (!screens.every(({ isOpen }) => isOpen)) {
    await new Promise(setImmediate);
    stage.step(16);
  }
  stage.step(16);
}

/** Making and drawing the same nodes by hand, in ms. */
export async function timeBare(...nodes: Node[]): Promise<number> {
  const copies: Node[] = [];
  const ms = await time(() => {
    for (const node of nodes) copies.push(stage.addChild(bare(node)));
    stage.step(16);
  });
  for (const copy of copies) copy.destroy();
  return ms;
}

/** The same picture of boxes, images and texts. */
function bare(node: Node): Node {
  const copy =
    node instanceof Image ? new Image() : node instanceof Label ? new Label() : new Box();
  if (node instanceof Label) {
    const { text, fontSize, color, stroke, strokeColor } = node;
    Object.assign(copy, { text, fontSize, color, stroke, strokeColor });
  }
  if (node instanceof Image) (copy as Image).source = node.source;
  copy.pos(node.x, node.y).size(node.width, node.height);
  copy.visible = node.visible;
  for (const child of node.children) copy.addChild(bare(child));
  return copy;
}

export async function time(run: () => unknown): Promise<number> {
  const start = performance.now();
  await run();
  return performance.now() - start;
}

export function median(numbers: number[]): number {
  return numbers.sort((one, other) => one - other)[numbers.length >> 1]!;
}
