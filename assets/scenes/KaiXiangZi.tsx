/**
 * Opening chests: the chosen one stands in the light, above it the gift that its points bring next.
 */

import {
  Chosen,
  Dark,
  Dot,
  Foot,
  GoldText,
  Low,
  Medal,
  Page,
  PaleText,
  PlusButton,
  Ribbon,
  RichText,
  Scene,
} from '#pieces';

/**
 * Sets a bar of points at the top, a large chest between two arrows in the middle, and a row of
 * chests to choose from above the button that opens them. The large chest, the hero and the
 * effects are empty boxes here, which are to be filled at run time. MIDDLE is the point where the
 * chest's box has its origin, half across the 750 of the page.
 */
const MIDDLE = { x: 375, y: 600 };

/**
 * Mirroring runs about the picture's left edge, so a turned arrow is drawn leftwards from its x.
 * Hence 50, which is 72 - 22: the margin of 22 moves to the other side and the arrow stays within
 * its button. "turned" is taken out of the props, and only the rest goes to the button.
 */
const Arrow = ({ turned, ...props }: { var: string; x: number; turned?: boolean }) => (
  <scaleButton y={430} width={72} height={96} {...props}>
    <image skin="ui/baseImg/arrow.png" x={turned ? 50 : 22} y={24} scaleX={turned ? -1 : 1} />
  </scaleButton>
);

/**
 * Lablimit and labname share one spot, so only one of them can be read at a time. Labscore has the
 * rectangle of the bar and follows it, to be written over it; aniimg sits at the bar's centre, 26
 * + 260 = 286 and 70 + 15 = 85. The hero's box starts at -350, left of the page. Five chests fill
 * the lower row to the pixel: 5 * 116 + 4 * 24 = 676.
 */
export default (
  <Page
    scene={
      <Scene var="imgAdptBg" skin="ui/bgs/chestHall.jpg" edge={1030} grows>
        <Medal var="btntip" sign="rules" text="规则" x={646} y={258} />
      </Scene>
    }
  >
    <box var="boxmiddle" x={24} y={112} width={702} height={122}>
      <Dark width={702} height={122} />
      <PaleText var="lablimit" x={26} y={20} fontSize={26} />
      <PaleText var="labname" x={26} y={20} fontSize={26} bold />
      <progressBar
        var="rwdProgress"
        skin="ui/baseImg/bar.png"
        x={26}
        y={70}
        width={520}
        height={30}
      />
      <GoldText
        var="labscore"
        x={26}
        y={70}
        width={520}
        height={30}
        align="center"
        valign="middle"
        fontSize={24}
      />
      <box var="aniimg" x={286} y={85} />
      <scaleButton var="btnGet" x={572} y={6} width={120} height={110}>
        <image var="anibox" skin="ui/baseImg/halo.png" x={-4} y={-10} width={128} height={128} />
        <box var="imgicon" x={60} y={64} />
        <Dot var="imgtip" x={92} y={4} />
      </scaleButton>
    </box>
    <Low>
      <box var="imgbox" {...MIDDLE} />
      <box var="boxhero" x={-350} y={720} mouseEnabled={false}>
        <box var="boxFightModel" x={130} />
        <box var="effBox" x={130} y={-90} />
      </box>
      <Arrow var="btnPrev" x={20} turned />
      <Arrow var="btnNext" x={658} />
      <Ribbon var="labdesc" y={784} />
      <PaleText var="labnum" x={506} y={652} fontSize={34} bold />
      <PlusButton var="btnSource" x={540} y={638} />
      <image skin="ui/baseImg/dark.png" x={125} y={824} width={500} height={46} />
      <RichText
        var="labpro"
        x={40}
        y={832}
        width={670}
        align="center"
        fontSize={25}
        color="#fff3d6"
      />
      <list var="listItem" x={37} y={878} width={676} height={140} repeatY={1} spaceX={24}>
        <box width={116} height={136}>
          <Dark width={116} height={128} />
          <Chosen name="selimg" x={-8} y={-8} width={132} height={144} />
          <image name="ctn" x={18} y={6} width={80} height={80} />
          <PaleText name="num" y={90} width={116} align="center" fontSize={25} bold />
          <Dot name="tip" x={94} y={-4} />
        </box>
      </list>
      <Foot gold={{ var: 'btnOpen', label: '' }} tall />
    </Low>
  </Page>
);
