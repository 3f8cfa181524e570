/** Shops that open as windows. */

import type { Child } from '#scene/jsx-runtime';
import { Coin } from './costs';
import { Window } from './frames';
import { Ware } from './rows';
import { PaleText } from './texts';
import { MoreBelow } from './tips';

const WARE = { height: 206, spaceY: 12 };
const ABOVE = 142;
const BELOW = 48;

interface ShopProps {
  title?: string;
  /** Field of the view for the title. */
  titleVar?: string;
  /** So many rows of goods are in sight. */
  rows?: number;
  /** What stands above the goods, beside the purse. */
  children?: Child;
}

/** Goods three a row, and the player's purse: `listItem`, `imgIcon`, `labNum`, `imgArrow`. */
export const ShopWindow = ({ rows = 3, children, ...title }: ShopProps) => {
  const listHeight = rows * (WARE.height + WARE.spaceY);
  const size = { width: 730, height: ABOVE + listHeight + BELOW };
  return (
    <view {...size} centerX={0} centerY={0}>
      <Window {...size} {...title} cross>
        {children}
        <image skin="ui/baseImg/pill.png" x={526} y={80} width={180} height={42} />
        <Coin var="imgIcon" x={524} y={78} width={46} height={46} />
        <PaleText
          var="labNum"
          x={572}
          y={80}
          width={116}
          height={42}
          align="right"
          valign="middle"
          fontSize={26}
        />
        <list
          var="listItem"
          x={24}
          y={ABOVE}
          width={692}
          height={listHeight}
          repeatX={3}
          spaceX={8}
          spaceY={WARE.spaceY}
        >
          <Ware />
        </list>
        <MoreBelow bottom={12} />
      </Window>
    </view>
  );
};
