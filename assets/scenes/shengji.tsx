/** The player has risen: his leader leaps before the new level, and what it brought lies below. */

import { FallingWord, GoldText, grow, PaleText, Thing } from '#pieces';

const WIDTH = 750;

export default (
  <view width={WIDTH} height={960} centerX={0} centerY={0}>
    <box var="boxEff" x={375} y={330} />
    <label
      var="labLevel"
      y={40}
      width={WIDTH}
      align="center"
      fontSize={260}
      bold
      color="#fff6cc"
      alpha={0.75}
    />
    <box x={375} y={530} ani1={grow}>
      <box var="boxModel" />
    </box>

    <image skin="ui/got/sweep.png" x={95} y={560} width={560} height={130} />
    <FallingWord text="升级" x={375} y={626} />
    <hBox centerX={0} y={704} height={48} space={18} align="middle">
      <PaleText text="等级" fontSize={28} />
      <PaleText var="labOldLev" fontSize={34} bold />
      <image skin="ui/baseImg/arrow.png" width={28} height={28} />
      <GoldText var="labCurLev" fontSize={42} color="#55f6cf" />
    </hBox>
    <box var="boxRwd" y={776} width={WIDTH} height={124} mouseThrough>
      <list var="listRwd" centerX={0} height={124} repeatY={1} spaceX={16}>
        <Thing size={124} />
      </list>
    </box>
  </view>
);
