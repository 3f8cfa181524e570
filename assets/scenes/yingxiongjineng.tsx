/**
 * On the hero panel: the unique skills that he wears, his insights and his amulets, and the ways to
 * more of them.
 */

import { Divider, Dot, LevelSeal, Medal, Text } from '#pieces';
import type { Child } from '#scene/jsx-runtime';

/**
 * Draws four large places for skills in a row, and under them four small ones in two pairs, each
 * pair led by an upright sign; a row of medals closes the panel. SkillPlace and Small only set out
 * the parts, and the class in runtime finds them by name within its own box. What must be reached
 * from the whole view has a var built from the place's number, so those numbers are part of the
 * contract.
 */
const SKILL = 116;
/**
 * The side of a small slot. Its picture, its container and its box follow from it, but the lock
 * and the plus sign are set by hand for 92 and would sit off centre at another size.
 */
const SMALL = 92;

/**
 * Places stand 180 apart: at = 0 gives x 17, at = 3 gives 557, which ends at 673 and leaves 17 on
 * the right as on the left. Mind the two ways of counting: the boxes are boxSkill1 to boxSkill4,
 * their dots imgTipSkill0 to imgTipSkill3.
 */
const SkillPlace = ({ at }: { at: number }) => (
  <box
    var={`boxSkill${at + 1}`}
    runtime="render.runtime.runtime.CardSkillBox"
    x={17 + at * 180}
    y={14}
    width={SKILL}
    height={SKILL + 42}
  >
    <image name="ground" skin="ui/baseImg/slot.png" width={SKILL} height={SKILL} />
    <image name="icon" width={SKILL} height={SKILL} />
    <image name="imgLock" skin="ui/baseImg/img_suo.png" x={37} y={34} />
    <image
      name="add"
      skin="ui/signs/more.png"
      tint="#b8803c"
      x={40}
      y={40}
      width={36}
      height={36}
    />
    <LevelSeal name="boxlev" lab="skilllev" x={76} y={76} />
    <Text name="name" x={-24} y={SKILL + 8} width={SKILL + 48} align="center" fontSize={25} bold />
    <Dot var={`imgTipSkill${at}`} x={96} y={-8} />
  </box>
);

/**
 * The two pairs share one look and differ in their class and in their dot, so these are handed in.
 */
interface SmallProps {
  /**
   * The path of the class that drives the place: one for the insights, another for the amulets.
   */
  runtime: string;
  /**
   * Goes into the var as it is, from 1 to 4 across both pairs, so ExSkill3 is the first amulet.
   */
  at: number;
  x: number;
  /**
   * Drawn last, so above the slot and the icon; here it is the dot, found by name in the first
   * pair and by var in the second.
   */
  children?: Child;
}

/** What a small place shows, whatever it is for. */
const Small = ({ runtime, at, x, children }: SmallProps) => (
  <box var={`ExSkill${at}`} runtime={runtime} x={x} y={194} width={SMALL} height={SMALL + 36}>
    <image skin="ui/baseImg/slot.png" width={SMALL} height={SMALL} />
    <box name="ctn" width={SMALL} height={SMALL} />
    <image name="icon" width={SMALL} height={SMALL} />
    <image name="imglock" skin="ui/baseImg/img_suo.png" x={25} y={22} />
    <image
      name="imgadd"
      visible={false}
      skin="ui/signs/more.png"
      tint="#b8803c"
      x={31}
      y={31}
      width={30}
      height={30}
    />
    <Text name="name" x={-20} y={SMALL + 6} width={SMALL + 40} align="center" fontSize={22} />
    {children}
  </box>
);

/**
 * The line break in the text sets its two characters one below the other. It has to come in
 * braces, since a plain JSX attribute would keep the backslash and the n as they are.
 */
const Sign = ({ text, x }: { text: string; x: number }) => (
  <box x={x} y={194} width={40} height={SMALL}>
    <image skin="ui/jueXue/sign.png" width={40} height={SMALL} />
    <label
      text={text}
      width={40}
      height={SMALL}
      align="center"
      valign="middle"
      fontSize={24}
      color="#ffe9c0"
      leading={4}
      bold
    />
  </box>
);

/**
 * The box boxXinDe is as large as the view and lies over Twobox, so it needs mouseThrough, or its
 * empty parts would take the touches meant for the skills. Hiding it takes away its sign and both
 * insights at once, while the amulets keep their place.
 */
export default (
  <view width={690} height={474} mouseThrough>
    <box var="Twobox" width={690} height={170} mouseThrough>
      {[0, 1, 2, 3].map((at) => (
        <SkillPlace at={at} />
      ))}
    </box>
    <box var="boxXinDe" width={690} height={474} mouseThrough>
      <Sign text={'心\n得'} x={0} />
      <Small runtime="render.taskMap.ExSkillBox" at={1} x={60}>
        <Dot name="imgTip" x={74} y={-8} />
      </Small>
      <Small runtime="render.taskMap.ExSkillBox" at={2} x={198}>
        <Dot name="imgTip" x={74} y={-8} />
      </Small>
    </box>
    <Sign text={'护\n符'} x={352} />
    <Small runtime="render.runtime.runtime.RuinItem" at={3} x={412}>
      <Dot var="imgTipRune0" x={74} y={-8} />
    </Small>
    <Small runtime="render.runtime.runtime.RuinItem" at={4} x={550}>
      <Dot var="imgTipRune1" x={74} y={-8} />
    </Small>
    <Divider y={334} width={690} />
    {/* News run below them. */}
    <hBox y={350} centerX={0} height={98} space={40}>
      <Medal var="btnPreview" sign="uniqueSkills" text="绝学馆" isOnPaper dot="imgTipLibrary" />
      <Medal var="btnxd" sign="idea" text="心得书" isOnPaper dot="imgTipInsight" />
      <Medal var="btnShop" sign="shop" text="商店" isOnPaper />
      <Medal var="btnIntro" sign="rules" text="绝学规则" isOnPaper />
      <Medal var="Tipbtn" sign="rules" text="心得规则" isOnPaper />
    </hBox>
  </view>
);
