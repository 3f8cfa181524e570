/** Loads resources for a benchmark while no frames are drawn. */

import { handler, loader, stage } from '#engine';

const STEP = 16;

export function load(path: string, kind: 'image' | 'atlas' | 'skeleton'): Promise<any> {
  const step = setInterval(() => stage.step(STEP), STEP);
  return new Promise((done) => {
    loader.load(path, kind, { done: handler(undefined, done) });
  }).finally(() => clearInterval(step));
}
