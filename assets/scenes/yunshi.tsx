/**
 * The fates of a hero: the seven stars of the Dipper, of which each hero lights his own. Lies in
 * the hero panel.
 */

import {
  Dot,
  Foot,
  HeroArrows,
  HeroTitle,
  Low,
  Medal,
  Nothing,
  Page,
  PaleText,
  Ribbon,
  Row,
  Scene,
  Text,
} from '#pieces';
import { places, ways } from './fate/dipper';

const EDGE = 700;
/** The sixth and seventh come after the others in the sky; these two only take fairy arts. */
const FAIRY = [5, 6];

const Star = ({ at }: { at: number }) => {
  const [x, y] = places[at - 1]!;
  return (
    <scaleButton var={`box${at}`} x={x - 70} y={y - 70} width={140} height={170}>
      {FAIRY.includes(at) && <image name="rays" />}
      <image name="light" skin="ui/fate/light.png" x={-15} y={-15} />
      <image name="ground" skin="ui/fate/open.png" />
      <image name="icon" x={17} y={17} width={106} height={106} />
      <image name="lock" skin="ui/baseImg/img_suo.png" x={52} y={50} width={36} height={36} />
      <PaleText name="name" y={118} width={140} align="center" fontSize={24} bold />
      <PaleText name="level" y={146} width={140} align="center" fontSize={22} color="#ffe59e" />
      <Dot name="tip" x={98} y={14} />
    </scaleButton>
  );
};

export default (
  <Page
    bar={false}
    strip={false}
    scene={
      <Scene skin="ui/bgs/dipper.jpg" edge={EDGE} top={0} sinks hung={<HeroTitle />}>
        <image skin="ui/fate/road.png" />
        <box var="boxRoads" mouseEnabled={false}>
          {ways.map((ends, way) => (
            <image name={ends.join('-')} skin={`ui/fate/road${way}.png`} />
          ))}
        </box>
        {/* Never larger, as the stars above keep their distance on every screen. */}
        <box var="boxModel" x={196} y={664} />
        <HeroArrows at={[2, 318, 572]} />
        {places.map((_, at) => (
          <Star at={at + 1} />
        ))}
        <Ribbon var="labCP" isRed />
      </Scene>
    }
  >
    <Low>
      <Medal var="btnAttr" sign="total" text="总属性" x={16} y={EDGE + 10} isOnPaper />
      <Medal var="Tipbtn" sign="rules" text="规则" x={638} y={EDGE + 10} isOnPaper />
      <list
        var="listAttrs"
        x={28}
        y={826}
        width={694}
        height={236}
        repeatX={2}
        spaceX={14}
        spaceY={10}
      >
        <box width={340} height={52}>
          <Row kind="pale" width={340} height={52} />
          <Text name="name" x={20} height={52} valign="middle" fontSize={25} />
          <Text name="value" right={20} height={52} valign="middle" fontSize={28} bold />
        </box>
      </list>
      <Nothing
        kind="fates"
        var="labNone"
        text="点亮一颗星，给伙伴戴上命格"
        top={EDGE + 40}
        bottom={252}
      />
    </Low>
    <Foot
      jade={{ var: 'btnShop', label: '商店' }}
      gold={{ var: 'btnRoutte', label: '占卜', dot: 'imgTipDivine' }}
    />
  </Page>
);
