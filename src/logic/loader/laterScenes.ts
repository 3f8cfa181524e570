/** Brings the scenes that the first hunt doesn't need. */

import { handler, scenes } from '#engine';
import { LoaderTaskFactory } from './LoaderTaskFactory';
import { LATER_SCENES } from './resTypes';

export async function loadLaterScenes() {
  const loader = LoaderTaskFactory.me.GetLoader('template');
  // The loader reports through a callback, which settles this promise; a file that couldn't be
  // loaded arrives as undefined.
  const file = await new Promise<Uint8Array | undefined>((resolve) => {
    loader.RunWithUrl(LATER_SCENES, handler(null, resolve));
  });
  // Rejects, so that `unpack` runs with real data only.
  if (!file) throw new Error(`${LATER_SCENES} doesn't come`);
  scenes.unpack(file);
}
