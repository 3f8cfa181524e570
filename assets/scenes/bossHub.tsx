/** A wall of posters, one for each kind of boss. */

import { BrushText, Dot, Page, PaleText, Scene, TallBox, Thing } from '#pieces';

/**
 * Stacks five posters below a street scene, each of them a button as a whole. A poster's own field
 * and its dot's are passed in, for they must differ within the view. The parts inside carry a name
 * instead, which all five share, and are looked up within their poster.
 */
const EDGE = 306;
const WIDTH = 702;
const HEIGHT = 168;
/** The ink reaches the edges of wide screens. */
const BEYOND = -1000;

interface PosterProps {
  var: string;
  picture: string;
  name: string;
  dot: string;
}

const Poster = ({ var: field, picture, name, dot }: PosterProps) => (
  <scaleButton var={field} width={WIDTH} height={HEIGHT}>
    <image name="picture" skin={`ui/bosses/${picture}.png`} width={WIDTH} height={HEIGHT} />
    <hBox name="title" x={26} y={12} height={60} space={14} align="middle">
      <BrushText text={name} fontSize={45} />
      <PaleText name="desc" fontSize={24} bold />
    </hBox>
    <list name="rwds" x={24} y={78} width={300} height={78} repeatY={1} spaceX={10}>
      <Thing size={76} />
    </list>
    <Dot var={dot} x={WIDTH - 20} y={-8} />
  </scaleButton>
);

/**
 * The posters take 5 × 168 + 4 × 8 = 872 pixels and so reach from 326 to 1198. In the scene the
 * ink comes after the TallBox, so whatever of the figure hangs below EDGE + 3 = 309 is covered by
 * it.
 */
export default (
  <Page
    strip={false}
    scene={
      <Scene
        skin="ui/bgs/bossStreetHigh.jpg"
        edge={EDGE}
        top={0}
        shares
        feet={0}
        title="首领"
        hung={<PaleText text="吃饱了再去敲门" x={40} y={122} fontSize={28} bold />}
      >
        <TallBox x={540} y={304}>
          <box var="boxModel" />
        </TallBox>
        <image
          skin="ui/baseImg/bar_bottom.png"
          left={BEYOND}
          right={BEYOND}
          top={EDGE + 3}
          height={2000}
        />
      </Scene>
    }
  >
    <vBox x={24} y={326} width={WIDTH} space={8}>
      <Poster var="bossBox1" picture="personal" name="个人首领" dot="imgTipPerson" />
      <Poster var="bossBox2" picture="vip" name="贵宾首领" dot="imgTipVip" />
      <Poster var="bossBox3" picture="trial" name="关卡首领" dot="imgtiplilian" />
      <Poster var="bossBox4" picture="world" name="世界首领" dot="imgTipWorld" />
      <Poster var="bossBox5" picture="bounty" name="悬赏首领" dot="imgTipRB" />
    </vBox>
  </Page>
);
