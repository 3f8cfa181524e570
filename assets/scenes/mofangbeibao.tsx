/** Chooses what a cube eats for its next order. */

import { CubeChooser } from '#pieces';

export default (
  <CubeChooser
    title="选择材料"
    runtime="render.card.Cube.CubeChooseCell"
    sure="确定"
    nothing="没有同品质的魔方或方块"
  />
);
