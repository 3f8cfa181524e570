/** Who serves a hero as his deputies. Lies in the hero panel. */

import {
  Dot,
  HeroArrows,
  HeroHead,
  HeroTitle,
  Low,
  Medal,
  Nothing,
  Page,
  PaleText,
  Ribbon,
  Row,
  Scene,
  Stars,
  TallBox,
  Text,
} from '#pieces';

/**
 * Lower end of the scene, 48 below the hero's feet. The list of deputies and the notice that
 * stands in for it both start 40 under it, at 692.
 */
const EDGE = 652;
/** Where the hero stands. On long screens he grows there, and the banners stay above him. */
const FEET = 604;
/**
 * The middles of the four banners, in pairs at 291 and 173 from the page's middle at 375. Between
 * the inner two 216 stay free for the hero.
 */
const columns = [84, 202, 548, 666];

/**
 * Takes half the banner's width off its middle, so place 0 starts at 19 and place 3 ends at 731.
 * Neighbours are 118 apart but 130 wide, so their boxes overlap by 12 and the later one is on top
 * there. The index has to be 0 to 3; beyond that x would become NaN without any error. The lock
 * comes after the icon and lies over its middle.
 */
const Place = ({ at }: { at: number }) => (
  <scaleButton
    var={`box${at}`}
    runtime="render.runtime.fujiang.RTFJCell"
    x={columns[at]! - 65}
    y={168}
    width={130}
    height={250}
  >
    <image name="banner" skin="ui/deputies/shut.png" />
    <image name="icon" x={23} y={34} width={84} height={84} />
    <image name="camp" x={19} y={30} width={26} height={26} />
    <Stars name="star" centerX={0} y={104} />
    <image name="_imgS" skin="ui/baseImg/img_suo.png" x={43} y={54} />
    <PaleText name="name" y={128} width={130} align="center" fontSize={25} />
    <PaleText name="level" y={162} width={130} align="center" fontSize={22} />
    <Dot name="tip" x={88} y={8} />
  </scaleButton>
);

/** How his might lights one band after the other. */
const Serving = () => (
  <box width={702} height={156} mouseEnabled>
    <Row width={702} height={156} />
    <HeroHead name="head" size={92} x={20} y={32} />
    <Text name="name" x={130} y={12} fontSize={28} bold />
    <Text name="power" x={230} y={16} fontSize={24} color="#b04a12" />
    <Text name="byStars" right={20} y={18} fontSize={22} color="#8a7060" />
    <list
      name="bands"
      x={124}
      y={48}
      width={566}
      height={66}
      spaceX={0}
      repeatY={1}
      mouseEnabled={false}
    >
      <box width={70} height={66}>
        <image name="cord" skin="ui/deputies/cord.png" x={-12} y={18} />
        <image name="lamp" skin="ui/jingjie/lamp_lit.png" x={13} width={45} height={40} />
        <Text name="upTo" y={38} width={70} align="center" fontSize={22} />
      </box>
    </list>
    <Text name="byPower" x={130} y={120} fontSize={22} color="#1c6b40" />
  </box>
);

/**
 * The deputies' list is exactly two rows of 156 with a gap of 12 high, and three cells of 226 with
 * two gaps fill the 702 of listAttrs. In a row the 566 of the bands hold eight of 70; with no
 * space between them a cord that starts at -12 reaches back into the band before. The bands take
 * no touches, so a touch on them counts for the row. The note and the medal are placed from the
 * bottom and stand outside Low, so they keep to the page's lower end.
 */
export default (
  <Page
    bar={false}
    strip={false}
    scene={
      <Scene
        skin="ui/bgs/throne.jpg"
        edge={EDGE}
        top={0}
        sinks
        feet={FEET}
        hung={
          <>
            {columns.map((_, at) => (
              <Place at={at} />
            ))}
            <HeroTitle />
          </>
        }
      >
        <TallBox x={375} y={FEET}>
          <box var="boxModel" />
        </TallBox>
        <HeroArrows at={[114, 564, 500]} />
        <Ribbon var="labCP" isRed />
      </Scene>
    }
  >
    <Low>
      <list var="listCard" x={24} top={EDGE + 40} width={702} height={324} spaceY={12}>
        <Serving />
      </list>
      <list var="listAttrs" x={24} width={702} height={60} spaceX={12} repeatY={1}>
        <box width={226} height={60}>
          <Row width={226} height={60} />
          <Text name="name" x={16} height={60} valign="middle" fontSize={24} />
          <Text
            name="value"
            right={16}
            height={60}
            valign="middle"
            fontSize={26}
            bold
            color="#1c6b40"
          />
        </box>
      </list>
      <Nothing kind="heroes" var="labNull" textVar="labHint" text="" top={EDGE + 40} bottom={252} />
    </Low>
    <Text text="副将不能上阵，也不能升星" x={40} bottom={150} fontSize={22} color="#7a5140" />
    <box x={636} bottom={130} width={80} height={110}>
      <Medal var="btnBands" sign="master" text="全部档位" isOnPaper />
    </box>
  </Page>
);
