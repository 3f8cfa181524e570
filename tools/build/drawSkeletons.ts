/**
 * Draws figures and effects, each as a skeleton file with its texture. Unchanged ones are cached.
 */

import { basename } from 'node:path';
import { cast, type Member } from '../motion/cast';
import { pack } from '../motion/pack';
import { makeAll, type Work } from './works';

/** Modules and packages that affect how drawings are rendered. */
const PRESS = [
  ...['pack', 'mesh', 'palette'].map((name) => `tools/motion/${name}.ts`),
  ...['press', 'paint'].map((name) => `tools/art/${name}.ts`),
  ...['@resvg/resvg-js', '@napi-rs/canvas'].map((name) => `node_modules/${name}/package.json`),
];

export const drawSkeletons = () => makeAll('skeletons', PRESS, cast().map(workOf));

function workOf({ folder, source, skeleton, density, quality }: Member): Work {
  return {
    name: folder,
    source: [source, density, quality],
    async make() {
      const { file, texture } = await pack(skeleton(), density, quality);
      const path = `${folder}/${basename(folder)}`;
      return new Map([
        [`${path}.sk`, file],
        [`${path}.webp`, texture],
      ]);
    },
  };
}
