/** The player chooses the divine weapons that a breakthrough takes. */

import { FoodCell, GoldButton, JadeButton, MoreBelow, Nothing, Text, Window } from '#pieces';

/**
 * Four columns with three gaps of 21 leave (560 - 63) / 4, about 124, for a cell; wider ones would
 * overrun the list. The hBox centres the word and the number together, so they stay in the middle
 * when labCnt gains a digit.
 */
export default (
  <view width={640} height={660} centerX={0} centerY={0}>
    <Window width={640} title="选择神兵" />
    <list
      var="ListEquip"
      x={40}
      y={104}
      width={560}
      height={334}
      repeatX={4}
      spaceX={21}
      spaceY={22}
    >
      <FoodCell runtime="render.forge.RTCostShenBingBag" />
    </list>
    <Nothing kind="forge" of="ListEquip" text="背包里没有同部位的1星神兵" y={200} />
    <MoreBelow bottom={190} />
    <hBox centerX={0} y={484} height={40} space={10} align="middle">
      <Text text="已选" />
      <Text var="labCnt" fontSize={28} bold />
    </hBox>
    <JadeButton var="AutoBtn" label="自动选择" x={49} bottom={30} width={250} height={76} />
    <GoldButton var="btnSure" label="确定" x={315} bottom={27} width={290} height={82} />
  </view>
);
