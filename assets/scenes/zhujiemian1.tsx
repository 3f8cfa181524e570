/**
 * The main city: an evening over floating rocks, terraces and a pond. The map is wider than the
 * screen and consists of four layers that move past each other; houses, people and chests stand on
 * it.
 */

import type { Recipes } from '#art';
import {
  Dark,
  Dot,
  Entry,
  FoldButton,
  fullScreen,
  GoldText,
  Icon,
  PaleText,
  TopBar,
} from '#pieces';
import type { Course, Elements } from '#scene/elements';
import type { Child } from '#scene/jsx-runtime';
import { tagFor } from '#scene/tagFor';
import recipes from '../art/zhujieperson';
import { cityIcons } from '../icons';

/**
 * Gives the size of each picture by its name; houses and rocks are laid out from these. The wider
 * type allows any string as a key, so the compiler will not notice a missing picture.
 */
const pictures: Recipes = recipes;

const GridBox = tagFor('render.runtime.runtime.GridBox', 'box');

// ---- motions: `ani2` is a breath, `ani3` the long way across the sky ----------------------------

const BREATH = 192;
/**
 * All courses across the sky are laid out on this length, so that they begin anew together. A
 * lantern needs 1000 frames after its start, so no start may be later than 1400; the last one here
 * is 1350.
 */
const JOURNEY = 2400;

/** Floats up and down around its place. */
const floating = (y: number, way: number) => ({
  y: { 0: y, [BREATH / 2]: [y - way, 'sineInOut'], [BREATH]: [y, 'sineInOut'] } as Course,
});

/** Crosses the sky and begins anew; `from` is where it is at first. */
const crossing = (from: number, first = -320, last = 1000) => {
  // Frame at which it reaches the far end at even speed. A cloud from 40 has 960 of 1320 pixels
  // before it: 2400 * 960 / 1320 gives 1745.
  const out = Math.round((JOURNEY * (last - from)) / (last - first));
  // The jump back takes a single frame, so both ends must lie where it is not seen: at -320 even
  // the widest cloud, 300, is left of its layer. The rest of the way is covered at the same speed
  // and ends at `from`, which makes the repeat seamless. `from` has to lie between the two ends.
  return { x: { 0: from, [out]: last, [out + 1]: first, [JOURNEY]: from } };
};

/** Rises from the roofs into the night, a while after the others. */
const rising = (x: number, start: number) => {
  // It begins to fade at `gone`, 200 frames before it is at the top.
  const [gone, end] = [start + 800, start + 1000];
  // Place has no key before `start`, so alpha has to hide the lantern until then. With a start of
  // 270 it is bright at 330, begins to fade at 1070 and is gone at 1270. The key at JOURNEY
  // stretches the course to the common length, which keeps the lanterns apart from each other on
  // every round.
  return {
    x: { [start]: x, [end]: [x + 60, 'sineInOut'] } as Course,
    y: { [start]: 660, [end]: 60 },
    alpha: { 0: 0, [start]: 0, [start + 60]: 1, [gone]: 0.9, [end]: 0, [JOURNEY]: 0 },
  };
};

/** Beats its wings a few times, and glides. */
const BEATS = [0, 8, 16, 24, 32, 40, 96, 104, 112, 120];
/**
 * Frames take turns between open, 1, and folded, 0.6; the long gaps after 40 and 120 are the
 * glides. BREATH comes eleventh, at the even index 10, so the course ends open as it began. An odd
 * number of beats would end it folded and make the wings jump.
 */
const flying = {
  scaleY: Object.fromEntries([...BEATS, BREATH].map((frame, at) => [frame, at % 2 ? 0.6 : 1])),
};

// ---- houses -------------------------------------------------------------------------------------

/**
 * A house by the fields of the view for its box, for the light around it when it is pressed, and
 * for its dot; then its picture and name; and where the middle of its foot stands, and how large it
 * is.
 */
