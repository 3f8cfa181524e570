/** What the host's club for the game brings: gifts for signing in there, and for what one does. */

import { GiftRow, GoldButton, MoreBelow, Switch, Text, Window } from '#pieces';

const WIDTH = 750;

export default (
  <view width={WIDTH} height={1010} centerX={0} centerY={0}>
    <Window width={WIDTH} title="游戏圈" cross>
      <box y={70} width={WIDTH} height={56} mouseThrough>
        <Switch
          var="tabType"
          words={[
            { text: '任务', dot: 'imgTip0' },
            { text: '签到', dot: 'imgTip1' },
          ]}
        />
      </box>
      <Text var="labDays" y={142} width={WIDTH} align="center" fontSize={25} />
      <list var="taskList" x={24} top={190} bottom={130} width={726} spaceY={14} vScrollBarSkin="">
        <GiftRow />
      </list>
      <MoreBelow var="imgTip" bottom={126} />
      <GoldButton var="btnClub" label="去游戏圈" centerX={0} bottom={36} width={262} height={76} />
    </Window>
  </view>
);
