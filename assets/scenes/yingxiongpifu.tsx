/** The skins of a hero: the chosen one is tried on at once, below it all others. */

import {
  Chosen,
  Dot,
  DressName,
  GoldButton,
  JadeButton,
  Low,
  Medal,
  Medals,
  Page,
  PaleText,
  Scene,
  TallBox,
  TimeLeft,
} from '#pieces';
import { tagFor } from '#scene/tagFor';

/**
 * Shows a hero's model on a stage with arrows at both sides, and under it a strip of skins, their
 * attributes and the buttons. The tag made here binds a box to the class that drives one skin;
 * Skin fills it with pictures, and both the strip and the window for raising a skin use it. The
 * lower half is placed by y inside Low, mostly counted from EDGE.
 */
const RTHeroFashion = tagFor('render.card.skins.RTHeroFashion', 'box');

/**
 * Where the stage ends and the bar begins. The strip, the attributes and btnOff move with it, but
 * the buttons at y 1126 do not: with 800 the attributes end at 1108, just above them, so a larger
 * EDGE needs those moved too.
 */
const EDGE = 800;

/**
 * The props come after the size and can override it, but the pictures inside keep 164 by 222.
 * Children from outside are lost, as the ones written here take their place. A caller thus gives a
 * var and a position.
 */
export const Skin = (props: Parameters<typeof RTHeroFashion>[0]) => (
  <RTHeroFashion width={164} height={222} {...props}>
    <image name="ctn" skin="ui/heroList/zise.png" width={164} height={222} />
    <image name="icon" x={9} y={12} width={146} height={146} />
    <image skin="ui/heroList/foot.png" x={7} y={154} width={150} height={60} />
    <PaleText name="name" y={154} width={164} align="center" fontSize={26} bold />
    <PaleText name="labTime" y={186} width={164} align="center" fontSize={22} color="#9ce8cc" />
    <image name="limit" x={-4} y={20} />
    <image name="lock" skin="ui/baseImg/img_suo.png" x={60} y={60} width={44} height={44} />
    <image name="goted" skin="ui/heroList/gou.png" x={112} y={4} width={46} height={46} />
    <Chosen width={164} height={222} />
  </RTHeroFashion>
);

/**
 * A scaleX of -1 mirrors the picture about its own x, so it then reaches to the left of that
 * point. The turned arrow therefore starts at 66, which is 84 - 18, and keeps the same margin of
 * 18 from the other side.
 */
const Arrow = ({ name, x, turned }: { name: string; x: number; turned?: boolean }) => (
  <scaleButton var={name} x={x} y={400} width={84} height={140}>
    <image skin="ui/baseImg/arrow.png" x={turned ? 66 : 18} y={46} scaleX={turned ? -1 : 1} />
  </scaleButton>
);

/**
 * Three of these fill a line of the list: 3 * 220 + 2 * 12 = 684 of 690. The name has 62 before
 * the value begins, room for two Chinese characters at size 26.
 */
const Attribute = () => (
  <box runtime="render.runtime.runtime.RTFJMMCell" width={220} height={40}>
    <image name="imgIcon" width={36} height={36} />
    <PaleText name="labName" x={44} height={38} valign="middle" fontSize={26} color="#c9b8e6" />
    <PaleText name="labAttr" x={106} height={38} valign="middle" fontSize={30} bold />
  </box>
);

/**
 * The button btnGet lies on the same spot as the row of the other three, so it can't be shown
 * together with them. Within the row btnDone and btnWorn are rivals too: all three would need 250
 * + 250 + 350 + 2 * 30 = 910 on a page of 750, while one of them beside btnUP takes 630.
 */
export default (
  <Page
    strip={false}
    scene={
      <Scene var="imgPlace" top={0} edge={EDGE} grows>
        <TallBox x={375} bottom={94} height={0}>
          <image skin="ui/hero/img_stand.png" x={-230} y={-90} width={460} height={158} />
          <box var="boxModel2" />
        </TallBox>
      </Scene>
    }
  >
    <DressName />
    <box var="boxTime" x={470} y={40} width={250} height={46}>
      <TimeLeft var="labTime" right={20} />
    </box>
    <Medals side="right" top={90}>
      <Medal var="btnWatch" sign="search" text="观赏" />
      <Medal var="btnShop" sign="shop" text="商店" />
    </Medals>
    <Low>
      <Arrow name="btnPrev" x={0} turned />
      <Arrow name="btnNext" x={666} />
      <JadeButton var="btnOff" label="脱下" x={24} y={EDGE - 82} width={130} height={72} />
      <image skin="ui/baseImg/bar_bottom.png" left={-1000} right={-1000} y={EDGE} height={420} />
      <panel var="pSkin" x={19} y={EDGE + 26} width={712} height={226} hScrollBarSkin="">
        <list var="listSkins" width={712} height={222} repeatY={1} spaceX={14} selectEnable>
          <Skin />
        </list>
      </panel>
      <list var="listAttr" x={36} y={EDGE + 268} width={690} height={40} repeatX={3} spaceX={12}>
        <Attribute />
      </list>
      <PaleText var="labNil" y={EDGE + 256} width={750} align="center" fontSize={26} />
      <GoldButton var="btnGet" label="获取" centerX={0} y={1126} width={300} height={82} />
      <hBox centerX={0} y={1126} height={82} space={30} align="middle">
        <JadeButton var="btnDone" label="穿上" width={250} height={78} />
        <JadeButton var="btnWorn" label="已穿上" disabled width={250} height={78} />
        <GoldButton var="btnUP" label="升级" width={350} height={82}>
          <Dot var="imgTip" x={330} y={-6} />
        </GoldButton>
      </hBox>
    </Low>
  </Page>
);
