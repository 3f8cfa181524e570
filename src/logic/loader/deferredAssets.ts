/** Brings the scenes and the rows of tables that the first hunt doesn't need. */

import { handler, scenes } from '#engine';
import { TableParser } from '../tables/TableParser';
import { LoaderTaskFactory } from './LoaderTaskFactory';
import { LATER_SCENES, LATER_TABLES } from './resTypes';

export const loadLaterScenes = async () => scenes.unpack(await load(LATER_SCENES));

/** Tables of which the first file had only some rows come whole. */
export const loadLaterTables = async () => new TableParser().parse(await load(LATER_TABLES));

async function load(path: string): Promise<Uint8Array> {
  const loader = LoaderTaskFactory.me.GetLoader('template');
  const file = await new Promise<Uint8Array | undefined>((resolve) => {
    loader.RunWithUrl(path, handler(null, resolve));
  });
  if (!file) throw new Error(`${path} doesn't come`);
  return file;
}
