/** A fate breaks through to its next level. */

import { CostLine, FateCell, Row, SoleButton, Text, Window } from '#pieces';

/**
 * A window that sets a fate's present level beside its next one, then does the same for each
 * attribute in a list, with two costs and a single button beneath. Titles, numbers and costs come
 * in through the named parts.
 */
const WIDTH = 690;

/**
 * The list holds two rows without scrolling: 58 + 8 + 58 = 124. It ends at 290, and the costs
 * begin at 560 - 168 - 50 = 342, so a third row would need a taller list and has little room to
 * grow into.
 */
export default (
  <view width={WIDTH} height={560} centerX={0} centerY={0}>
    <Window width={WIDTH} titleVar="labTitle" cross>
      <FateCell var="boxFate" x={40} y={100} size={124} />
      <hBox x={196} y={104} height={50} space={16} align="middle">
        <Text var="labLev" fontSize={34} bold />
        <image skin="ui/baseImg/chevron.png" width={30} height={30} />
        <Text var="labLev2" fontSize={40} bold color="#1c6b40" />
      </hBox>
      <list var="listAttr" x={190} y={166} width={460} height={124} repeatX={1} spaceY={8}>
        <box width={460} height={58}>
          <Row name="ground" kind="pale" width={460} height={58} />
          <Text name="name" x={18} height={58} valign="middle" fontSize={26} />
          <Text name="now" x={130} height={58} valign="middle" fontSize={30} bold />
          <image skin="ui/baseImg/chevron.png" x={264} y={16} width={26} height={26} />
          <Text
            name="next"
            x={312}
            height={58}
            valign="middle"
            fontSize={34}
            bold
            color="#1c6b40"
          />
        </box>
      </list>
      <hBox centerX={0} bottom={168} height={50} space={70} align="middle">
        <CostLine var="boxCost1" />
        <CostLine var="boxCost2" />
      </hBox>
      <SoleButton var="btnUp" label="突破" />
    </Window>
  </view>
);
