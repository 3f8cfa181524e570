/** What a lord's skill does, what it asks for, and what can be done with it. */

import {
  CloseButton,
  Coin,
  GoldButton,
  JadeButton,
  RichText,
  Text,
  TIP_WIDTH,
  TipSheet,
} from '#pieces';

/**
 * Stacks the skill's head, its description, the cost and a row of buttons in boxes of full width,
 * so that each can be hidden or moved whole. The last two boxes, at 340 and 341, take the same
 * place: boxBtn1 holds the button for learning, boxBtn the ones for casting first. Inside boxBtn,
 * btnChange and btnEquiped have equal bounds, and the later one covers the other when both are
 * visible, so their visibility must be switched together.
 */
export default (
  <view width={TIP_WIDTH} height={460}>
    <TipSheet />
    <box width={TIP_WIDTH} height={168}>
      <image var="imgIcon" x={30} y={28} width={122} height={122} />
      <Text var="labName" x={176} y={40} fontSize={34} bold />
      <Text var="labPassive" x={176} y={92} fontSize={24} color="#7a5140" />
      <CloseButton x={TIP_WIDTH - 56} y={-22} width={72} height={72} />
    </box>
    <box var="boxDesc" y={170} width={TIP_WIDTH} height={90}>
      <RichText var="htmlDesc" x={34} y={4} width={TIP_WIDTH - 68} fontSize={26} leading={8} />
    </box>
    <box var="boxCost" y={270} width={TIP_WIDTH} height={60}>
      <Text var="Labterm" text="需要先学会" x={34} y={14} fontSize={24} />
      <Text var="Labtip" x={164} y={14} fontSize={24} bold />
      <Coin var="icon" x={440} y={6} width={46} height={46} />
      <RichText var="htmlcost" x={494} y={14} width={120} fontSize={25} bold />
    </box>
    <box var="boxBtn1" y={340} width={TIP_WIDTH} height={100}>
      <GoldButton var="btnAct1" label="学习" centerX={0} y={8} width={290} height={82} />
    </box>
    <box var="boxBtn" y={341} width={TIP_WIDTH} height={100}>
      <GoldButton var="btnChange" label="首先施放" centerX={0} y={8} width={290} height={82} />
      <JadeButton var="btnEquiped" label="已首先施放" centerX={0} y={8} width={290} height={82} />
    </box>
  </view>
);
