/** Who serves a hero as his deputies. Lies in the hero panel. */

import {
  BrushText,
  Dot,
  HeroHead,
  Medal,
  Nothing,
  Page,
  PaleText,
  Row,
  Scene,
  Stars,
  Text,
} from '#pieces';

const EDGE = 652;
const columns = [84, 202, 548, 666];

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
    <image name="_imgS" skin="ui/baseImg/img_suo.png" x={43} y={54} />
    <PaleText name="name" y={128} width={130} align="center" fontSize={25} />
    <PaleText name="level" y={162} width={130} align="center" fontSize={22} />
    <Dot name="tip" x={104} y={6} />
  </scaleButton>
);

const Serving = () => (
  <box width={702} height={132}>
    <Row width={702} height={132} />
    <HeroHead name="head" size={92} x={20} y={20} />
    <Text name="name" x={130} y={20} fontSize={28} bold />
    <Text name="power" x={230} y={24} fontSize={24} color="#b04a12" />
    <Text name="byStars" x={130} y={62} fontSize={22} />
    <Text name="byPower" x={130} y={92} fontSize={22} color="#1c6b40" />
  </box>
);

export default (
  <Page
    bar={false}
    strip={false}
    scene={
      <Scene skin="ui/bgs/throne.jpg" edge={EDGE} top={0}>
        <BrushText
          var="labName"
          y={30}
          width={750}
          align="center"
          fontSize={48}
          color="#ffe59e"
          stroke={8}
          strokeColor="#5a1220"
        />
        <Stars var="listStar" centerX={0} y={96} />
        <box var="boxModel" x={375} y={604} />
        {columns.map((_, at) => (
          <Place at={at} />
        ))}
      </Scene>
    }
  >
    <list var="listCard" x={24} top={EDGE + 20} width={702} height={290} spaceY={12}>
      <Serving />
    </list>
    <Nothing kind="heroes" var="labNull" text="还没有副将，点旗子请一位伙伴来帮忙" y={EDGE + 80} />
    <list var="listAttrs" x={40} bottom={196} width={560} height={60} spaceX={20} repeatY={1}>
      <box width={170} height={60}>
        <Text name="name" width={170} fontSize={22} />
        <Text name="value" y={28} width={170} fontSize={28} bold color="#1c6b40" />
      </box>
    </list>
    <Text text="副将不能上阵，也不能升星" x={40} bottom={150} fontSize={22} color="#7a5140" />
    <box x={636} bottom={146} width={80} height={110}>
      <Medal var="btnBands" sign="master" text="全部档位" isOnPaper />
    </box>
  </Page>
);
