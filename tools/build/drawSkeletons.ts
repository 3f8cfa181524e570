/** Draws figures and effects, each as a skeleton file with its texture; what has not changed is left as it is. */

import { basename } from 'node:path';
import { cast, type Member } from '../motion/cast';
import { pack } from '../motion/pack';
import { bring, type Work } from './works';

/** Whatever decides how a drawing becomes a file. */
const PRESS = [
  ...['pack', 'mesh', 'palette'].map((name) => `tools/motion/${name}.ts`),
  ...['@resvg/resvg-js', '@napi-rs/canvas'].map((name) => `node_modules/${name}/package.json`),
];

export const drawSkeletons = () => bring('skeletons', PRESS, cast().map(workOf));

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
