/**
 * Where the heroes hunt while the player is away or thinks: they fight on a meadow that never ends.
 */

import { Dot, fullScreen, PaleText, type Sign, TallBox } from '#pieces';
import type { Elements } from '#scene/elements';
import { tagFor } from '#scene/tagFor';

/**
 * Sets a 750 by 1334 meadow over a full-screen backdrop, with the icon box, the chat row and the
 * lower bar laid over it. The two tables of places are mapped into numbered boxes, so the order of
 * a table decides which field of the view a fighter gets. Each fighter's y serves three ends: its
 * place, its zOrder, and through liftAt whether it moves up on long screens. The tabs are likewise
 * placed and named by their index.
 */
const Backdrop = tagFor('customUI.Backdrop', 'image');

/**
 * Height of the lower bar. The chat row is hung from it at BAR + 12 = 108 from the bottom, which
 * clears the bar's picture, itself BAR + 6 = 102 high.
 */
const BAR = 96;
/**
 * Width of one tab. The index sets x as well, so tab 3 starts at 264 inside bottomTab, and the
 * five together take 440.
 */
const TAB = 88;
/**
 * Both the width of btnHome and the x of bottomTab, so that the tabs begin exactly where the home
 * button ends; the last one ends at 558 of 750.
 */
const FIRST_TAB = 118;

/** On long screens those at the back stand further up, and the landmark above them. */
const LIFT = 70;
/**
 * The line between the two rows. The places at y 724, 730 and 742 are behind it; those from 838 on
 * are in front.
 */
const BACK = 800;
/**
 * The line itself counts as front: y 730 gives a lift of 70, while 800 and 838 give 0.
 */
const liftAt = (y: number) => (y < BACK ? LIFT : 0);

/** Where the heroes stand, the leader first; who is nearer is larger. */
const heroes = [
  { x: 356, y: 838, scale: 1.06 },
  { x: 230, y: 858, scale: 1.06 },
  { x: 234, y: 724, scale: 0.98 },
  { x: 96, y: 742, scale: 1 },
  { x: 104, y: 862, scale: 1.06 },
];
/**
 * The index plus one makes the field, so these become boxFoe1 to boxFoe3, and reordering them
 * swaps who stands where. The first shares its spot with boxeff, at 536 and 838, so the two must
 * move together. A negative scaleX turns the foes to face the heroes.
 */
const foes = [
  { x: 536, y: 838, scale: 1.06 },
  { x: 604, y: 730, scale: 0.98 },
  { x: 660, y: 862, scale: 1.06 },
];

/** A button in the lower bar. Some of them are locked at first. */
const Tab = ({
  at,
  sign,
  text,
  dot,
  ...props
}: Elements['scaleButton'] & { at: number; sign: Sign; text: string; dot: string }) => (
  <box name={`item${at}`} x={at * TAB} width={TAB} height={BAR}>
    <scaleButton width={TAB} height={BAR} {...props}>
      <image skin={`ui/signs/${sign}.png`} tint="#fff3d6" x={21} y={10} width={46} height={46} />
      <PaleText text={text} y={60} width={TAB} align="center" />
      <Dot var={dot} x={58} y={4} />
    </scaleButton>
    <image
      name="lock"
      skin="ui/baseImg/img_suo.png"
      x={52}
      y={30}
      width={30}
      height={30}
      visible={false}
      mouseEnabled={false}
    />
  </box>
);

/**
 * Fighters are sorted by y, at most 862 here, so the layers at 2000 and 2001 stay above them all,
 * words over effects. A hero's anchor is 170 of 180 down and in the middle, the very point (55,
 * 170) where boxStar sits. Scaling boxStar therefore keeps the feet on the ground and leaves the
 * name above at its own size.
 */
