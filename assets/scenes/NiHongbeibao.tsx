/** What the player holds of the neon market's things. */

import { MarketThing, MoreBelow, Nothing, Text, Window } from '#pieces';

/**
 * Shows the held things four to a row in a scrolling grid, under a line for the bag's size. Three
 * gaps of 18 leave 606 - 54 = 552, which is 138 for each thing.
 */
export default (
  <view width={690} height={568} centerX={0} centerY={0}>
    <Window width={690} title="市场背包" cross />
    <Text var="labSize" x={44} y={78} fontSize={27} bold />
    <list
      var="listBag"
      x={42}
      y={122}
      width={606}
      height={420}
      repeatX={4}
      spaceX={18}
      spaceY={20}
      vScrollBarSkin=""
    >
      <MarketThing />
    </list>
    <Nothing of="listBag" text="包里空着，先招呼一位客人" y={160} />
    <MoreBelow var="imgArrow" bottom={10} />
  </view>
);
