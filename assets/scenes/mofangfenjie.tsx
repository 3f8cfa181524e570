/** Chooses cubes to take apart. */

import { CubeChooser } from '#pieces';

export default (
  <CubeChooser
    title="分解魔方"
    runtime="render.card.Cube.CubeResolveCell"
    sure="分解"
    nothing="背包里没有魔方"
  />
);
