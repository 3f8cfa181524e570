/** Who is on his way to an island of the guild. */

import { JadeButton, PersonRow, Text, Window } from '#pieces';

/**
 * Lists people in rows under one red line. The rows themselves cannot be selected; each has a
 * button, btnDetail, found by its name in the row. The list stretches from 140 to 30 above the
 * foot.
 */
export default (
  <view width={690} height={900} centerX={0} centerY={0}>
    <Window width={690} title="强敌来袭" cross />
    <Text var="labName1" y={88} width={690} align="center" fontSize={26} bold color="#b01c28" />
    <list
      var="listPlayers"
      x={24}
      top={140}
      width={642}
      bottom={30}
      repeatX={1}
      spaceY={10}
      vScrollBarSkin=""
      selectEnable={false}
    >
      <PersonRow width={642}>
        <JadeButton name="btnDetail" label="查看" x={506} y={11} width={120} height={70} />
      </PersonRow>
    </list>
  </view>
);
