/**
 * The wave of the endless trial that is being fought, its blessing, and what the run has brought so
 * far.
 */

import { Dark, Dot, GoldText, Thing } from '#pieces';

export default (
  <view width={356} height={124}>
    <Dark width={356} height={124} />
    <GoldText var="labCurIndex" x={16} y={8} fontSize={29} />
    <image var="imgBuff" x={158} y={8} width={36} height={36} />
    <html var="labBuffDesc" x={202} y={14} width={150} fontSize={23} />
    <list var="listRwd" x={14} y={52} width={258} height={60} repeatY={1} spaceX={6}>
      <Thing size={60} />
    </list>
    <scaleButton var="btnRwd" x={282} y={50} width={64} height={64}>
      <image skin="ui/baseImg/medal_jade.png" width={64} height={64} />
      <image skin="ui/signs/rewards.png" tint="#fff3d6" x={14} y={14} width={36} height={36} />
      <Dot var="imgTipRwd" x={44} y={-4} />
    </scaleButton>
  </view>
);
