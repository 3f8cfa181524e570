/** What the neon market's pages and windows share: its name in light, and its things. */

import type { Elements } from '#scene/elements';
import { tagFor } from '#scene/tagFor';
import { Coin } from './costs';
import { BrushText, PaleText, Text } from './texts';

const NeonBagCell = tagFor('render.runtime.runtime.NeonBagCell', 'box');

/** The number of its coins. */
const COINS = 78;

/** A page's name, written in light. */
export const NeonTitle = (props: Elements['label']) => (
  <BrushText
    fontSize={78}
    height={96}
    valign="middle"
    color="#fff2fa"
    stroke={9}
    strokeColor="#e23a8c"
    {...props}
  />
);

/** One of its things, 124 x 190; data: `{ itemid, itemcount }`. */
export const MarketThing = ({ isOnInk }: { isOnInk?: boolean }) => {
  const Word = isOnInk ? PaleText : Text;
  return (
    <NeonBagCell width={138} height={190} isOnInk={isOnInk}>
      <image name="frame" skin="ui/baseImg/icon1.png" x={7} width={124} height={124} />
      <image name="icon" x={17} y={10} width={104} height={104} />
      <PaleText name="count" x={7} y={92} width={112} align="right" fontSize={24} />
      <Word name="name" y={128} width={138} align="center" fontSize={23} bold />
      <Word name="price" y={158} width={138} align="center" fontSize={22} />
    </NeonBagCell>
  );
};

/** A sign of its coins that leaves taps to what it lies on. */
export const NeonCoin = ({ size = 40, ...props }: Elements['image'] & { size?: number }) => (
  <Coin coinType={COINS} width={size} height={size} mouseEnabled={false} {...props} />
);
