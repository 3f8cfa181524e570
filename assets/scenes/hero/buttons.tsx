/** The buttons around the hero: what can be done with him, and where else he can be developed. */

import { ClearOfHost, Dark, Dot, JadeButton, PaleText } from '#pieces';
import type { Elements } from '#scene/elements';
import { tagFor } from '#scene/tagFor';

type ButtonProps = Elements['scaleButton'] & {
  /** Also the name of the picture. */
  var: string;
  text: string;
  /** Fields of the view for the text and for the dot. */
  labVar?: string;
  dot?: string;
};

/** A round sign with its name below. */
const RoundButton = ({ var: name, text, labVar, dot, ...props }: ButtonProps) => (
  <scaleButton var={name} width={84} height={82} {...props}>
    <image name="icon" skin={`ui/hero/${name}.png`} x={13} width={58} height={58} />
    <PaleText
      var={labVar}
      name="label"
      text={text}
      y={54}
      width={84}
      align="center"
      fontSize={22}
    />
    {!!dot && <Dot var={dot} x={54} y={-4} />}
  </scaleButton>
);

/** They stand as far apart as the screen allows. */
const Column = tagFor('customUI.AiryColumn', 'vBox');
const column = { width: 84, bottom: 10, maxSpace: 38, mouseThrough: true };

/** Ways to develop him, on the left. */
export const BaseButtons = () => (
  <Column var="BaseBtnBox" x={8} top={92} {...column}>
    <RoundButton var="btnLegend" text="传记" dot="imTipLegend" />
    <RoundButton var="btnFeature" text="时装" dot="imgTipFeature" />
    <RoundButton var="btnPeiYang" text="丹药" dot="imgTipPellet" />
    <RoundButton var="BtnMingWen" text="铭文" dot="imgTipGraph" />
    <RoundButton var="btnRealm" text="境界" dot="imgTipRealm" />
    <RoundButton var="btnCampChange" text="阵营" />
  </Column>
);

/** What can be done with him, on the right. */
export const TopButtons = () => (
  <Column var="topBtnHbox" x={658} top={10} {...column}>
    <ClearOfHost y={70} />
    <RoundButton var="btnLock" text="锁定" />
    <RoundButton var="btnShare" text="分享" />
    <RoundButton var="btnComment" text="评论" />
    <RoundButton var="btnChangeAni" text="展示形象" labVar="labChangeAni" />
    <RoundButton var="btnBack" text="回退" />
    <RoundButton var="btnReborn" text="重生" />
    <RoundButton var="btnUnbind" text="解绑" />
    <RoundButton var="btnRemould" text="改造" dot="imgTipRemould" />
  </Column>
);

const CHANNELS = ['跨服', '世界', '公会'];

/** Where he can be shown to others. */
export const ShareBox = () => (
  <box var="boxShare" x={464} y={104} width={186} height={264} visible={false} zOrder={1}>
    <Dark width={186} height={264} />
    {CHANNELS.map((text, at) => (
      <JadeButton
        var={`btnShare${at + 1}`}
        label={text}
        x={18}
        y={18 + at * 78}
        width={150}
        height={70}
        labelSize={24}
      />
    ))}
  </box>
);

/** What he does in fights in which he doesn't stand, beside his score. */
export const AssistBox = () => (
  <box var="boxHundun" width={750} height={96} bottom={0} visible={false} mouseThrough>
    <scaleButton var="boxStageSkill" x={118} width={84} height={90}>
      <image skin="ui/baseImg/slot.png" x={8} width={68} height={68} />
      <image skin="ui/baseImg/btn_add.png" x={18} y={10} width={48} height={48} />
      <image var="imgAssist" x={12} y={4} width={60} height={60} />
      <PaleText text="助战技能" y={64} width={84} align="center" fontSize={22} />
    </scaleButton>
    <scaleButton var="boxStageOdd" x={548} width={84} height={90}>
      <image skin="ui/hero/boxStageOdd.png" x={8} width={68} height={68} />
      <PaleText text="降临" y={64} width={84} align="center" fontSize={22} />
    </scaleButton>
  </box>
);

/** To the next hero of the list, and back. */
export const Arrows = () => (
  <box var="prevBox" width={750} height={90} bottom={210} mouseThrough>
    <scaleButton var="btnPrev" x={106} width={90} height={90}>
      <image skin="ui/baseImg/arrow.png" x={69} y={21} scaleX={-1} />
    </scaleButton>
    <scaleButton var="btnNext" x={554} width={90} height={90}>
      <image skin="ui/baseImg/arrow.png" x={21} y={21} />
    </scaleButton>
  </box>
);
