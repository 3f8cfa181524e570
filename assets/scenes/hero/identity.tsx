/**
 * The upper part of the hero panel: the hero before the land of his camp, with his name, stars and
 * strength.
 */

import { Backdrop, BigStars, Dark, GoldText, PaleText } from '#pieces';
import type { Elements } from '#scene/elements';

/** So far the land reaches below the upper part, behind the sheet. */
const BEHIND = 678;
/** The sheet's edge keeps its place in the pictures, which are 1624 high. */
const land = { showsFoot: true, focus: 1 - BEHIND / 1624 };

export const Land = () => (
  <box left={0} right={0} top={0} bottom={-BEHIND}>
    <Backdrop var="imgAdptBg" {...land} />
    <Backdrop var="imgLand" {...land} />
  </box>
);

/**
 * Here field is the var of a second, yellow text that follows the fixed words; without it the
 * bubble holds the fixed words alone, as imgzizhidesc does. Whatever else a box accepts is spread
 * last in Bubble, so it can override the hidden state and the zOrder.
 */
type BubbleProps = Elements['box'] & { var: string; text: string; field?: string };

/** Says what a sign means. */
export const Bubble = ({ text, field, width = 190, height = 60, ...props }: BubbleProps) => (
  <box width={width} height={height} visible={false} zOrder={1} {...props}>
    <Dark width={width} height={height} />
    <hBox centerX={0} centerY={0} space={8} align="middle">
      <PaleText text={text} fontSize={22} leading={8} />
      {!!field && <PaleText var={field} fontSize={22} color="#ffe59e" />}
    </hBox>
  </box>
);

/**
 * The empty boxGlow sits at 55, 40, the middle of both the box and the badge (7 + 96 / 2 and 12 +
 * 56 / 2), and comes first so that what is put into it lies behind the badge. The picture heXin
 * reaches 30 pixels past the box's right edge.
 */
const Aptitude = () => (
  <box var="ziZhiBox" x={8} y={8} width={110} height={80}>
    <box var="boxGlow" x={55} y={40} />
    <image var="zizhi" x={7} y={12} width={96} height={56} />
    <image var="heXin" skin="ui/baseImg/heXin.png" x={104} y={22} width={36} height={36} />
  </box>
);

/**
 * The button is 72 high though its shade is only 38, which leaves room to tap above and below. The
 * row is centred as a whole, so the three texts may differ in length.
 */
const Job = () => (
  <scaleButton var="btnjob" centerX={0} y={112} width={300} height={72}>
    <image skin="ui/baseImg/shade.png" y={12} width={300} height={38} />
    <hBox centerX={0} y={12} height={38} space={16} align="middle">
      <PaleText var="joblab" fontSize={22} color="#ffe59e" />
      <PaleText var="joblab1" fontSize={22} />
      <PaleText var="joblab2" fontSize={22} />
    </hBox>
  </scaleButton>
);

/**
 * The empty boxModel marks where the hero's feet go: x 150 is the middle of boxTouch, whose bottom
 * of 106 is also the middle height of the stand (34 + 144 / 2). Moving one means moving the other.
 * The bubbles come last and start hidden, each just below the sign it explains; imgzizhidesc, for
 * instance, starts at y 88, where the aptitude box ends.
 */
export const Identity = () => (
  <>
    <image var="boxeff" skin="ui/hero/halo.png" centerX={0} bottom={150} width={440} height={440} />
    <image skin="ui/hero/img_stand.png" centerX={0} bottom={34} width={420} height={144} />
    <box var="boxTouch" width={300} height={390} centerX={0} bottom={106}>
      <box var="boxModel" x={150} bottom={0} />
    </box>

    <Aptitude />
    <hBox centerX={-10} y={14} height={52} space={-2} align="middle">
      <scaleButton var="btnicon" width={72} height={72}>
        <image var="imgIcon" x={10} y={10} width={52} height={52} />
      </scaleButton>
      <GoldText var="labName" fontSize={32} stroke={6} />
    </hBox>
    <BigStars var="listStar" centerX={0} y={74} />
    <Job />

    <box var="zhanliDi" centerX={0} bottom={-2} width={300} height={52}>
      <image skin="ui/baseImg/zhanlidi.png" width={300} height={52} />
      <hBox centerX={0} height={44} space={12} align="middle">
        <PaleText text="战力" />
        <GoldText var="labCP" fontSize={28} />
      </hBox>
    </box>

    <Bubble var="imgdesc" text="阵营" field="labcamp" centerX={0} y={70} />
    <Bubble var="imgjobdesc" text="职业" field="labjob" centerX={0} y={168} />
    <Bubble var="imgzizhidesc" text="资质越高，成长越快" width={240} x={14} y={88} />
  </>
);
