/** Gifts for the day's first payments: two frogs with a chest. */

import { GoldButton, Switch, Text, Thing, Window } from '#pieces';

/**
 * Shared by the view and its window, which must agree for the window to fill the view; the width
 * also centres the lines of text.
 */
const SIZE = { width: 690, height: 820 };

/**
 * The frogs mirror each other, 142 from either side. `btnCharge` and `btnGet` lie on the same
 * spot, so one has to be hidden; `btnGet` and both words of the switch get their text from code.
 */
export default (
  <view {...SIZE} centerX={0} centerY={0}>
    <Window {...SIZE} title="每日首充" cross>
      <image skin="ui/bgs/recharge_chest.jpg" x={14} y={42} width={662} height={400} />
      <box var="boxmodel" x={142} y={424} />
      <box var="boxmodel2" x={548} y={424} />
      <box y={460} width={SIZE.width} height={56} mouseThrough>
        <Switch
          var="tabFCType"
          words={[
            { text: '', dot: 'imgTip0' },
            { text: '', dot: 'imgTip1' },
          ]}
        />
      </box>
      <list var="listRwds" centerX={0} y={544} height={108} repeatY={1} spaceX={16}>
        <Thing size={108} />
      </list>
      <Text var="labYB" y={668} width={SIZE.width} align="center" fontSize={28} bold />
      <GoldButton var="btnCharge" label="去充值" centerX={0} bottom={28} width={400} height={84} />
      <GoldButton var="btnGet" centerX={0} bottom={28} width={400} height={84} />
    </Window>
  </view>
);
