/** The wheel of a rank: six prizes around the hand that points at one of them. */

import { ClearOfHost, CloseButton, fullScreen, Night, PaleText, Thing } from '#pieces';

/**
 * The middle of the 750 by 960 box. Rays, wheel, hand, knob and prizes are all placed from it, so
 * they move as one.
 */
const MIDDLE = { x: 375, y: 480 };
const WHEEL = 568;
/**
 * How far the middle of a prize is from the middle of the wheel. Neighbours 60 degrees apart are
 * just as far from each other, 172, so frames of 132 stay clear.
 */
const WAY = 172;
const SIZE = 108;
const prizes = Array.from({ length: 6 }, (_, at) => {
  // Degrees go clockwise from the top, and the start at -30 keeps the top free. Prize 0 lands at x
  // 375 - 86 = 289, y about 331; prize 2, at 90 degrees, lies level with the middle at x 547.
  const turn = ((at * 60 - 30) * Math.PI) / 180;
  return { x: MIDDLE.x + WAY * Math.sin(turn), y: MIDDLE.y - WAY * Math.cos(turn) };
});

/**
 * The frames are drawn in a pass of their own before the icons, so no frame covers a prize; each
 * is 12 larger on every side and starts hidden. "as 0" only suits the type checker: the names
 * still run from select0 to select5. The hand turns about a point three quarters down its picture,
 * which the knob, drawn later, covers.
 */
export default (
  <view {...fullScreen}>
    <Night />
    <box width={750} height={960} centerX={0} centerY={-90} mouseThrough>
      <image
        skin="ui/bgs/beliefRays.webp"
        {...MIDDLE}
        width={2000}
        height={2000}
        anchorX={0.5}
        anchorY={0.5}
      />
      <box centerX={0} y={-6} height={54}>
        <image skin="ui/baseImg/ribbon.png" left={-60} right={-60} height={54} />
        <PaleText text="专属大奖" height={50} valign="middle" fontSize={28} bold />
      </box>
      <label
        var="labName"
        font="brush"
        fontSize={66}
        color="#dff0ff"
        stroke={10}
        strokeColor="#2a4ab0"
        y={66}
        width={750}
        height={90}
        align="center"
        valign="middle"
      />
      <image
        skin="ui/bgs/beliefWheel.webp"
        x={MIDDLE.x - WHEEL / 2}
        y={MIDDLE.y - WHEEL / 2}
        width={WHEEL}
        height={WHEEL}
      />
      {prizes.map(({ x, y }, at) => (
        <image
          var={`select${at as 0}`}
          skin="ui/baseImg/chosen.png"
          x={x - SIZE / 2 - 12}
          y={y - SIZE / 2 - 12}
          width={SIZE + 24}
          height={SIZE + 24}
          visible={false}
        />
      ))}
      {prizes.map(({ x, y }, at) => (
        <Thing var={`icon${at as 0}`} size={SIZE} x={x - SIZE / 2} y={y - SIZE / 2} />
      ))}
      <image var="imgArr" skin="ui/belief/hand.png" {...MIDDLE} anchorX={0.5} anchorY={0.75} />
      <scaleButton var="btnChlg" x={MIDDLE.x - 72} y={MIDDLE.y - 72} width={144} height={144}>
        <image skin="ui/belief/knob.png" width={144} height={144} />
        <PaleText
          text={'点击\n抽取'}
          width={144}
          height={140}
          align="center"
          valign="middle"
          fontSize={34}
          bold
        />
      </scaleButton>
      <PaleText
        text="全部打通，快来抽取吧！"
        y={800}
        width={750}
        align="center"
        fontSize={30}
        bold
      />
    </box>
    <CloseButton x={654} y={24}>
      <ClearOfHost y={56} />
    </CloseButton>
  </view>
);
