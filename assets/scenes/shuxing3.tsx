/** The attributes that something gives, with what that is. */

import { BandedAttribute, MoreBelow, Text, Title } from '#pieces';

/**
 * The window, its background and the message all take this width, so the message centres on the
 * whole window, while the list is set in by 44 at both sides: 44 + 472 + 44 = 560.
 */
const WIDTH = 560;

/**
 * The message lies over the list's own area and starts visible.
 */
export default (
  <view width={WIDTH} height={390} centerX={0} centerY={0}>
    <image var="Bg" skin="ui/baseImg/window.png" width={WIDTH} height={390} />
    <Title var="labtitle" centerX={0} y={-28} />
    <Text var="labtype" x={44} y={56} fontSize={22} bold />
    <list var="listAttr" x={44} y={100} width={472} height={260} repeatX={1}>
      <BandedAttribute />
    </list>
    <Text
      var="title"
      text="暂无属性加成"
      y={100}
      width={WIDTH}
      height={240}
      align="center"
      valign="middle"
    />
    <MoreBelow var="imgAttrList" bottom={6} />
  </view>
);
