/** Who goes in place of the hero who comes. */

import { GoldButton, Leaving, MoreBelow, Text, Well, Window } from '#pieces';

/**
 * Shared by the view and the window, so that the two stay the same size.
 */
const SIZE = { width: 690, height: 560 };

/**
 * The list lies 14 inside the Well on all sides (650 - 28 = 622, 358 - 28 = 330). Four in a row
 * with gaps of 40 leave at most 125.5 for each.
 */
export default (
  <view {...SIZE} centerX={0} centerY={0}>
    <Window {...SIZE} title="选一位伙伴" cross>
      <Well x={20} y={62} width={650} height={358} />
      <list
        var="listCard"
        x={34}
        y={76}
        width={622}
        height={330}
        repeatX={4}
        spaceX={40}
        spaceY={14}
      >
        <Leaving />
      </list>
      <MoreBelow y={398} />
      <Text var="labCnt" x={60} y={458} width={200} fontSize={30} bold />
      <GoldButton var="btnSure" label="确定" x={340} bottom={30} width={290} height={82} />
    </Window>
  </view>
);
