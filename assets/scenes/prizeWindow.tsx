/** What places in a ranking bring. */

import { PrizeRow, Window } from '#pieces';

/**
 * The list leaves 24 at both sides (24 + 642 = 666 of 690) and ends at 694, 26 above the bottom.
 */
export default (
  <view width={690} height={720} centerX={0} centerY={0}>
    <Window width={690} titleVar="labTitle" cross />
    <list
      var="listPrize"
      x={24}
      y={84}
      width={642}
      height={610}
      repeatX={1}
      spaceY={10}
      vScrollBarSkin=""
    >
      <PrizeRow width={642} />
    </list>
  </view>
);
