/** Gifts that come one after the other: steps, stages, days. */

import { GiftRow, MoreBelow, Nothing, Text, Window } from '#pieces';

/**
 * The list has no height of its own: top 80 and bottom 36 leave it 860 - 80 - 36 = 744. `Nothing`
 * refers to it by name, so rename both together.
 */
export default (
  <view width={690} height={860} centerX={0} centerY={0}>
    <Window width={690} titleVar="labTitle" cross />
    <Text var="labNote" y={72} width={690} align="center" color="#7a5140" />
    <list
      var="listGift"
      x={24}
      top={80}
      width={642}
      bottom={36}
      repeatX={1}
      spaceY={14}
      vScrollBarSkin=""
    >
      <GiftRow width={642} things={3} />
    </list>
    <Nothing of="listGift" textVar="labNothing" text="" y={150} />
    <MoreBelow bottom={10} />
  </view>
);
