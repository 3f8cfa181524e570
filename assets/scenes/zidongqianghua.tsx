/** The four pieces of a hero, which are to be strengthened in turn. */

import { GoldButton, JadeButton, Text, Thing, Window } from '#pieces';

/**
 * Four pieces in one row take 4 × 124 + 3 × 19 = 553 of the 640. The list has no width of its own
 * here; the hBox around it does the centring. The buttons differ in height, 76 and 82, and their
 * bottoms of 30 and 27 bring both middles to 68.
 */
export default (
  <view width={640} height={430} centerX={0} centerY={0}>
    <Window width={640} title="一键强化" />
    <hBox centerX={0} y={104} height={170}>
      <list var="listEquip" height={170} repeatY={1} spaceX={19}>
        <box width={124} height={170}>
          <image name="mark" skin="ui/baseImg/more.png" x={41} y={-8} />
          <Thing name="item" size={124} y={14} />
          <Text name="level" y={138} width={124} align="center" fontSize={26} bold />
        </box>
      </list>
    </hBox>
    <Text text="从最低的一件开始，强化到材料用完" y={288} width={640} align="center" />
    <JadeButton var="btnCancel" label="取消" x={49} bottom={30} width={250} height={76} />
    <GoldButton var="btnSure" label="开始" x={315} bottom={27} width={290} height={82} />
  </view>
);
