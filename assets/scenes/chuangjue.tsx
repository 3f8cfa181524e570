/** As whom the leader appears: he stands in the light, and who else he could be is chosen below. */

import {
  AptitudeBadge,
  BAR,
  Backdrop,
  BigStars,
  BrushText,
  Chosen,
  ClearOfHost,
  Dark,
  fullScreen,
  GoldButton,
  GoldText,
  Heading,
  Medal,
  PaleText,
  Paper,
  SkillCell,
  Text,
  TreasureCell,
} from '#pieces';

/**
 * Fills the room above the bar with a backdrop, a sheet of paper along the foot and two groups of
 * parts over them. The group with the figure, skills and faces is this high and held to the
 * bottom, while name, stars and medals are held to the top. If the view is stretched beyond this
 * height, the gap between the groups grows and the lower one keeps its place on the paper. The y
 * values of the lower group thus count from this height, not from the screen's upper edge.
 */
const HEIGHT = fullScreen.height - BAR;
/**
 * Side of one cell in the list of faces. Six fill its width exactly: 6 * 112 + 5 * 6 = 702. With
 * another size the last face would be cut or a gap left.
 */
const FACE = 112;
/** The paper with all that can be chosen. */
const PAPER = 462;

/**
 * One face to choose. The order is the order of drawing: the frame of Chosen lies over the head,
 * and the lock, the band "当前" in "fire" and the text of "limit" over that. The children have names
 * and not fields because the cell is repeated for each entry.
 */
const Look = () => (
  <box width={FACE} height={FACE}>
    <image name="ground" skin="ui/baseImg/icon4.png" width={FACE} height={FACE} />
    <image name="imghead" x={8} y={8} width={FACE - 16} height={FACE - 16} />
    <Chosen width={FACE} height={FACE} />
    <image name="lock" skin="ui/baseImg/img_suo.png" x={42} y={22} width={28} height={34} />
    <box name="fire" width={FACE} height={FACE}>
      <image skin="ui/baseImg/price.png" x={4} y={74} width={FACE - 8} height={34} />
      <PaleText text="当前" y={76} width={FACE} align="center" />
    </box>
    <PaleText name="limit" x={6} y={58} width={FACE - 12} align="center" wordWrap />
  </box>
);

/**
 * Both groups and the view let taps through, as their boxes are mostly empty and overlap other
 * parts. imgpre is the arrow of imgnext mirrored: with scaleX -1 it would reach left from x = 2
 * and leave the page, so anchorX 1 brings it back to 2 to 22. Two fields differ by little more
 * than case: ziZhiBox is the badge in the row, zizhi an empty box beside it.
 */
export default (
  <view width={750} height={HEIGHT} left={0} right={0} top={0} bottom={0} mouseThrough>
    <Backdrop skin="ui/bgs/img_chuangjue.jpg" />
    <box left={-1000} right={-1000} bottom={0} height={PAPER}>
      <Paper />
      <image skin="ui/baseImg/edge.png" y={-3} left={0} right={0} height={18} />
    </box>

    <box width={750} height={HEIGHT} centerX={0} bottom={0} mouseThrough>
      <image skin="ui/chuangjue/img_stand.png" x={125} y={590} width={500} height={170} />
      <box var="ModelBox" x={375} y={676} />

      <list var="listSkill" x={48} y={784} width={526} height={132} repeatX={4} spaceX={40}>
        <SkillCell isNamed />
      </list>
      <TreasureCell var="boxequip" x={602} y={784} />
      <Heading text="可选形象" x={24} y={930} />
      <list var="listrole" x={24} y={976} width={702} height={FACE} repeatY={1} spaceX={6}>
        <Look />
      </list>
      <image
        var="imgpre"
        skin="ui/baseImg/chevron.png"
        x={2}
        y={1020}
        width={20}
        height={28}
        scaleX={-1}
        anchorX={1}
      />
      <image var="imgnext" skin="ui/baseImg/chevron.png" x={728} y={1020} width={20} height={28} />
      <Text var="labcnt" x={28} y={1110} width={220} height={80} valign="middle" fontSize={25} />
      <GoldButton var="btnChange" centerX={0} y={1110} width={246} height={80} labelSize={32} />
    </box>
    <box width={750} height={300} centerX={0} top={0} mouseThrough>
      <BrushText
        var="labName"
        x={28}
        y={26}
        fontSize={54}
        height={70}
        valign="middle"
        color="#ffe59e"
        stroke={12}
      />
      <BigStars var="listStar" x={30} y={104} />
      <hBox x={30} y={160} space={12} align="middle">
        <image var="imgcamp" width={44} height={44} />
        <image var="imgJob" width={44} height={44} />
        <AptitudeBadge var="ziZhiBox" />
      </hBox>
      <box var="zizhi" x={188} y={184} />
      <Dark x={28} y={218} width={226} height={48} />
      <GoldText
        var="labdesc"
        x={28}
        y={218}
        width={226}
        height={46}
        align="center"
        valign="middle"
        fontSize={24}
      />

      <vBox x={640} y={26} space={14}>
        <ClearOfHost y={54} />
        <Medal var="btngo" sign="prestige" text="声望" />
        <Medal var="btnCampChange" sign="camps" text="阵营" />
      </vBox>
    </box>
  </view>
);
