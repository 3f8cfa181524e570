/** Strengthens an artifact level by level. */

import { Coin, GainingAttribute, NamedItem, SoleButton, Text, Window } from '#pieces';

/**
 * Shows an artifact with its present level and the next one side by side, then the attributes that
 * rise, the cost and the button. The levels and the arrow share a centred hBox, so they stay in
 * the middle whatever the length of the numbers. labFull lies in the same band as the cost, 466 to
 * 516, so the two must not be visible together.
 */
export default (
  <view width={640} height={680} centerX={0} centerY={0}>
    <Window width={640} title="仙器强化" />
    <NamedItem var="boxItem" centerX={0} y={98} />
    <hBox centerX={0} y={262} height={40} space={20} align="middle">
      <Text var="labLev" fontSize={30} bold />
      <image var="imgArrow" skin="ui/baseImg/arrow.png" width={30} height={30} />
      <Text var="labLev2" fontSize={32} color="#29794f" bold />
    </hBox>
    <list var="listAttrs" x={110} y={310} width={420} height={144} repeatX={1} spaceY={6}>
      <GainingAttribute />
    </list>
    <Text var="labFull" text="已强化到最高等级" width={640} y={480} align="center" />
    <hBox centerX={0} y={466} height={50}>
      <list var="listCost" height={50} repeatY={1} spaceX={40}>
        <box runtime="render.runtime.runtime.ItemCost" width={170} height={50}>
          <Coin name="imgIcon" width={50} height={50} />
          <Text name="labCnt" x={62} height={50} valign="middle" bold />
        </box>
      </list>
    </hBox>
    <SoleButton var="btnIntens" label="强化" />
  </view>
);
