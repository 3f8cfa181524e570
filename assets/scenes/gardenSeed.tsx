/**
 * A seed of the garden: its five qualities, what the present one brings, and what the next one
 * costs.
 */

import { CostLine, GardenSeed, GoldButton, JadeButton, Text, Well, Window } from '#pieces';

/**
 * Puts a row of seeds on top, the facts of the present quality under it, and the odds, the cost
 * and two buttons at the bottom. In the row, 644 less four gaps of 6 leaves 124 for each of five
 * seeds. In the box of facts the texts at the right are held by their right edge, so longer ones
 * grow towards those at the left.
 */
const SIZE = { width: 690, height: 566 };

export default (
  <view {...SIZE} centerX={0} centerY={0}>
    <Window {...SIZE} titleVar="labTitle" titleWidth={330} cross>
      <list var="listQuality" x={23} y={76} width={644} height={150} repeatY={1} spaceX={6}>
        <GardenSeed />
      </list>
      <box var="boxTip" x={30} y={232} width={630} height={124}>
        <Well width={630} height={124} />
        <Text var="labBrings" x={20} y={16} width={480} height={40} fontSize={25} bold />
        <Text var="labTime" right={20} y={16} fontSize={25} color="#1c6b40" bold />
        <Text var="labMore" x={20} y={70} width={440} fontSize={24} color="#8f4404" bold />
        <Text var="labToday" right={20} y={70} fontSize={24} color="#7a5140" />
      </box>
      <Text var="labOdds" x={44} y={378} height={42} valign="middle" fontSize={26} bold />
      <CostLine var="boxCost" x={276} y={378} />
      <JadeButton var="btnRaise" label="提升品质" x={44} y={446} width={280} height={78} />
      <GoldButton var="btnSow" label="播种" x={346} y={442} width={300} height={86} />
    </Window>
  </view>
);