type HouseRow = [
  box: string,
  light: string,
  dot: string,
  skin: string,
  text: string,
  x: number,
  scale: number,
];

/** On rocks that float in the sky, with the height of each. */
const SKY: [...HouseRow, y: number, rock: 'isle1' | 'isle2'][] = [
  ['boxTower', 'imgTower', 'imgTipPractice', 'tower', '试炼塔', 165, 0.52, 500, 'isle1'],
  ['boxCS', 'imgCS', 'imgTipCrossServer', 'crossServer', '跨服战场', 480, 0.72, 486, 'isle2'],
  ['boxDev', 'imgDev', 'imgTipDev', 'divination', '命格', 775, 0.68, 490, 'isle1'],
  ['boxSMTX', 'imgSMTX', 'imgTipGXMJ', 'mystery', '神秘探险', 1050, 0.82, 498, 'isle2'],
];

/**
 * An empty second field means that the house has no light; House then leaves that picture out.
 */
const TERRACE: HouseRow[] = [
  ['boxPalace', 'imgPalace', 'imgTipPalace', 'palace', '英雄殿', 365, 0.74],
  ['boxTuShu', 'imgTuShu', 'imgTipTushu', 'library', '绝学', 592, 0.84],
  ['boxBelief', 'imgBelief', 'BeliefTipZhu', 'belief', '信仰', 1000, 0.84],
  ['boxQXZL', '', 'imgtipQXZL', 'camp', '群雄逐鹿', 1370, 0.94],
];

/**
 * The order is the order of painting, so a later house covers an earlier one where they touch.
 * Keep that in mind before sorting these by place.
 */
const SQUARE: HouseRow[] = [
  ['boxShop', 'imgShop', 'imgTipMythShop', 'shop', '日常副本', 165, 0.95],
  ['boxArena', 'imgArena', 'imgTipArena', 'arena', '竞技场', 600, 0.76],
  // Before its neighbours: the hero of the season stands out from it.
  ['boxSummon', 'imgSummon', 'imgTipSum', 'summon', '召唤', 382, 0.84],
  ['boxMelt', 'imgMelt', 'imgTipCombine', 'melt', '锻造', 1030, 0.86],
  ['boxIns', 'imgBoss', 'imgTipTraining', 'guild', '公会', 1258, 0.82],
  ['boxExchange', 'imgExchange', 'ImgTipExchange', 'exchange', '拍卖行', 1510, 0.95],
  ['BoxBeauty', 'imgBeauty', 'imgtipbeauty', 'beauty', '佳人', 1780, 0.82],
];

/** Pictures of houses keep so much free below the foot. */
const ROOM = 12;

/**
 * Here `y` is the ground on which the house stands, not its upper edge. Plate and `extras` are
 * declared further down, which works because the view at the end is what first builds a house; it
 * has to stay below them.
 */
const House = ({ row, y }: { row: HouseRow; y: number }) => {
  // The order must match HouseRow, as the first five are all strings and a swap would go unnoticed
  // by the compiler.
  const [box, light, dot, skin, text, x, scale] = row;
  // The mark only quiets the compiler: a skin without an entry in the recipes fails on the next
  // line, when its width is read.
  const picture = pictures[skin]!;
  // The scale goes into the size and not into the box, so plate, dot and extras keep their own
  // size on small houses too.
  const size = { width: picture.width * scale, height: picture.height * scale };
  // The lower edge lies ROOM * scale below the ground, so the foot in the picture meets it
  // exactly: at scale 0.95 and ground 1072 the edge is at 1083.4. The light has the size of the
  // house and is hidden at first. The plate starts 30 above the edge and is 40 high, so it hangs
  // 10 below. Extras come last, over all of these, and are placed in unscaled pixels from the
  // corner of the box.
  return (
    <box var={box} x={x - size.width / 2} y={y - size.height + ROOM * scale} {...size}>
      <image skin={`ui/zhujieperson/${skin}.png`} {...size} />
      {!!light && <image var={light} name={`${skin}_light`} {...size} visible={false} />}
      <Plate text={text} dot={dot} centerX={0} y={size.height - 30} />
      {extras[box]}
    </box>
  );
};