export default (
  <view {...fullScreen}>
    <Backdrop var="imgGround" mouseEnabled />
    <box var="boxMeadow" width={750} height={1334} centerX={0} bottom={0} mouseThrough>
      <box var="boxLowEffLayer" width={750} height={1334} mouseEnabled={false} />
      <box var="boxeff" x={536} y={838} mouseEnabled={false} />
      <TallBox x={196} y={586} lift={130} scaleX={0.66} scaleY={0.66} mouseEnabled={false}>
        <image var="imgLandmark" anchorX={0.5} anchorY={0.96} />
      </TallBox>
      {foes.map(({ x, y, scale }, at) => (
        <TallBox
          var={`boxFoe${at + 1}`}
          x={x}
          y={y}
          lift={liftAt(y)}
          scaleX={-scale}
          scaleY={scale}
          zOrder={y}
          mouseEnabled={false}
        />
      ))}
      {heroes.map(({ x, y, scale }, at) => (
        <TallBox
          var={`Rbox${at + 1}`}
          x={x}
          y={y}
          anchorX={0.5}
          anchorY={170 / 180}
          lift={liftAt(y)}
          width={110}
          height={180}
          zOrder={y}
          visible={false}
        >
          <box
            var={`boxStar${at + 1}`}
            x={55}
            y={170}
            scaleX={scale}
            scaleY={scale}
            mouseEnabled={false}
          >
            <image skin="ui/baseImg/img_yinying.png" anchorX={0.5} anchorY={0.5} />
          </box>
          <PaleText var={`labname${at + 1}`} y={-30} width={110} align="center" visible={false} />
        </TallBox>
      ))}
      <box var="boxHighEffLayer" width={750} height={1334} zOrder={2000} mouseEnabled={false} />
      <box var="boxWordLayer" width={750} height={1334} zOrder={2001} mouseEnabled={false} />
    </box>

    <box var="boxIcon" width={750} centerX={0} top={290} height={300} mouseThrough />
    <box
      var="boxZhan5"
      width={750}
      centerX={0}
      top={0}
      height={300}
      mouseThrough
      ani1={{ y: { 0: -60, 8: [0, 'backOut'] }, alpha: { 0: 0, 6: 1 } }}
    />

    <box var="boxChat" width={750} height={90} centerX={0} bottom={BAR + 12} mouseThrough>
      <scaleButton var="btnChat1" x={13} y={8} width={76} height={76}>
        <image skin="ui/zhujieperson/chat.png" width={76} height={76} />
        <Dot var="imgTipChat1" x={50} y={-4} />
        <PaleText var="labMsgNum1" x={46} y={-2} width={40} align="center" />
      </scaleButton>
      <box
        var="chatListBox"
        runtime="render.chat.ChatListBox"
        x={98}
        width={440}
        height={88}
        mouseEnabled={false}
      />
    </box>

    <box height={BAR} left={0} right={0} bottom={0}>
      <image skin="ui/baseImg/bar_bottom.png" left={-6} right={-6} height={BAR + 6} mouseEnabled />
      <box width={750} height={BAR} centerX={0} mouseThrough>
        <scaleButton var="btnHome" width={FIRST_TAB} height={BAR} />
        <hBox
          var="bottomTab"
          x={FIRST_TAB}
          width={TAB * 5}
          height={BAR}
          mouseThrough
          ani2={{ alpha: { 0: 0.3, 8: 1 } }}
        >
          <Tab var="btnCharge" at={0} sign="ingot" text="充值" dot="imgTipCharge" />
          <Tab var="btnWelfare" at={1} sign="welfare" text="福利" dot="imgTipWeafare" />
          <Tab var="btnTaskMap" at={2} sign="deeds" text="成就" dot="tipTaskMap" />
          <Tab var="btnOffer" at={3} sign="pass" text="战令" dot="imgTipOffer" />
          <Tab var="BtnBCHL" at={4} sign="hundred" text="百抽" dot="imgTipBCHL" />
        </hBox>
      </box>
    </box>
  </view>
);
