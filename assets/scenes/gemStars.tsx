/** What the stars of the gem dungeon bring. */

import { GiftRow, MoreBelow, Window } from '#pieces';

/**
 * Scrolls the rewards in one column. Its rows are as wide as the list, 642, which leaves 24 at
 * both sides of the window.
 */
export default (
  <view width={690} height={760} centerX={0} centerY={0}>
    <Window width={690} title="星星奖励" cross />
    <list
      var="listRwd"
      x={24}
      y={80}
      width={642}
      height={640}
      repeatX={1}
      spaceY={14}
      vScrollBarSkin=""
    >
      <GiftRow width={642} things={3} />
    </list>
    <MoreBelow bottom={14} />
  </view>
);
