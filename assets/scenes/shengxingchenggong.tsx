/** Celebrates that a hero has gained a star. */

import {
  BigStars,
  Celebration,
  Dark,
  GoldText,
  grow,
  PaleText,
  riseLater,
  SkillCell,
  StarGround,
  Stars,
} from '#pieces';

/** Where the hero stands. */
const FEET = 560;
/** The star lands first, then the word falls, then come the values; in frames. */
const WORD = 14;
/**
 * Five frames after the word, so the board starts to rise once the word is on its way; the skills
 * wait six more, until frame 25.
 */
const VALUES = 19;

/**
 * The name becomes the box's var, so `boxOld` and `boxNew` can be told apart, while the parts
 * inside bear the same names in both and must be sought within their own box.
 */
const Head = ({ name, x }: { name: string; x: number }) => (
  <box var={name} runtime="render.runtime.runtime.HeadBox" x={x} y={26} width={124} height={124}>
    <image name="ctn" skin="ui/heroList/tujianlvse.png" width={124} height={124} />
    <image name="icon" x={8} y={8} width={108} height={108} />
    <image name="camp" x={7} y={7} width={32} height={32} />
    <StarGround x={7} y={92} width={110} />
    <Stars name="star" centerX={0} y={95} />
  </box>
);

/**
 * One row of `listAttr`. With its gap of 4 a row takes 46, so four fit into 184. The old value is
 * aligned right and ends at 290, the new one starts at 396, and the arrow keeps its place between
 * them however long the numbers are.
 */
const Change = () => (
  <box width={540} height={42}>
    <image name="icon" x={20} y={4} width={34} height={34} />
    <PaleText name="labName" x={70} height={40} valign="middle" />
    <PaleText name="now" x={170} width={120} height={40} align="right" valign="middle" />
    <image skin="ui/baseImg/arrow.png" x={330} y={8} width={26} height={26} />
    <PaleText name="next" x={396} height={40} valign="middle" color="#55f6cf" bold />
  </box>
);

/**
 * The first number given to `riseLater` repeats the y of its box, so 672 and 1052 have to be
 * changed in both places. The hero's outer box carries the animation and `boxModel` its own scale
 * of 0.94, so neither overwrites the other.
 */
export default (
  <Celebration title="升星成功" wait={WORD}>
    <box x={375} y={FEET} ani1={grow}>
      <box var="boxModel" scaleX={0.94} scaleY={0.94} />
    </box>
    <BigStars var="listStar" centerX={0} y={600} />
    <GoldText var="labStar" y={600} height={44} valign="middle" fontSize={32} />

    <box x={95} y={672} width={560} height={366} ani1={riseLater(672, VALUES)}>
      <Dark width={560} height={366} />
      <Head name="boxOld" x={104} />
      <image skin="ui/baseImg/arrow.png" x={256} y={64} />
      <Head name="boxNew" x={332} />
      <list var="listAttr" x={10} y={168} width={540} height={184} repeatX={1} spaceY={4}>
        <Change />
      </list>
    </box>
    <box y={1052} width={750} height={104} mouseThrough ani1={riseLater(1052, VALUES + 6)}>
      <hBox var="boxSkill" centerX={0} space={18} align="middle">
        <GoldText text="技能提升" fontSize={26} />
        <list var="listSkill" height={100} repeatY={1} spaceX={16}>
          <SkillCell />
        </list>
      </hBox>
    </box>
  </Celebration>
);
