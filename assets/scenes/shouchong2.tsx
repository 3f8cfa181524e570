/** Heroes for all that was ever paid, one for each of three sums. */

import { GoldButton, Medal, Row, Switch, Text, Thing, Window } from '#pieces';

/**
 * View and window take the same size from here, and the switch and `Desc` its width, so a change
 * moves them together.
 */
const SIZE = { width: 690, height: 930 };
/**
 * Three days fill the list exactly: 3 × 206 and two gaps of 12 make its 642. A wider day would
 * push the third out of view.
 */
const DAY = { width: 206, height: 196 };

/**
 * `light` is larger than a day by 6 on every side and drawn first, so only its rim shows around
 * `ground`. `goted` comes last and lies over the rewards. `btnCharge` is drawn over `btnGet` in
 * the same place and would take its touches, so it has to be hidden when there is something to
 * collect.
 */
export default (
  <view {...SIZE} centerX={0} centerY={0}>
    <Window {...SIZE} title="豪华首充" cross>
      <image skin="ui/bgs/offer_hero.jpg" x={14} y={42} width={662} height={400} />
      <box var="boxModel" x={345} y={404} />
      <box x={36} y={80}>
        <Medal var="playAniBtn" sign="codex" text="图鉴" />
      </box>
      <box y={460} width={SIZE.width} height={56} mouseThrough>
        <Switch
          var="listTab"
          width={480}
          words={[
            { text: '', dot: 'imgTip0' },
            { text: '', dot: 'imgTip1' },
            { text: '', dot: 'imgTip2' },
          ]}
        />
      </box>
      <list var="listRwds" x={24} y={536} width={642} height={DAY.height} repeatY={1} spaceX={12}>
        <box {...DAY}>
          <image
            name="light"
            skin="ui/baseImg/row_light.png"
            x={-6}
            y={-6}
            width={DAY.width + 12}
            height={DAY.height + 12}
          />
          <Row name="ground" {...DAY} />
          <Text name="day" y={16} width={DAY.width} align="center" fontSize={26} bold />
          <list name="rwds" centerX={0} y={68} height={84} repeatY={1} spaceX={8}>
            <Thing />
          </list>
          <image name="goted" skin="ui/baseImg/tx_ylq.png" x={44} y={84} />
        </box>
      </list>
      <Text var="Desc" y={752} width={SIZE.width} align="center" fontSize={27} bold />
      <GoldButton var="btnGet" label="领取" centerX={0} bottom={32} width={400} height={84} />
      <GoldButton var="btnCharge" label="去充值" centerX={0} bottom={32} width={400} height={84} />
    </Window>
  </view>
);
