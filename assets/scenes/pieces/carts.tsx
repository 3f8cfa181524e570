/** Carts of the escort, as they roll by on their road and as they stand in a list. */

import type { Elements } from '#scene/elements';
import { tagFor } from '#scene/tagFor';
import { PaleText } from './texts';

const RTYBLCell = tagFor('render.junxu.RTYBLCell', 'box');

const WIDTH = 170;
const HEIGHT = 170;
/** Pixels a second, and from where behind the left edge a cart comes back. */
const SPEED = 20;
const BEHIND = -200;
const BEYOND = 760;
const FRAMES = 24;
const ROUND = ((BEYOND - BEHIND) / SPEED) * FRAMES;

/** From its place to the right edge, and on from the left one; all carts of a road are as fast. */
function rolling(x: number) {
  const out = Math.round(((BEYOND - x) / SPEED) * FRAMES);
  return { 0: x, [out]: BEYOND, [out + 1]: BEHIND, [ROUND]: x };
}

/** Somebody's cart with whoever pulls it, moved by `ani2`; data: a `CartOnRoad`. */
export const RoadCart = ({ x, y, ...props }: Elements['box'] & { x: number; y: number }) => (
  <RTYBLCell
    x={x}
    y={y}
    width={WIDTH}
    height={HEIGHT}
    mouseEnabled
    ani2={{ x: rolling(x) }}
    {...props}
  >
    <image
      name="light"
      skin="ui/liangcaoxianxing/light.png"
      x={-30}
      y={30}
      width={190}
      height={138}
    />
    <image name="imgPz" y={64} width={132} height={99} />
    <box name="model" x={142} y={164} />
    <image name="dome" skin="ui/liangcaoxianxing/dome.png" x={-8} y={38} width={176} height={132} />
    <hBox name="boxInfo" centerX={-6} y={42} height={32} align="middle">
      <image skin="ui/baseImg/time.png" left={-16} right={-16} height={32} />
      <PaleText name="labPlayerName" fontSize={22} bold />
    </hBox>
  </RTYBLCell>
);
