/**
 * The battlefield of the guild war: a sea full of islands, and around it how the war and the player
 * stand.
 */

import {
  BAR,
  Bar,
  BrushText,
  ClearOfHost,
  Coin,
  fullScreen,
  GoldButton,
  GoldText,
  Page,
  PaleText,
} from '#pieces';
import type { Child } from '#scene/jsx-runtime';
import { tagFor } from '#scene/tagFor';
import { Chosen, TALK } from './chosen';
import { places, SEA, Sea } from './sea';

/**
 * Lays the parts of the battlefield over one another, with the sea at the bottom as the page's
 * scene. Above it come the clocks and the small map, the player's states, the panel of a tapped
 * island with the chat, the bar, the cover shown while reviving, and last the button that leads
 * back from the wide view. Later layers are drawn over earlier ones, so their order matters. They
 * cover much of the screen but are mouseThrough, so that a tap on an empty spot still reaches the
 * sea.
 */
const EnemysBox = tagFor('render.clan.clanFight.runtime.EnemysBox', 'box');

/**
 * Ties a box to all four edges of its parent, so that it grows with the screen.
 */
const all = { left: 0, right: 0, top: 0, bottom: 0 };
/**
 * Stretches a ground 1000 beyond both sides of its box of 750, so that a wider screen shows no
 * bare strip beside it. The boxes themselves stay 750 wide, which keeps their contents in the
 * middle.
 */
const wide = { left: -1000, right: -1000 };

/** On ink at both ends of the upper edge. */
const Purse = ({ var: field, x, children }: { var: string; x: number; children: Child }) => (
  <box x={x} y={24} width={150} height={42}>
    <image skin="ui/baseImg/time.png" width={150} height={42} />
    {children}
    <PaleText
      var={field}
      x={48}
      width={92}
      height={42}
      align="center"
      valign="middle"
      fontSize={25}
      bold
    />
  </box>
);

/**
 * The bar begins 130 above the upper edge and ends at -130 + 222 = 92, so there is still ink when
 * the screen goes on above the page. The two purses leave 16 at either side: the left one starts
 * at 16, the right one ends at 584 + 150 = 734. Both clocks are centred on the full width between
 * them.
 */
const Top = () => (
  <>
    <image skin="ui/baseImg/bar_top.png" {...wide} y={-130} height={222} mouseEnabled />
    <Purse var="labEnergy" x={16}>
      <image skin="ui/signs/energy.png" tint="#ffe59e" x={12} y={6} width={30} height={30} />
    </Purse>
    <PaleText var="endTimeLeft" y={8} width={750} align="center" fontSize={24} color="#d6cbef">
      <ClearOfHost x={64} />
    </PaleText>
    <GoldText var="labEndTime" y={38} width={750} align="center" fontSize={36}>
      <ClearOfHost x={64} />
    </GoldText>
    <Purse var="labDiamond" x={584}>
      <ClearOfHost x={-414} />
      <Coin coinType={2} x={8} y={1} />
    </Purse>
  </>
);

/** What folds a box away, with an arrow that turns. */
const Fold = ({
  var: field,
  arrow,
  x,
  y,
}: {
  /**
   * Field of the view for the button itself.
   */
  var: string;
  /**
   * Field for the box around the arrow. It is a point at the middle of the plate, and the arrow is
   * anchored by its own centre there, so turning the box turns the arrow on the spot.
   */
  arrow: string;
  /**
   * The button is 88 wide; x puts its middle under what it folds: 101 + 44 = 145 for the list, 607
   * + 44 = 651 for the small map.
   */
  x: number;
  y: number;
}) => (
  <scaleButton var={field} x={x} y={y} width={88} height={52}>
    <image skin="ui/baseImg/lacquer.png" x={4} y={6} width={80} height={36} />
    <box var={arrow} x={44} y={24}>
      <image skin="ui/baseImg/chevron.png" anchorX={0.5} anchorY={0.5} rotation={-90} />
    </box>
  </scaleButton>
);