/**
 * The names inside are the same on all houses, so a plate's parts are to be looked for within its
 * house; only the dot has a field in the view.
 */
const Plate = ({ text, dot, ...props }: Elements['box'] & { text: string; dot: string }) => {
  // Allows 24 for each character and 36 for the margins: two characters give 84, four give 132.
  // Latin letters count as much as Chinese ones, so such a name would get a plate that is too
  // wide.
  const width = text.length * 24 + 36;
  // The title fills the whole plate, so it is centred whatever the width.
  const middle = { width, height: 38, align: 'center', valign: 'middle' } as const;
  return (
    <box name="plate" width={width} height={40} {...props}>
      <Dark width={width} height={40} />
      <PaleText name="title" text={text} color="#ffe59e" {...middle} />
      <image name="lock" skin="ui/baseImg/img_suo.png" x={-16} y={3} width={32} height={34} />
      <Dot var={dot} x={width - 16} y={-12} />
    </box>
  );
};

/** `ani2` moves rock and house together. */
const Isle = ({ row }: { row: (typeof SKY)[number] }) => {
  // Unlike for the houses on the ground, this `y` is the upper edge of the rock.
  const [box, light, dot, skin, text, x, scale, y, rock] = row;
  // Rocks are drawn at their full size; the scale in the row applies to the house alone.
  const { width, height } = pictures[rock]!;
  // `x` is the middle of the rock, as it is for houses, so its left edge lies half a width before
  // it.
  const place = { x: x - width / 2, y, width, height };
  // The house becomes a child of the rock, so its place is counted from there: in the middle, with
  // its foot at 24 percent of the rock's height. The motion gets the same `y` as the box, or the
  // rock would jump at its first frame. The first kind of rock rises by 5, the second by 9: the
  // tower goes from 500 to 495 and back.
  return (
    <box {...place} mouseThrough ani2={floating(y, rock === 'isle1' ? 5 : 9)}>
      <image skin={`ui/zhujieperson/${rock}.png`} />
      <House row={[box, light, dot, skin, text, width / 2, scale]} y={height * 0.24} />
    </box>
  );
};

/**
 * Size also sets how dense a cloud is: 1 gives an alpha of 0.9, 0.5 gives 0.65, so small ones look
 * farther away. Its x comes from the course alone, whose first frame is the given place.
 */
const Cloud = ({ x, y, size }: { x: number; y: number; size: number }) => (
  <image
    skin="ui/zhujieperson/cloud.png"
    y={y}
    width={300 * size}
    height={126 * size}
    alpha={0.4 + size / 2}
    ani3={crossing(x)}
  />
);

/** `ani3` carries the flock, `ani2` moves the wings. */
const Cranes = () => (
  <box y={300} ani3={crossing(-200, -1200, 1100)}>
    {[0, 1, 2].map((at) => (
      <image
        skin="ui/zhujieperson/crane.png"
        x={-at * 62}
        y={(at % 2) * 40}
        width={58 - at * 8}
        height={36 - at * 5}
        anchorY={0.5}
        ani2={flying}
      />
    ))}
  </box>
);

/**
 * It is invisible from the outset and has no place of its own, as its course supplies both once
 * its time comes.
 */
const SkyLantern = ({ x, start }: { x: number; start: number }) => (
  <image
    skin="ui/zhujieperson/sky_lantern.png"
    width={34}
    height={40}
    alpha={0}
    ani3={rising(x, start)}
  />
);

/**
 * The nearer layers cover the farther ones. `mouseThrough` lets a tap on an empty spot pass to the
 * houses behind; without it the front layer would take them all. Given properties come after the
 * defaults and win over them.
 */
const Layer = (props: Elements['box']) => <box height={1704} mouseThrough {...props} />;

