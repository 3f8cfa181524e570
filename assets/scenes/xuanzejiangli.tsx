/** Chooses the grand prize of a game. */

import { Chosen, SoleButton, Text, Thing, Window } from '#pieces';

/**
 * Shows the prizes in a grid, the name of one below it and a single button to settle the choice.
 * Four cells fill the row: 4 × 124 + 3 × 16 = 544.
 */
export default (
  <view width={640} height={566} centerX={0} centerY={0}>
    <Window width={640} title="选择大奖" cross />
    <list var="listItem" x={48} y={92} width={544} height={290} repeatX={4} spaceX={16} spaceY={20}>
      <box width={124} height={124}>
        <Thing name="thing" size={124} mouseEnabled={false} />
        <Chosen name="select" width={124} height={124} />
      </box>
    </list>
    <Text var="labName" y={398} width={640} align="center" fontSize={27} bold />
    <SoleButton var="btnGet" label="就要这份" />
  </view>
);
