/** 药婆's counter, where a hero is given pills. */

import { Bubble, CostLine, GoldButton, HeroHead, PaleText, Row, Text, Window } from '#pieces';

/**
 * Width of the view, its window and the band with the cost, so that `centerX={0}` in that band
 * centres the cost on the whole page.
 */
const WIDTH = 690;
/**
 * Leaves 30 pixels at either side: the list starts at x 30, and 30 + 630 + 30 = 690. What stands
 * in a row has fixed places, so another width here moves none of it.
 */
const ROW = 630;

/** An attribute, and how far pills have raised it. */
const Growth = () => (
  <box runtime="render.pills.RTDragAbi" width={ROW} height={88}>
    <Row width={ROW} height={88} />
    <image name="flash" skin="ui/baseImg/row_light.png" width={ROW} height={88} alpha={0} />
    <image name="pill" x={14} y={12} width={64} height={64} />
    <Text name="labName" x={92} y={12} fontSize={27} bold />
    <Text name="labAttr" x={250} y={12} width={266} align="right" fontSize={27} bold />
    <image
      name="prog"
      skin="ui/baseImg/progress_suipian.png"
      x={92}
      y={52}
      width={424}
      height={22}
    />
    <image
      name="labprogress"
      skin="ui/baseImg/progress_suipian$bar.png"
      x={92}
      y={52}
      height={22}
    />
    <image name="imgMax" skin="ui/pills/full.png" x={528} y={2} />
  </box>
);

/**
 * Heights depend on each other: three rows of 88 with two gaps of 12 fill the list's 288 exactly,
 * which ends at 564 + 288 = 852, above the cost at 870 and the button at 930. The portrait is
 * placed by the middle of its bottom edge, so x 220 and y 446 make it span 20 to 420 across and 46
 * to 446 down.
 */
export default (
  <view width={WIDTH} height={1060} centerX={0} centerY={0}>
    <Window width={WIDTH} height={1060} titleVar="title1" cross>
      <image skin="ui/pills/counter.jpg" x={16} y={42} />
      <image
        var="imgGranny"
        skin="ui/portraits/1024_large.webp"
        x={220}
        y={446}
        width={400}
        height={400}
        anchorX={0.5}
        anchorY={1}
      />
      <Bubble var="labSays" tail="left" x={400} y={100} width={200} />
      <HeroHead var="boxHero" x={470} y={240} size={130} />
      <PaleText var="title2" x={425} y={382} width={220} align="center" fontSize={28} bold />
    </Window>
    <html var="htmlDesc" x={40} y={472} width={610} fontSize={26} leading={10} align="center" />
    <list var="listAttrs" x={30} y={564} width={ROW} height={288} repeatX={1} spaceY={12}>
      <Growth />
    </list>
    <box var="boxwast" y={870} width={WIDTH} height={46} mouseThrough>
      <CostLine var="boxCost" isOnInk centerX={0} />
    </box>
    <GoldButton
      var="btnUse"
      label="服用"
      centerX={0}
      y={930}
      width={330}
      height={92}
      labelSize={38}
    />
  </view>
);
