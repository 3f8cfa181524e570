/** All free beds at once: of which quality, and what will be sown. */

import { CostLine, GardenSeed, GoldButton, Switch, Window } from '#pieces';

/**
 * Combines a switch of qualities, a row of seeds, the cost and one button for sowing.
 */
const SIZE = { width: 690, height: 530 };
/**
 * The order counts: a quality is known to the switch by its place, so a new name in the middle
 * would shift those after it.
 */
const QUALITIES = ['普通', '良种', '珍种', '极品', '仙种'];

export default (
  <view {...SIZE} centerX={0} centerY={0}>
    <Window {...SIZE} title="一键播种" cross>
      <box y={80} width={690} mouseThrough>
        <Switch var="tabQuality" width={630} words={QUALITIES.map((text) => ({ text }))} />
      </box>
      <list var="listSeed" x={23} y={160} width={644} height={190} repeatY={1} spaceX={6}>
        <GardenSeed />
      </list>
      <CostLine var="boxCost" centerX={0} y={358} />
      <GoldButton var="btnSow" label="播种" x={145} y={414} width={400} height={86} />
    </Window>
  </view>
);
