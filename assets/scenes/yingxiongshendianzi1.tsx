/**
 * Heroes rise by recipes: one is chosen from all that the player could have, and his window fills
 * with light.
 */

import {
  AptitudeBadge,
  BrushText,
  CampFilter,
  CostLine,
  Dot,
  fullScreen,
  GoldButton,
  HeroCell,
  Medal,
  Medals,
  MoreBelow,
  Nothing,
  Page,
  PaleText,
  Row,
  Scene,
  Stars,
  Text,
} from '#pieces';
import { Faces } from './hero/goods';

/**
 * Sets out a page with a hall above EDGE, where the chosen hero stands before a window of five
 * panes, and below it his attributes, a filter by camp, a grid of recipes and a foot with the
 * materials, the cost and the button. The upper parts are placed from the top, while the end of
 * the grid and the foot are placed from the bottom, so on a taller screen it is the grid that
 * grows.
 */
const EDGE = 556;
/**
 * Where the grid ends and the foot begins on a screen of the standard height. It is turned into a
 * distance from the bottom: the grid stops at height - FOOT, and the foot, FOOT_HEIGHT tall, hangs
 * at height - FOOT - FOOT_HEIGHT, so the two meet at any screen height.
 */
const FOOT = 1030;
/** News run over its lower edge. */
const FOOT_HEIGHT = 188;
/**
 * Shared by the filter and the dots over its signs, which are not its children and would stay
 * behind if only the filter moved. The first three dots land at x 204, 288 and 372.
 */
const FILTER = { x: 24, y: 668 };
/** From one camp's sign to the next, and where the first one has its dot. */
const CAMP = { step: 84, first: 180 };

/**
 * Drawn from the back to the front: frame, face, then camp, plus sign and stars; the count has its
 * own line below the frame. Three materials fill their list exactly, 3 * 108 + 2 * 24 = 372, so a
 * fourth lies outside its width.
 */
const Material = () => (
  <box runtime="render.runtime.runtime.CardStarBox" width={108} height={140}>
    <image name="ctn" skin="ui/heroList/tujianlvse.png" width={108} height={108} />
    <image name="icon" x={7} y={7} width={94} height={94} />
    <Faces />
    <image name="camp" x={6} y={6} width={30} height={30} />
    <image name="add" skin="ui/baseImg/btn_add.png" x={34} y={26} width={40} height={40} />
    <Stars name="star" centerX={0} y={82} />
    <Dot name="imgTip" x={86} y={-6} />
    <PaleText name="labCnt" y={109} width={108} align="center" fontSize={24} bold />
  </box>
);

/**
 * Name and value are held by opposite sides, so either may grow towards the middle. Four of them
 * fill the line: 4 * 168 + 3 * 10 = 702.
 */
const Attr = () => (
  <box width={168} height={54}>
    <Row width={168} height={54} />
    <Text name="name" x={14} height={52} valign="middle" fontSize={22} />
    <Text name="value" right={14} height={52} valign="middle" fontSize={24} bold />
  </box>
);

/**
 * A hero's cell made taller, to 160, for the bar under the face, which ends at 156. The number
 * comes after the bar because it is written on it.
 */
const Recipe = () => (
  <HeroCell runtime="render.runtime.runtime.CardUpGrid" height={160}>
    <image name="job" x={86} width={32} height={32} />
    <progressBar name="prog" skin="ui/baseImg/bar.png" y={132} width={124} height={24} />
    <PaleText name="num" y={131} width={124} height={24} align="center" valign="middle" />
    <Dot name="tip1" x={98} y={-2} />
  </HeroCell>
);

/**
 * All five panes share one position and start hidden, so each picture has to carry its own part of
 * the window; they come before the model and stay behind it. The cost has its anchor in its middle
 * at x 578, the centre of btnDone (430 + 296 / 2), and so stays centred over the button whatever
 * its length. The bar of the foot has mouseEnabled, which makes it take touches itself.
 */
export default (
  <Page
    strip={false}
    bar={false}
    scene={
      <Scene skin="ui/bgs/starHall.jpg" edge={EDGE} top={0}>
        {[0, 1, 2, 3, 4].map((at) => (
          <image
            var={`imgPane${at}`}
            skin={`ui/palace/pane${at}.png`}
            x={163}
            y={50}
            visible={false}
          />
        ))}
        <box var="boxModel" x={375} y={516} />
        <box var="boxHero" width={640} height={140}>
          <AptitudeBadge var="ziZhiBox" x={20} y={30} />
          <BrushText var="labName" x={92} y={16} fontSize={48} height={60} valign="middle" />
          <box x={20} y={86} width={150} height={44}>
            <image skin="ui/baseImg/pill.png" width={150} height={44} />
            <image var="imgIcon" x={6} y={4} width={36} height={36} />
            <image var="imgJob" x={46} y={4} width={36} height={36} />
            <PaleText var="labPosition" x={88} height={44} valign="middle" />
          </box>
        </box>
        <Medals side="right" top={0}>
          <Medal var="btnTip" sign="rules" text="规则" />
          <Medal var="btnDetail" sign="search" text="详情" />
        </Medals>
        <box centerX={0} bottom={-30} width={330} height={64}>
          <image skin="ui/baseImg/ribbon_paper.png" width={330} height={64} />
          <hBox centerX={0} height={56} space={12} align="middle">
            <Text text="升到" fontSize={28} bold />
            <Stars var="listStar" />
          </hBox>
        </box>
      </Scene>
    }
  >
    <list var="listAttr" x={24} y={600} width={702} height={54} repeatY={1} spaceX={10}>
      <Attr />
    </list>
    <CampFilter var="boxCamps" {...FILTER} />
    {['imgTipAll', 'imgTipCamp1', 'imgTipCamp2'].map((dot, at) => (
      <Dot
        var={dot}
        x={FILTER.x + CAMP.first + at * CAMP.step}
        y={FILTER.y + 4}
        width={24}
        height={24}
      />
    ))}
    <list
      var="listCard"
      x={27}
      top={764}
      bottom={fullScreen.height - FOOT}
      width={696}
      repeatX={5}
      spaceX={19}
      spaceY={14}
    >
      <Recipe />
    </list>
    <MoreBelow bottom={fullScreen.height - FOOT} />
    <Nothing
      kind="heroes"
      var="imgNil"
      text="这里还没有可以升星的伙伴，先去召唤吧"
      y={860}
      visible={false}
    />

    <box width={750} height={FOOT_HEIGHT} bottom={fullScreen.height - FOOT - FOOT_HEIGHT}>
      <image
        skin="ui/baseImg/bar_bottom.png"
        left={-1000}
        right={-1000}
        height={FOOT_HEIGHT + 8}
        mouseEnabled
      />
      <list var="listCardStar" x={28} y={14} width={372} height={140} repeatY={1} spaceX={24}>
        <Material />
      </list>
      <CostLine var="boxCost" isOnInk x={578} y={12} anchorX={0.5} />
      <GoldButton var="btnDone" label="升星" labelSize={34} x={430} y={62} width={296} height={86}>
        <Dot var="imgTipDone" x={276} y={-6} />
      </GoldButton>
    </box>
  </Page>
);
