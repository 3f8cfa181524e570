/** Brings the player's ship to its island sooner. */

import { ASKING, asked, CostLine, GoldButton, Lining, Text, TickLine, Window } from '#pieces';

/**
 * Shows the time, the price and a tick line above the button. Button and margin take 44 + 86 = 130
 * from below, so the tick line at 146 clears them by 16.
 */
export default (
  <view width={ASKING} height={440} centerX={0} centerY={0}>
    <Window width={ASKING} title="加速行军" titleWidth={330} cross>
      <Lining skin="ui/clan_war/hurry.webp" />
    </Window>
    <box {...asked} mouseThrough>
      <Text var="time" y={92} width={464} align="center" fontSize={58} bold color="#8a1f2c" />
      <CostLine var="boxCostSel" centerX={0} y={178} />
      <TickLine width={440} bottom={146} text="今天不再提示" />
      <GoldButton var="btnConfirm" label="加速" centerX={0} bottom={44} width={340} height={86} />
    </box>
  </view>
);