/** Who comes to take an island of the guild, and what the player himself does. */
const States = () => (
  <>
    <list
      var="listPlayers"
      x={14}
      y={106}
      width={262}
      height={136}
      repeatX={1}
      spaceY={8}
      selectEnable={false}
    >
      <EnemysBox width={262} height={64}>
        <image name="ground" skin="ui/baseImg/shade.png" width={262} height={64} />
        <image name="head" x={10} y={9} width={46} height={46} />
        <PaleText name="labStateTip" x={66} y={9} fontSize={23} bold />
        <PaleText name="labPos" right={12} y={10} color="#ffe9b8" />
        <PaleText name="labTime" right={12} y={10} color="#ffe9b8" />
        <progressBar name="proHP" skin="ui/baseImg/bar.png" x={66} y={42} width={184} height={12} />
      </EnemysBox>
    </list>
    <Fold var="btnRunning" arrow="playersTipArrow" x={101} y={246} />
  </>
);

/**
 * Size of the small map, and the scale for its spots. At x 566 it ends at 736, 14 from the right
 * edge.
 */
const CHART = { width: 170, height: 132 };

/**
 * Shrinks the sea to CHART: a place in the middle of the sea comes to 0.5 * 170 = 85 and 0.5 * 132
 * = 66, rounded to whole pixels. Spots are anchored by their centre, so the larger one of a city
 * stays on its place; currentPos stands on its foot instead. Each spot bears the name of its
 * place, by which it can be found in boxSpots. The spots and smallView take no taps, so that these
 * reach smallMap beneath. For a place that is no city the last spread adds nothing.
 */
const SmallMap = () => (
  <>
    <box var="boxMapScale" x={566} y={108} {...CHART}>
      <image
        skin="ui/baseImg/dark.png"
        x={-5}
        y={-5}
        width={CHART.width + 10}
        height={CHART.height + 10}
      />
      <box var="smallMap" {...CHART}>
        <image skin="ui/clan_war/mapBg.jpg" {...CHART} />
        <box var="boxSpots" {...CHART} mouseEnabled={false}>
          {places.map(({ name, x, y, isCity }) => (
            <image
              name={name}
              skin="ui/clan_war/spot0.png"
              x={Math.round((x / SEA.width) * CHART.width)}
              y={Math.round((y / SEA.height) * CHART.height)}
              anchorX={0.5}
              anchorY={0.5}
              {...(isCity && { scaleX: 1.4, scaleY: 1.4 })}
            />
          ))}
        </box>
        <image
          var="smallView"
          skin="ui/clan_war/frame.png"
          anchorX={0.5}
          anchorY={0.5}
          width={80}
          height={60}
          mouseEnabled={false}
        />
        <image
          var="currentPos"
          skin="ui/clan_war/ownSpot.png"
          anchorX={0.5}
          anchorY={1}
          visible={false}
        />
      </box>
    </box>
    <Fold var="btnSmallMap" arrow="imgMapArrow" x={607} y={246} />
  </>
);

/**
 * A round button with a sign from ui/signs. Only x differs between the two: at 576 and 656 they
 * leave a gap of 8, and y 302 sets them just under the fold of the small map, which ends at 246 +
 * 52 = 298.
 */
const Round = ({ var: field, sign, x }: { var: string; sign: string; x: number }) => (
  <scaleButton var={field} x={x} y={302} width={72} height={72}>
    <image skin="ui/baseImg/medal_ink.png" x={1} y={1} width={70} height={70} />
    <image skin={`ui/signs/${sign}.png`} tint="#fff3d6" x={18} y={18} width={36} height={36} />
  </scaleButton>
);

/** Hangs in the middle of the sea until the fight begins, or when the guild is out. */
const Banner = ({
  var: field,
  ground,
  children,
}: {
  /**
   * Field for the whole banner. Both banners hang at the same height and start hidden, so show one
   * at a time.
   */
  var: string;
  /**
   * Field for an empty box at the banner's middle, 375 and 90. It comes before the children, so
   * whatever is put into it lies behind the words.
   */
  ground: string;
  /**
   * The words, placed from the banner's upper left corner.
   */
  children: Child;
}) => (
  <box var={field} y={470} width={750} height={180} visible={false} mouseEnabled={false}>
    <box var={ground} x={375} y={90} />
    {children}
  </box>
);

