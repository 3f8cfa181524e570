/** Asks before summon points go for a hero. */

import { GoldButton, Text, Window } from '#pieces';

/**
 * The rule about points is fixed text, while labPoints and labVip are empty here and get their
 * words from the code behind. The button is centred by hand: 120 + 400 + 120 = 640.
 */
export default (
  <view width={640} height={440} centerX={0} centerY={0}>
    <Window width={640} height={440} title="积分召唤" cross>
      <Text text="每次高级召唤得10积分，攒满后必得一位5星伙伴" y={116} width={640} align="center" />
      <Text var="labPoints" y={176} width={640} align="center" fontSize={36} bold />
      <Text var="labVip" y={236} width={640} align="center" fontSize={22} color="#7a5140" />
      <GoldButton
        var="btnSummon"
        label="召唤"
        x={120}
        y={306}
        width={400}
        height={86}
        labelSize={34}
      />
    </Window>
  </view>
);
