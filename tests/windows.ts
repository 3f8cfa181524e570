/**
 * The stage with its layers, built scenes and tables, and stand-ins for all managers, for
 * situations that no server can cause, such as windows opening in any order. Everything else uses
 * `play.ts`.
 */

import { readFileSync } from 'node:fs';
import { afterAll, vi } from 'vitest';
import { makeManager } from '#classes';
import {
  classes,
  click,
  create,
  handler,
  loader,
  type Node,
  type Scene,
  scenes,
  stage,
} from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { MgrStage } from '#logic/cmn/MgrStage';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { atlasOf, formatPath, readResConfig } from '#logic/loader/resConfig';
import { TableParser } from '#logic/tables/TableParser';
import '#views';
import { ScaleButton } from '#customUI/ScaleButton';

export const layers = create(MgrStage);

classes.set('ScaleButton', ScaleButton);
stage.size(750, 1334);
RenderMgr.m_Float = layers.getFloat();
RenderMgr.m_Lowest = layers.getMain();
RenderMgr.m_TpLay = layers.getTips();
RenderMgr.m_Warning = layers.getAlert();
GlobalRef.init((name) => makeManager(`stand-in for ${name}`));

const built: Record<string, Scene> = JSON.parse(readFileSync('build/world/uiCfg/ui.json', 'utf8'));
for (const [name, scene] of Object.entries(built)) scenes.set(name, scene);
new TableParser().parse(readFileSync('build/world/template/sgTabs'));
readResConfig(readFileSync('build/world/resCfg/resCfg'));
loader.rewrite = handler(null, formatPath);
loader.atlasOf = atlasOf;

await load('res/atlas/ui/baseImg.json', 'atlas');
// Questions wait for theirs.
for (const name of ['asker', 'asker_cat']) await load(`ui/bgs/${name}.webp`, 'image');

// Pictures may still be loading after the last test. Benchmarks use this module, too, and have no
// such hook.
if (process.env.VITEST) afterAll(() => vi.waitUntil(() => !loader.isBusy));

async function load(path: string, kind: 'atlas' | 'image') {
  let isLoaded = false;
  const done = handler(null, () => {
    isLoaded = true;
  });
  loader.load(path, kind, { done });
  while (!isLoaded) {
    await new Promise((resolve) => setTimeout(resolve, 2));
    stage.step(2);
  }
}

/** Runs frames while views load and open or close. */
export function wait(ms = 300) {
  for (let passed = 0; passed <= ms; passed += 20) stage.step(20);
}

/** Taps a node if it can be reached. */
export function tap(node: Node) {
  for (let at: Node | null = node; at; at = at.parent) {
    if (!at.visible || !at.mouseEnabled || !at.displayed) return;
  }
  click(node);
}
