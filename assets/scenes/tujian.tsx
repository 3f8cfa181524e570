/**
 * The codex: a camp's group photo, below it everybody who belongs to the camp, and the camps to
 * choose from.
 */

import {
  BrushText,
  CAMPS,
  Dot,
  GoldButton,
  JadeButton,
  Page,
  PaleText,
  Scene,
  Text,
} from '#pieces';
import { tagFor } from '#scene/tagFor';

const UICardLibra = tagFor('render.card.rt.UICardLibra', 'box');
/**
 * A list by its element, so the cell is given as its child and the usual repeatX and spaceX apply.
 */
const RTDelayShowList = tagFor('render.runtime.runtime.RTDelayShowList', 'list');
/**
 * Looks after the camps at the bottom, whose children are named item0 to item4.
 */
const RTNav = tagFor('render.runtime.runtime.RTNav', 'tab');
const PressBox = tagFor('customUI.PressBox', 'box');

/**
 * Height of the group photo. The figures get their origin 16 above this edge and the cards begin
 * 18 below it, at 400.
 */
const EDGE = 382;
/**
 * The cards end where this bar begins, so both use the same number and no card is hidden behind
 * it.
 */
const FOOT = 112;
/**
 * The groups are laid out beforehand and all start hidden, so at most ten can be filled and shown;
 * more need a higher number here.
 */
const GROUPS = 10;
/**
 * Five heroes and four gaps fill a group's list: 5 * 120 + 4 * 24 = 696. A wider card would break
 * the row of five.
 */
const WIDTH = 120;
/**
 * Also the height of a group's list, which is thus one row high at first. With the gap of 20, each
 * further row adds 170.
 */
const HEIGHT = 150;
/**
 * Width of one camp. Five of them take 410 and end at 420, just before the recommend button at
 * 440, so a sixth would lie under it.
 */
const PLACE = 82;

/**
 * The glow comes first and is 6 larger on each side, so only its rim shows around the card. Name
 * and level are drawn after the foot strip, which spans 93 to 145, to stay readable on it. tip2
 * reaches 14 above the card, which fits into the gap of 20 between two rows.
 */
const Hero = () => (
  <box runtime="render.card.codex.RTTjHero" width={WIDTH} height={HEIGHT}>
    <image
      name="glow"
      skin="ui/baseImg/chosen.png"
      x={-6}
      y={-6}
      width={132}
      height={HEIGHT + 12}
    />
    <image name="ctn" skin="ui/heroList/tujianlvse.png" width={WIDTH} height={HEIGHT} />
    <image name="icon" x={9} y={5} width={102} height={102} />
    <image skin="ui/heroList/foot.png" x={5} y={93} width={110} height={52} />
    <PaleText name="labName" y={91} width={WIDTH} align="center" fontSize={24} bold />
    <PaleText name="level" y={117} width={WIDTH} align="center" fontSize={22} color="#ffe59e" />
    <image name="team" x={2} y={2} width={30} height={30} />
    <box name="tip2" x={20} y={-14} width={96} height={34}>
      <image skin="ui/baseImg/pill.png" tint="#ff9a8a" width={96} height={36} />
      <image skin="icon/sicon_10002.png" x={8} y={1} width={32} height={32} />
      <PaleText name="yb" x={44} height={32} valign="middle" fontSize={22} bold />
    </box>
  </box>
);

/**
 * Hidden and one row high until it is filled. The cards start at 51, so two rows end at 51 + 150 +
 * 20 + 150 = 371, far beyond the 200 given here; list and group have to grow with the number of
 * heroes, or the next group in the vBox overlaps them.
 */
const Group = () => (
  <UICardLibra width={702} height={200} visible={false}>
    <image skin="ui/baseImg/stone.png" y={6} />
    <Text name="title" x={34} height={36} valign="middle" fontSize={28} bold color="#4e2a26" />
    <image skin="ui/baseImg/line.png" x={160} y={17} width={440} />
    <Text name="num" right={0} height={36} valign="middle" fontSize={26} bold />
    <RTDelayShowList
      hasPlaces={false}
      name="cards"
      x={3}
      y={51}
      width={696}
      height={HEIGHT}
      repeatX={5}
      spaceX={24}
      spaceY={20}
      selectEnable={false}
    >
      <Hero />
    </RTDelayShowList>
  </UICardLibra>
);

