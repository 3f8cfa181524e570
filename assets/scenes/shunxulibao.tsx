/** Packs along two roads: each opens the next. */

import {
  Bubble,
  Dot,
  GoldButton,
  JadeButton,
  Page,
  PaleText,
  Row,
  Scene,
  Shine,
  Switch,
  Thing,
  TimeLeft,
} from '#pieces';

/**
 * Scene, night and list all hang from this line: the night begins 10 below it and the list 12.
 */
const EDGE = 306;
/**
 * Roads, light and lock are reckoned from this size, but the button inside is placed by hand.
 */
const PACK = { width: 334, height: 196 };
/** From one row of packs to the next, and how wide the road is between two. */
const STEP = 225;
/**
 * 225 less 196 leaves 29.
 */
const GAP = STEP - PACK.height;
/** Above the first row. */
const TOP = 16;
/**
 * The same margin is left on the other side, where a pack ends at 726 of 750.
 */
const LEFT = 24;
/**
 * Leaves 34 between the two columns, since the left pack ends at 358.
 */
const RIGHT = 392;

/** The road winds: at the right end it turns back. */
const PLACES = [
  { x: LEFT, y: TOP },
  { x: RIGHT, y: TOP },
  { x: RIGHT, y: TOP + STEP },
  { x: LEFT, y: TOP + STEP },
];
/**
 * Runs from 356 to 394 and so slips 2 under the pack on each side, which leaves no seam.
 */
const BETWEEN = { x: LEFT + PACK.width - 2, width: RIGHT - LEFT - PACK.width + 4 };
/**
 * Centred under a pack: 144 + 46 + 144 make its 334.
 */
const DOWN = { x: LEFT + 144, width: 46 };
/**
 * The place in this array becomes the name, `way0` to `way4`, so the order must stay. The fourth
 * piece runs from 435 to 450, the very end of a row, and the fifth from 0 to 18 at the top of the
 * next; together they carry the road across the border.
 */
const WAYS = [
  { ...BETWEEN, y: TOP + 75, height: 46 },
  { ...DOWN, x: RIGHT + 144, y: TOP + PACK.height - 2, height: GAP + 4 },
  { ...BETWEEN, y: TOP + STEP + 75, height: 46 },
  { ...DOWN, y: TOP + STEP + PACK.height - 2, height: GAP - TOP + 2 },
  // What comes down from the row above.
  { ...DOWN, y: 0, height: TOP + 2 },
];

/**
 * Both buttons take this one place, centred with 60 on either side, and the dot is reckoned from
 * it.
 */
const button = { x: 60, y: 118, width: 214, height: 62 };

/**
 * `at` gives both the name, `box0` to `box3`, and the place, so it must stay within `PLACES`.
 */
const Pack = ({ at }: { at: number }) => (
  <box name={`box${at}`} {...PACK} {...PLACES[at]}>
    <Shine name="light" width={PACK.width} height={PACK.height} />
    <Row name="ground" {...PACK} />
    <list name="listItem" centerX={0} y={18} height={84} repeatY={1} spaceX={10}>
      <Thing />
    </list>
    <JadeButton name="btnFree" label="免费" {...button} />
    <GoldButton name="btnBuy" {...button} />
    <image name="hasget" skin="ui/baseImg/tx_ylq.png" x={108} y={72} />
    <image name="lock" skin="ui/baseImg/img_suo.png" x={PACK.width - 30} y={-8} />
    <Dot name="tip" x={button.x + button.width - 16} y={button.y - 8} />
  </box>
);

/**
 * One entry of the list is a whole turn of the road with four packs, not one pack. The roads are
 * drawn first, so that the packs cover their overlapping ends.
 */
export default (
  <Page
    strip={false}
    scene={
      <Scene
        skin="ui/bgs/gift_road.jpg"
        top={0}
        edge={EDGE}
        shares
        rowsStay
        title="步步有礼"
        hung={<TimeLeft var="labTickAct" x={46} y={128} />}
      >
        <box var="boxTabs" x={28} y={222} width={360} height={56}>
          <Switch
            var="tabType"
            width={360}
            words={[
              { text: '东路', dot: 'imgTip0' },
              { text: '西路', dot: 'imgTip1' },
            ]}
          />
        </box>
        <box var="boxWords" x={28} y={190}>
          <Bubble tail="right" x={0} y={0} width={330} text="走一步亮一盏，不许跳格子。" />
        </box>
      </Scene>
    }
    onBar={<PaleText text="前一份领了，后一份才开" x={32} height={116} valign="middle" />}
  >
    <image skin="ui/offers/night.png" left={-1000} right={-1000} top={EDGE + 10} bottom={110} />
    <image skin="ui/offers/night.png" width={750} top={EDGE + 10} bottom={110} />
    <list var="listAct1" top={EDGE + 12} bottom={116} width={750} repeatX={1} vScrollBarSkin="">
      <box width={750} height={2 * STEP}>
        {WAYS.map((place, at) => (
          <image name={`way${at}`} {...place} />
        ))}
        {PLACES.map((_, at) => (
          <Pack at={at} />
        ))}
      </box>
    </list>
  </Page>
);
