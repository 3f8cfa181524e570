/**
 * The man of tin who wears all that the team has achieved: a part of him at a time, and what it
 * gives to everybody.
 */

import {
  BottomBar,
  Dot,
  Foot,
  JadeButton,
  Low,
  Medal,
  Medals,
  Page,
  Ribbon,
  Row,
  Scene,
  Text,
  TopBar,
} from '#pieces';

/**
 * Builds a page in two halves that meet at EDGE: above it the scene with one large picture and a
 * button at either side to step, below it the attributes of what is shown. The parts below are
 * placed from the same number, so they move with the scene's edge. Single parts carry a var and
 * parts repeated in a list carry a name, and both must stay as they are for whoever fills them.
 * The bar at the foot is a list of kinds, with Kind as its one pattern.
 */
const EDGE = 690;
/**
 * Width of one kind, shared by its box, its lit picture and its label. The list in the bar is five
 * of them wide, 5 * 110 = 550, so a change here moves both together.
 */
const PLACE = 110;

/**
 * Turned is taken out so that only var and x pass on to the button. The chevron hangs by its
 * middle at 36, 42, half of 72 by 84, so that a scaleX of -1 turns it where it stands; hung by its
 * left edge it would flip out to the left.
 */
const Step = ({ turned, ...props }: { var: string; x: number; turned?: boolean }) => (
  <scaleButton bottom={230} width={72} height={84} {...props}>
    <image skin="ui/baseImg/medal_ink.png" x={1} y={7} width={70} height={70} />
    <image
      skin="ui/baseImg/chevron.png"
      x={36}
      y={42}
      anchorX={0.5}
      anchorY={0.5}
      scaleX={turned ? -1 : 1}
    />
  </scaleButton>
);

/** A kind's place in the bar. */
const Kind = () => (
  <box name="kind" width={PLACE} height={116} mouseEnabled>
    <box name="select" width={PLACE} height={116} visible={false}>
      <image skin="ui/baseImg/lit.png" y={5} width={PLACE} height={111} />
    </box>
    <image name="icon" x={30} y={17} width={50} height={50} />
    <label
      name="name"
      fontSize={24}
      y={74}
      width={PLACE}
      align="center"
      bold
      stroke={3}
      strokeColor="#15101f"
    />
    <image name="lock" skin="ui/baseImg/img_suo.png" x={64} y={34} width={36} height={36} />
    <Dot name="tip" x={78} y={8} />
  </box>
);

/**
 * The two steps mirror each other on a width of 750: one begins at 24, the other ends at 654 + 72
 * = 726. The list of attributes begins at 690 + 50 = 740 and has room for three rows, 3 * 62 + 2 *
 * 6 = 198 of 204.
 */
export default (
  <Page
    scene={
      <Scene var="imgAdptBg" skin="ui/bgs/implants.jpg" edge={EDGE} grows>
        <Medals side="right">
          <Medal var="btntip" sign="rules" text="规则" />
        </Medals>
        <image
          var="imgRes"
          pictures={['icon/implant0.png']}
          x={65}
          bottom={-30}
          width={620}
          height={592}
          ani1={{ alpha: { 0: 0, 8: 1 }, scaleY: { 0: 0.94, 10: [1, 'backOut'] } }}
        />
        <Step var="btnPrev" x={24} turned />
        <Step var="btnNext" x={654} />
        <Ribbon var="labName" />
      </Scene>
    }
    bar={false}
  >
    <Low>
      <list var="listAttr" x={24} y={EDGE + 50} width={702} height={204} spaceY={6}>
        <box width={702} height={62}>
          <Row width={702} height={62} />
          <image name="icon" x={18} y={11} width={40} height={40} />
          <Text name="name" x={76} height={62} valign="middle" fontSize={27} />
          <Text name="value" x={300} height={62} valign="middle" fontSize={32} bold />
          <image name="arrow" skin="ui/baseImg/img_jt15.png" x={470} y={18} />
          <Text
            name="gain"
            x={508}
            height={62}
            valign="middle"
            fontSize={30}
            bold
            color="#1c6b40"
          />
        </box>
      </list>
      <hBox x={42} y={EDGE + 272} height={70} space={65} align="middle">
        <Text var="labtip" fontSize={28} bold />
        <JadeButton var="btnAttr" label="里程碑" width={184} height={70}>
          <Dot var="imgTipAttr" x={164} y={-6} />
        </JadeButton>
      </hBox>
      <Foot gold={{ var: 'btngo', label: '前往' }} />
    </Low>
    <TopBar var="cointips" />
    <BottomBar>
      <list var="listTab" width={5 * PLACE} height={116} repeatY={1}>
        <Kind />
      </list>
    </BottomBar>
  </Page>
);
