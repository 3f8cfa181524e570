/** Two fates become one: their light runs into a basin, and the new one rises from it. */

import {
  ChosenMark,
  FateCell,
  Foot,
  Heading,
  Medal,
  Medals,
  Page,
  PaleText,
  Ribbon,
  Scene,
  Text,
} from '#pieces';

/**
 * Lays out the fusion page: two sockets above, the larger result socket between them, and below
 * the edge a bag of one row to choose from. The picture and the panel meet at this height, and
 * everything on the panel is placed by adding to it, so moving the edge moves the whole lower
 * half.
 */
const EDGE = 690;

/**
 * x is the middle of the part, so each piece is set back by half its width: for 172 the socket
 * runs from 92 to 252 and the name from 42 to 302.
 */
const Part = ({ at, x }: { at: 1 | 2; x: number }) => (
  <>
    <scaleButton var={`imgSkill${at}`} x={x - 80} y={212} width={160} height={160}>
      <image skin="ui/fate/socket.png" />
      <image name="icon" x={22} y={22} width={116} height={116} />
    </scaleButton>
    <PaleText
      var={`labName${at}`}
      x={x - 130}
      y={364}
      width={260}
      align="center"
      fontSize={25}
      bold
    />
  </>
);

/**
 * The parts stand at 172 and 578, which add up to the page's 750, so they mirror each other about
 * the result's middle at 375. The note labNone lies across the bag's row, so it must be hidden
 * when the bag has fates.
 */
export default (
  <Page
    scene={
      <Scene var="imgAdptBg" skin="ui/bgs/fusion.jpg" edge={EDGE}>
        <Medals side="left">
          <Medal var="btnIntro" sign="rules" text="规则" />
        </Medals>
        <image var="imgLine" skin="ui/fate/streams.png" x={172} y={292} />
        <Part at={1} x={172} />
        <Part at={2} x={578} />
        <scaleButton var="imgRune" x={275} y={272} width={200} height={200}>
          <image skin="ui/fate/socket.png" width={200} height={200} />
          <image name="icon" x={28} y={28} width={144} height={144} />
        </scaleButton>
        <Ribbon var="labName3" />
      </Scene>
    }
  >
    <Text var="labHint" y={EDGE + 46} width={750} align="center" fontSize={25} color="#7a5140" />
    <Heading text="命格背包" x={24} y={EDGE + 92} />
    <list var="listBag" x={35} y={EDGE + 146} width={680} height={170} repeatY={1} spaceX={35}>
      <FateCell named>
        <ChosenMark />
      </FateCell>
    </list>
    <Text
      var="labNone"
      text="还没有可以融合的命格，先把它们养到10级吧"
      y={EDGE + 206}
      width={750}
      align="center"
      fontSize={26}
      color="#7a5140"
    />
    <Foot
      jade={{ var: 'btnChoose', label: '选择命格' }}
      gold={{ var: 'btnFuse', label: '融合' }}
      costs={['boxCost']}
    />
  </Page>
);
