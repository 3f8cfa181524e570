/** The next boss of the road: what he asks for, and what it brings to beat him. */

import { GoldButton, GoldText, JadeButton, Ribbon, Text, Thing, Window } from '#pieces';

export default (
  <view width={690} height={826} centerX={0} centerY={0}>
    <Window width={690} height={826} cross>
      <panel x={14} y={14} width={662} height={390} mouseEnabled={false}>
        <image skin="map/14/14.jpg" x={-44} y={-60} />
      </panel>
      <box var="boxModel" x={335} y={388} scaleX={0.96} scaleY={0.96} mouseEnabled={false} />
      <scaleButton var="TipsBtn" skin="ui/baseImg/btn_help.png" x={30} y={28} />
      <Ribbon var="labName" y={406} />
      <hBox y={444} height={44} centerX={0} space={10} align="middle">
        <Text text="战力" fontSize={27} bold />
        <GoldText var="labCP" fontSize={34} color="#b0480c" stroke={0} />
      </hBox>
      <Text text="挂机每分钟多得" x={30} y={500} bold />
      <list var="listUP" x={30} y={540} width={300} height={84} repeatY={1} spaceX={16}>
        <Thing />
      </list>
      <Text text="首领奖励" x={362} y={500} bold />
      <list var="listRwd" x={362} y={540} width={300} height={84} repeatY={1} spaceX={16}>
        <Thing />
      </list>
      <Text var="labDesc" y={644} width={690} align="center" color="#7a5140" />
      <JadeButton
        var="btnFormat"
        label="敌方阵容"
        x={36}
        y={704}
        width={270}
        height={84}
        labelSize={32}
      />
      <GoldButton
        var="btnDone"
        label="挑战"
        x={330}
        y={698}
        width={324}
        height={96}
        labelSize={40}
      />
    </Window>
  </view>
);