/** What the altar tells of summons: that tokens for ten are there, and the hero of the season. */
const Summons = () => (
  <>
    <box var="summontip" x={206} y={-2} width={86} height={50} visible={false}>
      <Dark width={86} height={50} />
      <image skin="icon/icon_207012.png" x={4} y={5} width={40} height={40} />
      <GoldText text="x10" x={44} height={48} valign="middle" fontSize={22} />
    </box>
    <box var="limitBox" x={-76} y={-14} width={100} height={122} visible={false}>
      <image var="imgPort" x={8} y={8} width={84} height={84} />
      <image var="imgBorder" width={100} height={100} />
      <image
        var="imgTimeLeft"
        skin="ui/baseImg/pill.png"
        x={-18}
        y={98}
        width={136}
        height={34}
        visible={false}
      />
      <PaleText
        var="labtime"
        x={-25}
        y={98}
        width={150}
        height={33}
        align="center"
        valign="middle"
        fontSize={22}
      />
    </box>
  </>
);

/** The house of beauties tells when it opens, and shows who needs help there. */
const Beauty = () => (
  <>
    <box var="efflight" x={110} y={120}>
      <script runtime="render.runtime.runtime.EffBox" _effID="11097" _effMotion="texiao1" />
    </box>
    <box var="effhelp" x={196} y={34} visible={false}>
      <script runtime="render.runtime.runtime.EffBox" _effID="11072" />
    </box>
    <box var="boxOpens" centerX={0} bottom={-46} width={236} height={36} visible={false}>
      <Dark width={236} height={36} />
      <hBox centerX={0} height={34} space={6} align="middle">
        <PaleText var="labtitle" text="即将开放" />
        <GoldText var="LabOpenTime" fontSize={22} />
      </hBox>
    </box>
  </>
);

/** The whirl of the violet gate turns, and the lantern of the week hangs on it. */
const Gate = () => (
  <>
    <box x={98} y={129} scaleY={1.3} mouseEnabled={false}>
      <image
        skin="ui/zhujieperson/whirl.png"
        width={76}
        height={76}
        anchorX={0.5}
        anchorY={0.5}
        ani2={{ rotation: { 0: 0, [BREATH]: 360 } }}
      />
    </box>
    <image
      var="imgLantern"
      skin="ui/zhujieperson/lantern_off.png"
      x={22}
      y={92}
      width={36}
      height={43}
      mouseEnabled={false}
    />
  </>
);

/** What stands on houses besides. */
const extras: Record<string, Child> = {
  boxSummon: <Summons />,
  BoxBeauty: <Beauty />,
  boxSMTX: <Gate />,
};

// ---- people and chests --------------------------------------------------------------------------

const Stroller = (props: Elements['box']) => (
  <box runtime="render.base.city.Stroller" mouseEnabled={false} {...props} />
);

/**
 * Has no x and is hidden, so both must be set before one is seen. The heights take turns, 1088,
 * 1102 and 1116, so that neighbours do not stand in one line.
 */
const Chest = ({ at }: { at: number }) => (
  <box var={`box${at}`} y={1088 + (at % 3) * 14} width={110} height={120} visible={false}>
    <box name="icon" />
  </box>
);

/**
 * The layers are painted from far to near and grow from 900 to 2000 in width, the nearest being as
 * wide as the map itself. Chests and people are children of the map, after all layers, so no house
 * hides them; the player's own figure comes last and stands lowest, before the others. The map
 * begins 30 below the top of its box, and the sky starts at -30 to fill that strip. Buttons, icons
 * and the bar at the top lie outside the map, so they stay where they are when it moves.
 */
