/** A plain list of attributes. */

import { BandedAttribute, Text, Title } from '#pieces';

/**
 * The list ends at 78 + 136 = 214, and the message shares exactly that height, so the two overlap
 * unless one is hidden. The hidden labMelt has neither place nor text here, only its var.
 */
export default (
  <view width={560} height={280} centerX={0} centerY={0}>
    <box var="boxbg" width={560} height={280}>
      <image var="Bg" skin="ui/baseImg/window.png" width={560} height={280} />
      <Title text="属性加成" centerX={0} y={-28} />
      <list var="listAttr" x={44} y={78} width={472} height={136} repeatX={1} vScrollBarSkin="">
        <BandedAttribute />
      </list>
      <Text
        var="title"
        text="暂无属性加成"
        y={78}
        width={560}
        height={136}
        align="center"
        valign="middle"
      />
      <Text var="labMelt" visible={false} />
    </box>
  </view>
);
