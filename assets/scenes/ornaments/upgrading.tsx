/**
 * The page on which an ornament becomes the next one of its line: moonlight leads from the old one
 * to the new one.
 */

import { Foot, Heading, PaleText, Row, Text } from '#pieces';

/**
 * Sets the old and the new ornament side by side, with rows below for what changes, the
 * strengthening level and the costs. An Ornament's x is its middle, and both middles are 236 high,
 * so sizes may differ without breaking the line: 124 at 144 spans 82 to 206, and 144 at 606 spans
 * 534 to 678. The name plate hangs 12 below the thing and is centred on it. Both attribute lists
 * use the same Change row, so now and next stand in the same columns throughout.
 */
const Ornament = ({ var: field, x, size }: { var: string; x: number; size: number }) => (
  <box var={field} x={x - size / 2} y={236 - size / 2} width={size} height={size + 56}>
    <box
      name="thing"
      runtime="render.runtime.runtime.RTIconGridWithName1"
      width={size}
      height={size}
    >
      <box name="ctn" width={size} height={size} />
    </box>
    <image skin="ui/baseImg/row.png" x={size / 2 - 100} y={size + 12} width={200} height={44} />
    <Text
      name="name"
      x={size / 2 - 92}
      y={size + 12}
      width={184}
      height={42}
      align="center"
      valign="middle"
      fontSize={24}
      bold
    />
  </box>
);

/** As it is and as it will be. */
const Change = () => (
  <box width={702} height={50}>
    <image name="stripe" skin="ui/lingshi/stripe.png" width={702} height={50} />
    <image name="worth" x={14} y={14} width={22} height={22} />
    <Text name="name" x={48} height={50} valign="middle" fontSize={26} />
    <Text
      name="now"
      x={200}
      width={180}
      height={50}
      align="right"
      valign="middle"
      fontSize={28}
      color="#4e2a26"
      bold
    />
    <image name="arrow" skin="ui/baseImg/arrow.png" x={424} y={13} width={24} height={24} />
    <Text name="next" x={486} height={50} valign="middle" fontSize={32} color="#1c6b40" bold />
  </box>
);

/**
 * Hidden until the page is opened. The way is drawn first, so the ornaments lie over its ends, and
 * it takes no touches. upAni comes after the new ornament and shares its x, 606, so what is put
 * there plays on top of it. The first list has room for one row, the second for four of 50 with 4
 * after each.
 */
export const Upgrading = () => (
  <box var="boxsj" width={750} top={0} bottom={0} mouseThrough visible={false}>
    <image var="imgWay" skin="ui/lingshi/way.png" x={222} y={186} mouseEnabled={false} />
    <Ornament var="OldEquip" x={144} size={124} />
    <Ornament var="NewEquip" x={606} size={144} />
    <box var="upAni" x={606} y={230} />
    <list var="listJC" x={24} y={526} width={702} height={50} repeatX={1}>
      <Change />
    </list>
    <Heading text="随机属性的上限" x={24} y={588} />
    <list
      var="listSJ"
      x={24}
      y={634}
      width={702}
      height={4 * 54}
      repeatX={1}
      repeatY={4}
      spaceY={4}
    >
      <Change />
    </list>
    <Heading text="强化" x={24} y={866} />
    <Row x={24} y={912} width={702} height={72} />
    <Text var="QHlev" x={48} y={912} height={70} valign="middle" fontSize={26} />
    <Foot costs={['boxCost3', 'boxCost4']} gold={{ var: 'BtnUp', label: '升级', dot: 'upTip' }} />
    <PaleText var="lsmaxTip" y={0} bottom={246} width={750} align="center" fontSize={25} />
  </box>
);
