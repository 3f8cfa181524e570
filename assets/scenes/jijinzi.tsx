/** The fund of a tower, over the tower. */

import { GiftRow, MoreBelow, SoleButton, Text, Window } from '#pieces';

/**
 * Used for the view and its window, so the two can't drift apart. The rows are 642 wide to leave
 * 24 on either side of 690.
 */
const SIZE = { width: 690, height: 1040 };

/**
 * The list ends at 170 + 720 = 890, which leaves 150 of the window for the arrow and the button
 * below it.
 */
export default (
  <view {...SIZE} centerX={0} centerY={0}>
    <Window {...SIZE} titleVar="labName" titleWidth={360} cross>
      <hBox centerX={0} y={100} height={52} space={10} align="middle">
        <Text var="labGrade" fontSize={26} color="#7a5140" />
        <Text text="共值" fontSize={26} />
        <Text var="labTotal" fontSize={42} color="#c0301c" bold />
        <Text text="元宝" fontSize={26} />
      </hBox>
      <list var="listItem" x={24} y={170} width={666} height={720} spaceY={10} vScrollBarSkin="">
        <GiftRow width={642} />
      </list>
      <MoreBelow var="imgArr" bottom={140} />
      <SoleButton var="btnBuy" />
    </Window>
  </view>
);
