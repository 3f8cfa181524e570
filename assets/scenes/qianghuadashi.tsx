/** What a hero gains by strengthening all his equipment, now and at the next level. */

import { RichText, Row, Text, Window } from '#pieces';

/**
 * The list has one column, and its box is the cell repeated for each entry; the named children are
 * what a filler can reach. Since type is anchored by its right edge at 153 and value starts at
 * 158, both meet at a gap of 5, however long the words are.
 */
export default (
  <view width={640} height={420} centerX={0} centerY={0}>
    <Window width={640} title="强化大师" />
    <list var="listAttr" x={14} y={110} width={612} height={200} repeatX={1} spaceY={8}>
      <box width={612} height={40}>
        <Row x={26} width={560} height={42} />
        <Text name="type" x={153} anchorX={1} height={40} valign="middle" />
        <Text name="value" x={158} height={40} valign="middle" />
        <image name="jianTou" skin="ui/baseImg/arrow.png" x={338} y={6} width={28} height={28} />
        <Text name="nextValue" x={400} height={40} valign="middle" color="#29794f" bold />
      </box>
    </list>
    <RichText var="htmlNeed" width={580} centerX={0} bottom={44} align="center" fontSize={22} />
  </view>
);
