/** An amulet for the points that composing has brought. */

import { GoldButton, Text, Thing, Window } from '#pieces';

export default (
  <view width={640} height={342} centerX={0} centerY={0}>
    <Window width={640} title="兑换护符" cross />
    <Thing var="imgItem" size={124} x={60} y={116} />
    <Text var="labName" x={222} y={98} width={380} fontSize={32} bold />
    <Text var="labTip" x={222} y={148} fontSize={25} />
    <Text var="labCnt" x={222} y={236} fontSize={28} bold />
    <GoldButton var="btnChange" label="兑换" x={384} y={216} width={220} height={78} />
  </view>
);