export default (
  <view {...fullScreen}>
    <image var="imgTopBg" skin="ui/baseImg/zhezhao1.png" centerX={0} />
    <image var="imgBottomBg" skin="ui/baseImg/zhezhao1.png" centerX={0} />
    <box var="boxSysMap" centerX={0} centerY={0} width={750} height={1734}>
      <box var="imgSysMap" x={-60} y={30} width={2000} height={1704}>
        <Layer var="boxScrollBg1" width={900}>
          <image var="imgScrollBg1" skin="ui/bgs/city_sky.jpg" y={-30} />
          {[
            [40, 226, 1],
            [520, 330, 0.7],
            [800, 170, 0.5],
          ].map(([x, y, size]) => (
            <Cloud x={x!} y={y!} size={size!} />
          ))}
          <Cranes />
        </Layer>
        <Layer var="boxScroll2" width={1200}>
          <image var="imgScrollBg2" skin="ui/bgs/city_far.webp" y={420} />
          {[290, 640, 930, 120, 560, 1080].map((x, at) => (
            <SkyLantern x={x} start={at * 270} />
          ))}
          {SKY.map((row) => (
            <Isle row={row} />
          ))}
        </Layer>
        <Layer var="boxScroll3" width={1600}>
          <image var="imgScrollBg3" skin="ui/bgs/city_middle.webp" y={590} />
          {TERRACE.map((row) => (
            <House row={row} y={812} />
          ))}
        </Layer>
        <Layer var="boxScrollBg4" width={2000}>
          <image var="imgScrollBg4" skin="ui/bgs/city_near.webp" y={848} />
          {SQUARE.map((row) => (
            <House row={row} y={1072} />
          ))}
        </Layer>
        {Array.from({ length: 18 }, (_, at) => (
          <Chest at={at} />
        ))}
        {[0, 1, 2, 3, 4].map((at) => (
          <Stroller var={`boxmodel${at}`} x={280 + at * 300} y={1236 + (at % 3) * 7} />
        ))}
        <Stroller var="selfModel" x={420} y={1256} />
      </box>
    </box>

    <box
      var="boxIcon"
      right={0}
      y={112}
      width={750}
      height={540}
      mouseThrough
      ani1={{ alpha: { 0: 0, 10: 1 } }}
    >
      <box var="pBox" x={-35} width={785} height={540} mouseThrough>
        <GridBox var="iconGridBox">{cityIcons.map(Icon)}</GridBox>
      </box>
      <FoldButton x={666} />
    </box>

    <vBox var="boxRB" right={6} bottom={262} width={96} space={12}>
      <Entry var="btnDailyTask" text="日常" dot="imgTipDailyTask" />
      <Entry var="btnMail" text="邮件" dot="imgTipMail" count="labMail" />
      <Entry var="btnFriend" text="好友" dot="imgTipFriend" />
      <Entry var="btnRank" text="排行" dot="imgTipRank" />
      <Entry var="btnService" text="客服" />
    </vBox>

    <hBox var="boxLDH" x={88} bottom={256} height={72} space={12} align="bottom">
      <scaleButton var="BtnRecord" width={72} height={72}>
        <image
          var="Imgeff"
          skin="ui/zhujieperson/recording.png"
          width={72}
          height={72}
          visible={false}
        />
        <image var="ImgStage" skin="ui/zhujieperson/record.png" width={72} height={72} />
      </scaleButton>
    </hBox>
    <vBox var="boxLDV" x={8} bottom={256} width={72} space={12}>
      <scaleButton var="btnExpend" width={72} height={72}>
        <image
          name="arrow"
          skin="ui/zhujieperson/btnExpend.png"
          x={36}
          y={36}
          width={64}
          height={64}
          anchorX={0.5}
          anchorY={0.5}
          rotation={90}
        />
      </scaleButton>
    </vBox>

    <box var="boxTask" x={8} bottom={152} width={320} height={96} mouseThrough />
    <box var="boxLimit" right={0} y={112} mouseThrough />

    <box
      left={0}
      right={0}
      width={750}
      height={98}
      mouseThrough
      ani1={{ y: { 0: -100, 8: [0, 'cubicOut'] } }}
    >
      <TopBar var="boxHeadInfo" centerX={0} />
      <Dot var="cointip" right={10} y={70} />
    </box>
  </view>
);
