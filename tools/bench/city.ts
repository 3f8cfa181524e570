/** What it takes to bring a player into the city, against making and drawing the same nodes with nothing behind them. */

import '../../tests/headless';
import { readdirSync } from 'node:fs';
import { resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import { addClasses } from '#classes';
import { Box, create, Image, Label, type Node, stage } from '#engine';
import { BootStartorDefine } from '#enmu/startor';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { RecordData } from '#logic/data/RecordData';
import { MgrCmn } from '#render/MgrCmn';
import { player } from '#utils/player';

const ROUNDS = 15;

/** The classes that scenes name. */
async function loadClasses() {
  const folders = [
    'customUI',
    'logic/cmn',
    'logic/plat',
    'render/runtime',
    'render/base',
    'render/card/rt',
    'render/role',
  ];
  const files = folders.flatMap((folder) =>
    (readdirSync(`src/${folder}`, { recursive: true }) as string[])
      .filter((file) => /(?<!\.test)\.ts$/.test(file))
      .map((file) => `${folder}/${file}`),
  );
  const modules = files.map(async (file) => {
    return [`./${file}`, await import(pathToFileURL(resolve('src', file)).href)] as const;
  });
  addClasses(Object.fromEntries(await Promise.all(modules)));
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

async function time(run: () => unknown): Promise<number> {
  const start = performance.now();
  await run();
  return performance.now() - start;
}

export async function benchCity() {
  const record = new RecordData();
  record.OpCret.sv('feature', { BodyId: 1901 } as never);
  player.record = record;
  BootStartorDefine.s_ClientVerStr = BootStartorDefine.BoostOption_Google;
  console.info = () => {};
  MgrCmn.s_CalOpenPanelTime = false;
  await loadClasses();
  await import('../../tests/windows');
  const { AvatarHandler } = await import('#render/role/AvatarHandler');
  const { MgrActEntry } = await import('#render/base/MgrActEntry');
  const { MgrDiLan } = await import('#render/base/MgrDiLan');
  RenderMgr.s_DollIns = new AvatarHandler({} as never);
  const screens: MgrCmn[] = [create(MgrActEntry), create(MgrDiLan)];

  const open = async () => {
    for (const screen of screens) screen.TurnOn();
    while (!screens.every(({ isOpen }) => isOpen)) {
      await new Promise(setImmediate);
      stage.step(16);
    }
    stage.step(16);
  };
  await open();

  const ratios: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    const views = screens.map(({ uiView }) => uiView!);
    const copies: Node[] = [];
    const plain = await time(() => {
      for (const view of views) copies.push(stage.addChild(bare(view)));
      stage.step(16);
    });
    for (const copy of copies) copy.destroy();
    for (const screen of screens) screen.destroy();
    ratios.push((await time(open)) / plain);
  }
  const ratio = ratios.sort((one, other) => one - other)[ROUNDS >> 1]!;
  console.log(`from the login to the city: ${ratio.toFixed(2)} x the same nodes bare`);
}

if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href) await benchCity();
