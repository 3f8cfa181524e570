/** Shops that open as windows. */

import type { Child } from '#scene/jsx-runtime';
import { tagFor } from '#scene/tagFor';
import { GoldButton } from './buttons';
import { Coin } from './costs';
import { Window } from './frames';
import { Thing } from './items';
import { Ware } from './rows';
import { PaleText, Text } from './texts';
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

/**
 * Goods three a row, and the player's purse: `listItem`, `imgIcon`, `labNum`, `imgArrow`.
 * `fitRows` makes it lower for few goods.
 */
export const ShopWindow = ({ rows = 3, children, ...title }: ShopProps) => {
  const height = ABOVE + rows * (WARE.height + WARE.spaceY) + BELOW;
  return (
    <view width={730} height={height} centerX={0} centerY={0}>
      <Window width={730} {...title} cross>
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
          top={ABOVE}
          bottom={BELOW}
          width={692}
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

const PrivilegeOffer = tagFor('render.runtime.runtime.PrivilegeOffer', 'box');

/**
 * The pack of a privilege, right below the window in which it helps: `view.boxPriv.offer(71)`. It
 * sells by itself.
 */
export const Offer = ({ width = 690, ...props }: Parameters<typeof PrivilegeOffer>[0]) => (
  <PrivilegeOffer width={width} height={206} {...props}>
    <image skin="ui/baseImg/row_light.png" y={4} width={width} height={206} />
    <image name="sign" x={18} y={22} width={128} height={170} />
    <Text name="name" x={164} y={24} fontSize={32} bold color="#8a1f2c" />
    <html name="desc" x={164} y={66} width={500} fontSize={24} color="#7a5140" />
    <list name="listPrivRwd" x={164} y={104} height={84} repeatY={1} spaceX={10}>
      <Thing />
    </list>
    <GoldButton name="btnCharge" x={488} y={110} width={176} height={74} labelSize={32} />
  </PrivilegeOffer>
);
