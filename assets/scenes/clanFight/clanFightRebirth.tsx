/** Revives the player at once, in place of waiting. */

import { ASKING, asked, CostLine, GoldButton, Lining, Text, Window } from '#pieces';

/**
 * Stacks the large time, a second line, the price and the button over a lined window. The box over
 * the window has mouseThrough, so touches on its empty parts still reach what lies beneath, while
 * the button keeps its own.
 */
export default (
  <view width={ASKING} height={440} centerX={0} centerY={0}>
    <Window width={ASKING} title="正在复活" titleWidth={330} cross>
      <Lining skin="ui/clan_war/fallen.webp" />
    </Window>
    <box {...asked} mouseThrough>
      <Text
        var="rebirthTime"
        y={92}
        width={464}
        align="center"
        fontSize={58}
        bold
        color="#8a1f2c"
      />
      <Text var="leftTime" y={178} width={464} align="center" fontSize={26} color="#7a5140" />
      <CostLine var="boxCostSel" centerX={0} y={232} />
      <GoldButton
        var="btnConfirm"
        label="立刻复活"
        centerX={0}
        bottom={44}
        width={340}
        height={86}
      />
    </box>
  </view>
);
