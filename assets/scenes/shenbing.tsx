/** The player chooses what a divine weapon eats. */

import { FoodCell, Nothing, PaleText, SoleButton, Text, Window } from '#pieces';

const bar = { x: 36, y: 92, width: 568, height: 34 };

export default (
  <view width={640} height={800} centerX={0} centerY={0}>
    <Window width={640} title="铸灵材料" />
    <progressBar var="ProgW" skin="ui/baseImg/bar_jade.png" {...bar} />
    {/* Only as wide as the progress so far: beside it the other bar shows what will be added. */}
    <progressBar var="ProgBar" skin="ui/baseImg/bar_blue.png" value={1} {...bar} />
    <PaleText var="labPro" {...bar} align="center" valign="middle" fontSize={26} bold />
    <list
      var="listCost"
      x={40}
      y={152}
      width={560}
      height={452}
      repeatX={4}
      spaceX={21}
      spaceY={22}
    >
      <FoodCell runtime="render.forge.RTCostShenBSel" />
    </list>
    <Nothing kind="forge" of="listCost" text="背包里没有能用的材料" y={300} />
    <hBox centerX={0} y={626} height={40} space={10} align="middle">
      <Text text="已选" />
      <Text var="labCnt" fontSize={28} bold />
    </hBox>
    <SoleButton var="btnSure" label="确定" />
  </view>
);
