/** All attributes of a hero. */

import {
  AptitudeBadge,
  BrushText,
  Dark,
  GoldText,
  HelpButton,
  JadeButton,
  MoreBelow,
  PaleText,
  Row,
  Stars,
  Text,
  Title,
} from '#pieces';

/**
 * The hero's band takes this less 24, which leaves 12 on either side.
 */
const WIDTH = 690;
/**
 * `WIDTH` less 24 on each side; both lists use it.
 */
const INNER = 642;

/**
 * Four tiles fill the row exactly: 4 × 153 and three gaps of 10 make 642.
 */
const Tile = () => (
  <box runtime="render.runtime.runtime.RTFJMMCell" width={153} height={96}>
    <Row width={153} height={96} />
    <image name="imgIcon" x={14} y={10} width={36} height={36} />
    <Text name="labName" x={58} y={10} height={36} valign="middle" />
    <Text name="labAttr" y={48} width={153} height={40} align="center" fontSize={30} bold />
  </box>
);

/**
 * Half of `INNER`, so two columns fit side by side. The value hangs from the right and grows
 * towards its name.
 */
const Line = () => (
  <box runtime="render.runtime.runtime.RTAbiCell" width={INNER / 2} height={42}>
    <image name="imgBg" skin="ui/baseImg/zhezhao1.png" alpha={0.08} width={INNER / 2} height={42} />
    <Text name="labName" x={18} height={42} valign="middle" />
    <Text name="labAttr" right={18} height={42} valign="middle" fontSize={26} bold />
  </box>
);

/**
 * The model's origin is at 510, the middle of the halo, which runs from 380 to 640, and 8 above
 * the band's lower end.
 */
const Hero = () => (
  <box var="boxHero" x={12} y={40} width={WIDTH - 24} height={240}>
    <Dark width={WIDTH - 24} height={240} />
    <image skin="ui/hero/halo.png" x={380} y={-6} width={260} height={260} />
    <box var="boxModel" x={510} y={232} />
    <BrushText var="labName" x={28} y={26} fontSize={60} />
    <AptitudeBadge var="ziZhiBox" showHeXin x={28} y={108} />
    <Stars var="listStar" x={128} y={114} />
    <PaleText var="labLevel" x={28} y={150} fontSize={26} />
    <hBox x={28} y={188} height={44} space={8} align="middle">
      <image skin="ui/baseImg/10002.png" width={38} height={38} />
      <GoldText var="labCP" fontSize={40} />
    </hBox>
  </box>
);

/**
 * The window starts at 28, so the title, drawn after it, can stand out above. Thirteen rows of 42
 * make the list's 546, so 26 attributes show without scrolling. `btnRest` has no label here and is
 * drawn over the list's last 50.
 */
export default (
  <view width={WIDTH} height={1010} centerX={0} centerY={0}>
    <image skin="ui/baseImg/window.png" top={28} bottom={0} width={WIDTH} />
    <Hero />
    <Title text="属性详情" centerX={0} />
    <HelpButton var="desc" right={16} y={44} />
    <list var="listBaseAttr" x={24} y={296} width={INNER} height={96} repeatY={1} spaceX={10}>
      <Tile />
    </list>
    <list var="listAttr" x={24} y={410} width={INNER} height={546} repeatX={2} vScrollBarSkin="">
      <Line />
    </list>
    <MoreBelow var="imgAttrList" bottom={44} />
    <JadeButton var="btnRest" centerX={0} bottom={32} width={330} height={72} />
  </view>
);
