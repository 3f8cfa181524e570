/** Preloads pictures for the tutorial's next steps during fights. */

import { IDLE, loader, scenes } from '#engine';
import { DrawHandler } from '#logic/cmn/DrawHandler';
import { LoaderTaskFactory } from '#logic/loader/LoaderTaskFactory';
import { GetLB, type Row } from '#logic/tables/CmnTable';

/** Number of steps to look ahead. */
const AHEAD = 12;

const atlases = LoaderTaskFactory.me.GetLoader('uiAtlas');
const files = LoaderTaskFactory.me.GetLoader('uiAtlasClip');

let lastStep = 0;

/** Runs once per step. */
export function fetchAhead(from: Row<'yindao_cp'>) {
  if (from.guideID === lastStep || !DrawHandler.getMe().isComplete) return;
  lastStep = from.guideID;
  let row: typeof from | undefined = from;
  for (let step = 0; row && step < AHEAD; step++) {
    for (const picture of scenes.get(row.uiName)?.loadList ?? []) fetch(picture);
    row = GetLB('yindao_cp').find(row.nextID || 0);
  }
}

function fetch(picture: string) {
  const atlas = loader.atlasOf?.(picture);
  if (loader.get(atlas ?? picture)) return;
  const kind = atlas ? atlases : files;
  // The fight itself must not wait for them.
  kind.RunWithUrl(atlas ?? picture, undefined, undefined, IDLE);
}
