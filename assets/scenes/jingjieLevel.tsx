/** The next level of the realm: what it costs, and what it brings. */

import { CostLine, GoldText, Row, SoleButton, Text, Window } from '#pieces';

/**
 * Three attributes fill the list exactly: 3 * 64 + 2 * 6 = 204. Within a row the value, the arrow
 * and the next value have fixed places, so the columns line up from row to row, whereas the levels
 * in the head are packed by an hBox and stay centred whatever their width. The cost and the button
 * belong to a level that can still rise, tipMax to the highest; nothing in this layout hides
 * either, so the code behind has to choose.
 */
export default (
  <view width={640} height={560} centerX={0} centerY={0}>
    <Window width={640} height={560} title="境界提升" cross>
      <hBox centerX={0} y={84} height={64} space={26} align="middle">
        <Text var="lvLabel" fontSize={44} bold />
        <image var="lvToImg" skin="ui/baseImg/arrow.png" />
        <Text var="toLv" fontSize={44} bold color="#1c6b40" />
      </hBox>
      <list var="listSx" x={40} y={162} width={560} height={204} repeatX={1} spaceY={6}>
        <box width={560} height={64}>
          <Row name="itemDi" width={560} height={64} />
          <image name="sxIcon" x={20} y={12} width={40} height={40} />
          <Text name="attrName" x={76} height={64} valign="middle" fontSize={26} />
          <Text name="attrV" x={200} height={64} valign="middle" fontSize={30} bold />
          <image name="arrow" skin="ui/baseImg/arrow.png" x={334} y={16} width={32} height={32} />
          <Text
            name="nextV"
            x={396}
            height={64}
            valign="middle"
            fontSize={30}
            bold
            color="#1c6b40"
          />
        </box>
      </list>
      <CostLine var="boxCost" centerX={0} y={392} />
      <SoleButton var="btnUp" label="提升" />
      <GoldText var="tipMax" text="已达到最高境界" y={440} width={640} align="center" />
    </Window>
  </view>
);
