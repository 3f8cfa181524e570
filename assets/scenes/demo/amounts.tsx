/** What things cost, what the player has, and attributes. */

import {
  Amount,
  Attribute,
  CostLine,
  NamedItem,
  Row,
  Score,
  Text,
  TimeText,
  TopBar,
} from '#pieces';

/**
 * The package before the class names of the attribute rows: with AbiC5 it gives
 * render.runtime.abi.AbiC5. The rows of listAbi name no class and so keep whatever Attribute has
 * by itself.
 */
const ABI = 'render.runtime.abi';

/** Each kind of attribute row, with what it shows besides. */
const Add = () => (
  <Text name="add" height={36} valign="middle" fontSize={22} color="#2d8858" text="+20" />
);
/**
 * Unlike Add, which carries +20 from the start, this one has no text and stays blank until a value
 * is written to markAttr. The two names differ, so code that fills one kind of row doesn't reach
 * the other.
 */
const Gain = () => (
  <Text name="markAttr" height={36} valign="middle" fontSize={22} color="#2d8858" />
);

/**
 * The lower half stands in two columns, at 45 and 395. Some widths fit their cells exactly:
 * listCost holds 160 + 10 + 160 = 330, and listBig holds 4 * 150 + 3 * 20 = 660. The attribute
 * lists have no height, so their length follows from their rows: three take 3 * 36 + 2 * 4 = 116
 * and fit in the 144 between 736 and 880, but a fourth would make 156 and run into the next list.
 * The backing in listAbi has zOrder -1 because it is given as an extra child and would otherwise
 * be drawn over the texts; it starts 10 to the left so that they don't touch its edge.
 */
export default (
  <view width={750} height={1110}>
    <TopBar y={-6} />

    <CostLine var="boxCost1" x={45} y={130} />
    <CostLine var="boxCost2" x={300} y={130} />
    <Amount iconVar="imgAmount" labVar="labAmount" x={500} y={130} />
    <Score var="boxScore" x={45} y={186} />

    <list var="listCost" x={45} y={256} width={330} height={60} repeatY={1} spaceX={10}>
      <box runtime="render.runtime.runtime.ItemCost" width={160} height={56}>
        <image name="imgIcon" runtime="render.runtime.shop.CoinIcon" />
        <Text name="labCnt" x={56} height={50} valign="middle" fontSize={22} />
      </box>
    </list>
    <list var="listNum" x={395} y={256} width={330} height={60} repeatY={1} spaceX={10}>
      <box runtime="render.runtime.runtime.ItemNumCell" width={150} height={50}>
        <image name="icon" width={44} height={44} />
        <Text name="num" x={52} height={44} valign="middle" fontSize={22} />
      </box>
    </list>

    <list var="listBig" x={45} y={326} width={660} height={190} repeatY={1} spaceX={20}>
      <box runtime="render.runtime.runtime.ItemCostBig" width={150} height={184}>
        <Text name="title" width={150} align="center" fontSize={22} />
        <image name="imgbase" skin="ui/baseImg/icon3.png" x={15} y={32} width={120} height={120}>
          <image name="imgIcon" />
        </image>
        <Text name="labCnt" y={156} width={150} align="center" fontSize={22} />
      </box>
    </list>

    <list var="listItem" x={45} y={530} width={660} height={152} repeatY={1} spaceX={10}>
      <NamedItem runtime="render.runtime.runtime.RTIconGridWithName2" />
    </list>

    <TimeText var="labLong" text="2天04小时" x={420} y={196} />
    <TimeText var="labShort" text="03:59:12" x={560} y={196} />
    <Text x={45} y={700} text="属性" fontSize={22} color="#a07c48" bold />
    <list var="listC5" x={45} y={736} width={320} spaceY={4}>
      <Attribute runtime={`${ABI}.AbiC5`}>
        <Add />
      </Attribute>
    </list>
    <list var="listC6" x={395} y={736} width={320} spaceY={4}>
      <Attribute runtime={`${ABI}.AbiC6`}>
        <Text name="labType" x={240} height={36} valign="middle" fontSize={22} />
      </Attribute>
    </list>
    <list var="listC7" x={45} y={880} width={320} spaceY={4}>
      <Attribute runtime={`${ABI}.AbiC7`}>
        <Gain />
      </Attribute>
    </list>
    <list var="listAbi" x={395} y={880} width={320} spaceY={4}>
      <Attribute>
        <Row name="imgBg" zOrder={-1} x={-10} width={300} height={36} />
      </Attribute>
    </list>
    <list var="listC8" x={45} y={1020} width={660} spaceY={4}>
      <box runtime={`${ABI}.AbiC8`} width={600} height={36}>
        <image name="imgdi" skin="ui/baseImg/well.png" width={600} height={36} />
        <Text name="type" x={12} y={4} fontSize={22} />
        <Text name="value" x={130} y={4} fontSize={22} bold />
        <Text name="QHvalue" x={240} y={4} fontSize={22} color="#2d8858" />
        <Text name="nextValue" x={420} y={4} fontSize={22} color="#a87130" />
      </box>
    </list>
  </view>
);
