/** The buttons around the hero: what can be done with him, and where else he can be developed. */

import { Dot, PaleText } from '#pieces';
import type { Elements } from '#scene/elements';

type ButtonProps = Elements['scaleButton'] & {
  /** Also the name of the picture. */
  var: string;
  text: string;
  skin?: string;
  /** Field of the view for the dot. */
  dot?: string;
};

/** A round sign with its name below. */
const RoundButton = ({ var: name, text, skin = name, dot, ...props }: ButtonProps) => (
  <scaleButton var={name} width={80} height={92} {...props}>
    <image name="icon" skin={`ui/hero/${skin}.png`} x={6} width={68} height={68} />
    <PaleText text={text} x={-6} y={64} width={92} align="center" fontSize={18} />
    {!!dot && <Dot var={dot} x={54} y={-4} />}
  </scaleButton>
);

/** Ways to develop him, on the left. */
export const BaseButtons = () => (
  <vBox var="BaseBtnBox" x={10} y={96} width={80} space={6}>
    <RoundButton var="btnLegend" text="传记" dot="imTipLegend" />
    <RoundButton var="btnFeature" text="时装" dot="imgTipFeature" />
    <RoundButton var="btnPeiYang" text="丹药" dot="imgTipPellet" />
    <RoundButton var="BtnMingWen" text="铭文" dot="imgTipGraph" />
    <RoundButton var="btnCampChange" text="阵营" />
  </vBox>
);

/** What can be done with him, on the right. */
export const TopButtons = () => (
  <vBox var="topBtnHbox" x={660} y={14} width={80} space={6}>
    <RoundButton var="btnLock" text="锁定" skin="suoding" />
    <RoundButton var="btnShare" text="分享" />
    <RoundButton var="btnComment" text="评论" />
    <RoundButton var="btnChangeAni" text="形象" />
    <RoundButton var="btnBack" text="回退" />
    <RoundButton var="btnUnbind" text="解绑" />
  </vBox>
);

/** To the next hero of the list, and back. */
export const Arrows = () => (
  <box var="prevBox" width={750} height={84} bottom={190} mouseThrough>
    <scaleButton var="btnPrev" x={104} width={84} height={84}>
      <image skin="ui/baseImg/arrow.png" x={66} y={18} scaleX={-1} />
    </scaleButton>
    <scaleButton var="btnNext" right={104} width={84} height={84}>
      <image skin="ui/baseImg/arrow.png" x={18} y={18} />
    </scaleButton>
  </box>
);
