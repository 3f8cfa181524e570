/** Raises a skin. */

import { CloseButton, CostLine, Dot, GoldButton, Text, Window } from '#pieces';
import { Skin } from './yingxiongpifu';

/**
 * A window that sets one skin beside its level and the values it gains, with the cost and the
 * button below. It borrows Skin from the page of skins, so a change to that cell shows here as
 * well.
 */
const WIDTH = 640;

/**
 * Old and new value stand in fixed columns, so they line up from row to row. Three rows fit: 3 *
 * 44 + 2 * 6 = 144 of 150.
 */
const Change = () => (
  <box width={380} height={44}>
    <Text name="name" height={44} valign="middle" fontSize={26} />
    <Text name="value" x={90} height={44} valign="middle" fontSize={28} bold />
    <Text name="next" x={200} height={44} valign="middle" fontSize={28} bold color="#1c6b40" />
  </box>
);

/**
 * The words in labFull lie on btnUp, so they can only take its place.
 */
export default (
  <view width={WIDTH} height={500} centerX={0} centerY={200}>
    <Window width={WIDTH} title="时装升级" />
    <Skin var="boxSkin" x={34} y={84} />
    <Text var="labLev" x={226} y={90} fontSize={34} bold />
    <list var="listAttr" x={226} y={152} width={380} height={150} repeatX={1} spaceY={6}>
      <Change />
    </list>
    <CostLine var="boxCost" centerX={0} y={330} />
    <GoldButton var="btnUp" label="升级" x={170} y={384} width={300} height={82}>
      <Dot var="imgTip" x={280} y={-6} />
    </GoldButton>
    <Text
      var="labFull"
      text="已满级"
      y={390}
      width={WIDTH}
      align="center"
      fontSize={34}
      bold
      color="#8a1f2c"
    />
    <CloseButton right={-24} y={2} width={72} height={72} />
  </view>
);