/** Two lines of the war's chat; news run below them. */
const Talk = () => (
  <box var="boxChat" y={TALK} width={750} height={90}>
    <image skin="ui/baseImg/bar_bottom.png" {...wide} height={100} mouseEnabled />
    <image skin="ui/signs/talk.png" tint="#ffe59e" x={20} y={18} width={36} height={36} />
    <box
      var="chatListBox"
      runtime="render.chat.ChatListBox"
      x={74}
      y={7}
      width={650}
      height={58}
      mouseEnabled={false}
    />
  </box>
);

/** Lies over the sea while the player waits to revive. */
const Fallen = () => (
  <box var="rebirthBox" {...all} visible={false} mouseThrough>
    <image
      var="rebirthBg"
      skin="ui/baseImg/zhezhao1.png"
      alpha={0.62}
      {...wide}
      top={-130}
      bottom={BAR}
      mouseEnabled
    />
    <box width={750} height={300} centerX={0} centerY={-40}>
      <BrushText text="倒下了" width={750} align="center" fontSize={76} color="#ffe59e" />
      <GoldText var="rebirthTime" y={104} width={750} align="center" fontSize={46} />
      <GoldButton var="btnRebirth" label="立刻复活" x={205} y={190} width={340} height={86} />
    </box>
  </box>
);

/**
 * In the order in which they are handed to the bar. "as const" keeps the signs literal but makes
 * the list readonly, so it is copied into a new array where Bar gets it. Only btnFmt has a dot,
 * which becomes the field imgTipFmt.
 */
const tools = [
  { var: 'btnRankList', text: '排行', sign: 'rank' },
  { var: 'btnRplys', text: '战报', sign: 'record' },
  { var: 'btnKill', text: '撤退', sign: 'retreat' },
  { var: 'btnIntro', text: '规则', sign: 'rules' },
  { var: 'btnFmt', text: '布阵', sign: 'lineup', dot: 'imgTipFmt' },
] as const;

/**
 * The page's own strip and bar are switched off, and the bar is set into boxBar instead, a field
 * that can be handled like the other layers. boxLow has the height fullScreen.height and hangs at
 * the bottom: the panel at 882 and the chat at 1128 count from that height, so on a taller screen
 * they stay by the bar and do not drift up. Fallen comes after them and covers the page down to
 * BAR, catching taps there, while the bar stays in reach. boxScaleSmall starts hidden; its button
 * sits low, over the place of the bar.
 */
export default (
  <Page
    strip={false}
    bar={false}
    scene={
      <box var="boxSea" {...all}>
        <Sea />
      </box>
    }
  >
    <box var="boxNoFight" width={750} top={0} bottom={BAR} mouseThrough>
      <Top />
      <SmallMap />
      <Round var="btnScaleSmall" sign="map" x={576} />
      <Round var="btnScrollTo" sign="place" x={656} />
      <Banner var="startTimeBox" ground="startBg">
        <BrushText text="距离开战" y={38} width={750} align="center" fontSize={34} />
        <GoldText var="startTime" y={78} width={750} align="center" fontSize={50} />
      </Banner>
      <Banner var="boxFail" ground="failBg">
        <BrushText var="labFailBy" y={66} width={750} align="center" fontSize={42} />
      </Banner>
      <box var="imgFightState" y={664} width={480} height={60} centerX={0} mouseEnabled={false}>
        <image skin="ui/baseImg/time.png" width={480} height={60} />
        <PaleText
          var="labFightState"
          width={480}
          height={60}
          align="center"
          valign="middle"
          fontSize={25}
        />
      </box>
    </box>
    <box var="boxStates" width={750} top={0} bottom={BAR} mouseThrough>
      <box var="boxFighting" width={750} height={300} mouseThrough>
        <States />
      </box>
    </box>
    <box var="boxLow" width={750} height={fullScreen.height} bottom={0} mouseThrough>
      <Chosen />
      <Talk />
    </box>
    <box var="boxBar" width={750} height={BAR} bottom={0} mouseThrough>
      <Bar tools={[...tools]} />
    </box>
    <Fallen />
    <box var="boxScaleSmall" {...all} visible={false} mouseThrough>
      <GoldButton
        var="btnBackNormal"
        label="返回战场"
        x={210}
        bottom={31}
        width={330}
        height={82}
      />
    </box>
  </Page>
);
