/** A lord reaches a grade that lets him choose: one of two gifts, for good. */

import { RichText, Row, SoleButton, Text, Window } from '#pieces';

export default (
  <view width={640} height={560} centerX={0} centerY={0}>
    <Window width={640} height={560} title="选择天赋" cross>
      <list var="listGift" x={24} y={96} width={592} height={330} repeatX={1} spaceY={14}>
        <box width={592} height={156}>
          <Row name="ground" width={592} height={156} />
          <image name="icon" x={20} y={26} width={104} height={104} />
          <Text name="name" x={150} y={32} fontSize={32} bold />
          <RichText name="desc" x={150} y={86} width={420} fontSize={26} />
        </box>
      </list>
      <SoleButton var="btnDone" label="升阶" />
    </Window>
  </view>
);
