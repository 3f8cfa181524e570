/** A rare hero steps out of the light, with his name, what he is and what he can do. */

import {
  Backdrop,
  BigStars,
  BrushText,
  fullScreen,
  JadeButton,
  Low,
  PaleText,
  riseLater,
  SkillCell,
  slamLater,
  spin,
  WideBox,
} from '#pieces';

/** Distance of the page below the middle of the screen, so that storms have room above him. */
const LOWER = 40;
/** Where he stands. */
const FEET = 784;
/**
 * What can be tapped lies above and below the buttons that summon, on all phones: players tap on
 * where these were.
 */
const SKILLS = FEET + 82;
/** Frames until his name falls: first he takes his colours. What he is and can do follows. */
const NAMED = 10;
/** Width in pixels that the storms of the rarest heroes fill. */
const STORM = 930;

export default (
  <view {...fullScreen}>
    <Backdrop var="imgAdptBg" skin="ui/bgs/summonTable.jpg" mouseEnabled />
    <box var="boxSuper" width={750} height={1334} centerX={0} centerY={LOWER} mouseThrough>
      <box x={375} y={500} ani1={spin}>
        <image
          var="imgRays"
          skin="ui/zhaohuan/sun.png"
          width={760}
          height={760}
          anchorX={0.5}
          anchorY={0.5}
        />
      </box>
      <WideBox reach={STORM} x={375} y={FEET}>
        <box var="boxStorm" />
      </WideBox>
      <box var="boxLineEff" x={375} y={FEET + 12} />
      <box var="boxModel" x={375} y={FEET} scaleX={0.8} scaleY={0.8}>
        <image var="imgSuperHead" x={-350} y={-674} width={700} height={700} />
      </box>
      <box var="boxRareEff" x={632} y={700} />
      <box
        x={101}
        y={370}
        width={130}
        height={560}
        anchorX={0.5}
        anchorY={0.5}
        mouseThrough
        ani2={slamLater(NAMED)}
      >
        <image
          var="imgShade"
          skin="ui/zhaohuan/shade.png"
          x={-55}
          y={-120}
          width={240}
          height={480}
        />
        <box var="ziZhiBox" x={4} width={120} height={70}>
          <box var="zizhi" x={60} y={32} />
          <image var="imgZiZhi" x={8} width={104} height={61} />
        </box>
        <BrushText
          var="labSuperName"
          x={14}
          y={84}
          width={96}
          fontSize={84}
          leading={4}
          align="center"
          wordWrap
          color="#ffe59e"
          stroke={10}
        />
      </box>
      <BigStars
        var="listStar"
        centerX={0}
        y={FEET + 22}
        cellWidth={50}
        ani2={riseLater(FEET + 22, NAMED + 4)}
      />
      <hBox centerX={0} y={SKILLS} ani2={riseLater(SKILLS, NAMED + 6)}>
        <list var="listSkill" height={100} repeatY={1} spaceX={25} mouseThrough>
          <SkillCell />
        </list>
      </hBox>
      <hBox
        centerX={0}
        y={SKILLS + 124}
        height={48}
        space={12}
        align="middle"
        ani2={riseLater(SKILLS + 124, NAMED + 8)}
      >
        <image var="imgType" width={44} height={44} />
        <image var="imgJob" width={40} height={40} />
        <PaleText var="labPos" fontSize={28} />
      </hBox>
    </box>
    <Low>
      <JadeButton var="btnShare" label="评论" x={24} y={1220} width={170} height={74} />
      <JadeButton var="btnReborn" label="传记" x={556} y={1220} width={170} height={74} />
      <PaleText text="点击任意处继续" y={1240} centerX={0} fontSize={26} alpha={0.8} />
    </Low>
  </view>
);
