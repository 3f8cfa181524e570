/** What the points of an event can be exchanged for. */

import { Coin, MoreBelow, Text, Ware, Window } from '#pieces';

/**
 * Three wares in a row with two gaps of 16 leave (698 - 32) / 3 = 222 for each at most. The list
 * is held by top and bottom, so it is 860 - 128 - 36 = 696 high and follows the height of the
 * view.
 */
export default (
  <view width={746} height={860} centerX={0} centerY={0}>
    <Window width={746} titleVar="labTitle" cross />
    <hBox x={30} y={72} height={44} space={8} align="middle">
      <Coin var="imgIcon" />
      <Text var="labNum" fontSize={28} bold />
    </hBox>
    <Text text="活动结束，积分清零" x={300} width={416} y={80} align="right" color="#7a5140" />
    <list
      var="listItem"
      x={24}
      top={128}
      width={698}
      bottom={36}
      spaceX={16}
      spaceY={14}
      repeatX={3}
      vScrollBarSkin=""
    >
      <Ware />
    </list>
    <MoreBelow var="imgArr" bottom={10} />
  </view>
);
