/** What something costs: one line for all places, on paper and on ink. */

import type { Elements } from '#scene/elements';
import { tagFor } from '#scene/tagFor';
import { Text } from './texts';

const CoinIcon = tagFor('render.runtime.shop.CoinIcon', 'image');
const CostHtml = tagFor('render.runtime.runtime.CostHtml', 'hBox');

/** The icon of a resource or item: `view.imgCost.coinType = 1`. A tap tells what it is. */
export const Coin = (props: Parameters<typeof CoinIcon>[0]) => (
  <CoinIcon width={40} height={40} {...props} />
);

interface CostProps extends Omit<Elements['hBox'], 'runtime'> {
  /** In a capsule, for ink and pictures. */
  isOnInk?: boolean;
}

/** A cell for a list of items that something costs. */
export const ItemPrice = () => (
  <box runtime="render.runtime.runtime.ItemCost" width={170} height={50}>
    <Coin name="imgIcon" width={50} height={50} />
    <Text name="labCnt" x={62} height={50} valign="middle" fontSize={28} bold />
  </box>
);

/**
 * What something costs beside what the player has: `view.boxCost.setCost(have, price)`; red when
 * that isn't enough.
 */
export const CostLine = ({ isOnInk, ...props }: CostProps) => (
  <CostHtml
    height={42}
    space={8}
    align="middle"
    {...(isOnInk && { _color1: '#ffffff', _color2: '#f83839' })}
    {...props}
  >
    {isOnInk && <image skin="ui/baseImg/cost.png" left={-12} right={-18} height={42} />}
    <Coin name="icon" />
    <html name="html" wordWrap={false} fontSize={25} bold />
  </CostHtml>
);

/** Items that something costs, in the middle; data: pairs of `{ type, value }`. */
export const Costs = ({ var: name, ...props }: Elements['hBox'] & { var: string }) => (
  <hBox centerX={0} height={50} {...props}>
    <list var={name} height={50} repeatY={1} spaceX={30}>
      <ItemPrice />
    </list>
  </hBox>
);
