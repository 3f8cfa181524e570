/** Makes an ornament from its drawing. */

import { CostLine, NamedItem, SoleButton, Text, Window } from '#pieces';

/**
 * Shows the item to be made, a note that its random attributes are settled in the making, two
 * costs in a centred row and the one button that starts it.
 */
export default (
  <view width={640} height={500} centerX={0} centerY={0}>
    <Window width={640} title="打造饰品" />
    <NamedItem var="OldEquip" centerX={0} y={104} />
    <Text
      text="随机属性在打造时决定"
      y={268}
      width={640}
      align="center"
      fontSize={23}
      color="#7a5140"
    />
    <hBox centerX={0} y={322} height={44} space={50} align="middle">
      <CostLine var="boxCost1" />
      <CostLine var="boxCost2" />
    </hBox>
    <SoleButton var="btnUp" label="打造" />
  </view>
);
