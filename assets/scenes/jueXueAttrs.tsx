/** What all levels of unique skills give together, tier by tier. */

import { LitRow, MoreBelow, RichText, Text, Window } from '#pieces';

/**
 * The description may not wrap, so a long one runs on in a single line instead of falling out of
 * its row. The gain is aligned to the right and ends 22 before the row does. Six rows are seen at
 * once: 6 * 72 + 5 * 10 = 482 of 484.
 */
export default (
  <view width={640} height={620} centerX={0} centerY={0}>
    <Window width={640} title="总等级加成" cross />
    <list
      var="listAttrs"
      x={28}
      y={84}
      width={584}
      height={484}
      repeatX={1}
      spaceY={10}
      vScrollBarSkin=""
    >
      <box width={584} height={72}>
        <LitRow width={584} height={72} />
        <RichText name="htmlDesc" x={24} y={20} width={250} wordWrap={false} />
        <Text
          name="labAttr"
          x={250}
          width={312}
          height={70}
          align="right"
          valign="middle"
          fontSize={24}
          bold
        />
      </box>
    </list>
    <MoreBelow var="imgAttrList" bottom={24} />
  </view>
);