/**
 * Camps count from 0 here but their pictures from 1: the first camp has item0, tip0 and CAMPS[1].
 * The order of the names below therefore decides which picture and which dot belong to which name.
 */
const Camp = ({ at, name }: { at: number; name: string }) => (
  <PressBox name={`item${at}`} x={at * PLACE} width={PLACE} height={100}>
    <image skin={CAMPS[at + 1]} x={12} y={4} width={58} height={58} />
    <PaleText text={name} y={66} width={PLACE} align="center" fontSize={22} />
    <Dot var={`tip${at}`} x={58} y={-2} />
  </PressBox>
);

/**
 * Photo, cards and bar are fixed, and only pCards scrolls; the vBox in it sets the groups one
 * below the other with 18 between them. The ring is the first child of the tab, so the camps are
 * drawn over it, and it is exactly one place wide: the third camp needs it at x 2 * 82 = 164.
 * boxShapes and boxFigures are empty here and come after the shade, so what is put into them is
 * not darkened by it. The bar's picture reaches 1000 beyond both sides to cover wider screens.
 */
export default (
  <Page
    strip={false}
    bar={false}
    scene={
      <Scene var="imgCamp" top={0} edge={EDGE}>
        <image skin="ui/baseImg/shade.png" width={750} height={EDGE} alpha={0.6} />
        <box var="boxShapes" y={276} alpha={0.6} />
        <box var="boxFigures" y={EDGE - 16} />
        <BrushText
          var="labCamp"
          x={28}
          y={8}
          fontSize={84}
          color="#ffe59e"
          stroke={12}
          strokeColor="#5a1220"
        />
        <hBox right={24} y={20} height={60} space={4} align="middle">
          <PaleText var="labMet" fontSize={44} bold color="#ffe59e" />
          <PaleText var="labAll" fontSize={28} bold />
        </hBox>
      </Scene>
    }
  >
    <panel var="pCards" x={24} top={EDGE + 18} bottom={FOOT} width={702} vScrollBarSkin="">
      <vBox var="boxCard" y={0} width={702} space={18}>
        {Array.from({ length: GROUPS }, () => (
          <Group />
        ))}
      </vBox>
    </panel>
    <box width={750} height={FOOT} bottom={0}>
      <image
        skin="ui/baseImg/bar_bottom.png"
        left={-1000}
        right={-1000}
        height={FOOT}
        mouseEnabled
      />
      <RTNav var="tabBelong" x={10} y={8} width={PLACE * 5} height={100}>
        <image
          var="belongSelected"
          skin="ui/baseImg/ring.png"
          x={0}
          y={-8}
          width={PLACE}
          height={PLACE}
        />
        {['朋克', '传奇', '街头', '阴', '阳'].map((name, at) => (
          <Camp at={at} name={name} />
        ))}
      </RTNav>
      <JadeButton var="btnRecomm" label="推荐" x={440} y={20} width={142} height={72} />
      <GoldButton var="btnFormat" label="布阵" x={592} y={20} width={142} height={72} />
    </box>
    <scaleButton
      var="btnHelp"
      skin="ui/baseImg/btn_help.png"
      x={18}
      y={106}
      width={72}
      height={72}
    />
    <box right={20} y={88} width={200} height={60} mouseThrough>
      <image skin="ui/baseImg/pill.png" y={10} width={200} height={40} />
      <PaleText text="伙伴" x={16} y={10} height={40} valign="middle" fontSize={22} />
      <PaleText
        var="labGrid"
        x={66}
        y={10}
        height={40}
        valign="middle"
        fontSize={22}
        color="#ffe59e"
      />
      <scaleButton var="btnAddGrid" x={144} y={-6} width={72} height={72}>
        <image skin="ui/baseImg/btn_add.png" x={16} y={16} width={40} height={40} />
      </scaleButton>
    </box>
  </Page>
);
