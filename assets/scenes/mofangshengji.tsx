/** Strengthens a cube, level by level. */

import {
  CloseButton,
  Coin,
  Dot,
  PaleText,
  Ribbon,
  RisingRows,
  SoleButton,
  Text,
  Window,
} from '#pieces';

/**
 * A window with the cube in the middle of a night picture, its level at the left and the next at
 * the right, then what rises, the cost and one button. The arrow and the next level have no common
 * parent, so hiding one leaves the other. The cost has no fixed width and is centred as a whole,
 * coin and number together.
 */
export default (
  <view width={640} height={704} centerX={0} centerY={0}>
    <Window width={640} />
    <image skin="ui/cubes/night.jpg" x={9} y={9} width={622} height={260} />
    <box var="boxEquip" x={200} y={4} width={240} height={240} mouseEnabled>
      <image name="ctn" width={240} height={240} />
    </box>
    <PaleText var="NowLev" x={40} y={190} fontSize={40} bold />
    <image var="NextImg" skin="ui/baseImg/arrow.png" x={466} y={200} width={32} height={32} />
    <PaleText var="NextLev" x={508} y={184} fontSize={46} color="#a8f0c0" bold />
    <Ribbon var="labName" y={270} fontSize={28} />
    <RisingRows var="listWuJiang" y={316} height={192} />
    <hBox var="boxcost" y={524} centerX={0} height={50} space={8} align="middle">
      <Coin var="imgcost" width={48} height={48} />
      <Text var="labcost" fontSize={28} bold />
    </hBox>
    <SoleButton var="btnUP">
      <Dot var="imgTip" x={380} y={-6} />
    </SoleButton>
    <CloseButton right={-24} y={-24} width={72} height={72} />
  </view>
);
