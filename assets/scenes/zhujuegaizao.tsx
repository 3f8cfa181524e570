/** The leader, made of cloud and light: six stars feed him. */

import {
  ClearOfHost,
  CostLine,
  Foot,
  GoldText,
  Low,
  Page,
  PaleText,
  Ribbon,
  Row,
  Scene,
  TallBox,
  Text,
} from '#pieces';

/**
 * Shared by the scene and the list of attributes, which starts 56 below it, at 772. Moving it
 * moves both together.
 */
const EDGE = 716;
/**
 * Middles of the stars, not their corners: even ones on the left, odd ones on the right, a new row
 * every two. Star 0 is at (88, 176), star 5 at (662, 536); 88 + 662 = 750 keeps the columns even
 * on the page.
 */
const stars = Array.from({ length: 6 }, (_, at) => ({
  x: at % 2 ? 662 : 88,
  y: 176 + Math.floor(at / 2) * 180,
}));

/**
 * Takes half of 116 off the middle, so star 0 has its corner at (30, 118). The button's name
 * carries the number, box0 to box5, while icon and lev are called the same in each star and have
 * to be looked up inside their own box. Star 1, at the top right, also carries the ClearOfHost.
 */
const Part = ({ at }: { at: number }) => (
  <scaleButton
    var={`box${at}`}
    x={stars[at]!.x - 58}
    y={stars[at]!.y - 58}
    width={116}
    height={116}
  >
    {at === 1 && <ClearOfHost y={54} />}
    <image name="icon" x={8} y={8} width={100} height={100} />
    <PaleText name="lev" y={84} width={116} align="center" fontSize={24} bold />
  </scaleButton>
);

/**
 * boxUp covers the whole page and comes after the stars, so it needs mouseThrough: without it, its
 * empty area would take the touches meant for them. imgFull starts hidden.
 */
export default (
  <Page
    strip={false}
    scene={
      <Scene var="imgAdptBg" skin="ui/bgs/remould.jpg" edge={EDGE} top={0} sinks>
        <TallBox x={375} y={596}>
          <box var="boxModel" />
        </TallBox>
        <image var="imgSelect" skin="ui/remould/chosen.png" width={136} height={136} />
        {stars.map((_, at) => (
          <Part at={at} />
        ))}
        <Ribbon var="Jobtask" />
      </Scene>
    }
    tools={[{ var: 'btntip', text: '规则', sign: 'rules' }]}
  >
    <Low>
      <list var="listAttr" x={24} top={EDGE + 56} width={702} height={230} spaceY={12}>
        <box width={702} height={62}>
          <Row width={702} height={62} />
          <image name="icon" x={18} y={11} width={40} height={40} />
          <Text name="name" x={76} height={62} valign="middle" fontSize={27} />
          <Text name="value" x={300} height={62} valign="middle" fontSize={32} bold />
          <Text
            name="gain"
            x={460}
            height={62}
            valign="middle"
            fontSize={28}
            bold
            color="#1c6b40"
          />
        </box>
      </list>
    </Low>
    <hBox var="boxCost" centerX={0} bottom={270} height={42} space={40} align="middle">
      <CostLine var="boxCost11" />
      <CostLine var="boxCost12" />
    </hBox>
    <GoldText
      var="imgFull"
      text="已满级"
      bottom={150}
      width={750}
      align="center"
      fontSize={40}
      visible={false}
    />
    <box var="boxUp" left={0} right={0} top={0} bottom={0} mouseThrough>
      <Foot gold={{ var: 'btnUP', label: '改造', dot: 'imgTip' }} />
    </box>
  </Page>
);
