/** Lazily loads scenes and table rows that the first hunt doesn't need. */

import { handler, scenes } from '#engine';
import { TableParser } from '../tables/TableParser';
import { LoaderTaskFactory } from './LoaderTaskFactory';
import { DEFERRED_SCENES, DEFERRED_TABLES } from './resTypes';

export const loadDeferredScenes = async () => scenes.unpack(await load(DEFERRED_SCENES));

/** Replaces tables of which only some rows were loaded at the start. */
export const loadDeferredTables = async () => new TableParser().parse(await load(DEFERRED_TABLES));

async function load(path: string): Promise<Uint8Array> {
  const loader = LoaderTaskFactory.me.GetLoader('template');
  const file = await new Promise<Uint8Array | undefined>((resolve) => {
    loader.RunWithUrl(path, handler(null, resolve));
  });
  if (!file) throw new Error(`${path} doesn't come`);
  return file;
}
