/** The upper part of the hero panel: the hero before the mountains of his camp, with his name, stars and strength. */

import { Backdrop, BigStars, Dark, GoldText, PaleText } from '#pieces';
import type { Elements } from '#scene/elements';

/** Explains a sign, until the next tap. */
const Bubble = ({ name, text, ...props }: Elements['box'] & { name: string; text: string }) => (
  <box var={name} width={330} height={92} visible={false} zOrder={1} {...props}>
    <Dark width={330} height={92} />
    <PaleText
      var={text}
      x={20}
      y={12}
      width={290}
      height={68}
      fontSize={20}
      wordWrap
      valign="middle"
      leading={6}
    />
  </box>
);

/** So far the land reaches below the upper part, behind the sheet. */
const BEHIND = 420;

export const Land = () => (
  <box width={750} height={1624} left={0} right={0} bottom={-BEHIND}>
    <Backdrop var="imgAdptBg" skin="ui/bgs/yxbg1.jpg" />
  </box>
);

export const Identity = () => (
  <>
    <image skin="ui/hero/img_stand.png" centerX={0} bottom={26} width={420} height={144} />
    <box var="boxModel" x={375} bottom={104} />

    <box var="ziZhiBox" x={14} y={14} width={110} height={64}>
      <box var="zizhi" width={110} height={64}>
        <image name="imgZiZhi" width={110} height={64} />
      </box>
    </box>
    <Bubble name="imgzizhidesc" text="labzizhi" x={14} y={84} />

    <hBox centerX={0} y={16} height={52} space={8} align="middle">
      <scaleButton var="btnicon" width={48} height={48}>
        <image var="imgIcon" width={48} height={48} />
      </scaleButton>
      <GoldText var="labName" fontSize={34} stroke={6} />
    </hBox>
    <Bubble name="imgdesc" text="labcamp" centerX={0} y={70} />

    <BigStars var="listStar" centerX={0} y={74} />

    <scaleButton var="btnjob" centerX={0} y={120} width={300} height={40}>
      <image skin="ui/baseImg/shade.png" width={300} height={36} />
      <hBox centerX={0} height={36} space={14} align="middle">
        <PaleText var="joblab" fontSize={20} color="#ffe59e" />
        <PaleText var="joblab1" fontSize={20} />
        <PaleText var="joblab2" fontSize={20} />
      </hBox>
    </scaleButton>
    <Bubble name="imgjobdesc" text="labjob" centerX={0} y={164} />

    <box var="zhanliDi" centerX={0} bottom={-4} width={300} height={52}>
      <image skin="ui/baseImg/zhanlidi.png" width={300} height={52} />
      <PaleText text="战力" x={62} height={44} valign="middle" />
      <GoldText var="labCP" x={118} height={44} valign="middle" fontSize={28} />
    </box>
  </>
);
