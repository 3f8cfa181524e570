/**
 * The skill editor: two sides on a battlefield, and below them the skill's row and what else can be
 * played.
 */

import {
  CloseButton,
  Dark,
  Dim,
  fullScreen,
  GoldButton,
  GoldText,
  JadeButton,
  PaleText,
  Switch,
} from '#pieces';
import type { Elements } from '#scene/elements';

/**
 * Builds a battlefield of twelve slots and, over its lower end, a panel with two sets of controls
 * that take turns in one place. One set edits a skill's arguments; the other, hidden at first,
 * picks a motion, its progress and an effect with its offsets. The row with the model's number
 * above them and the two buttons below them belong to both. In an Entry, x, y and width go to the
 * outer box and the rest, var included, to the text input, so a field's var gives the input itself
 * and not its frame.
 */
const sides = [0, 1];
/**
 * Side and place make the slot's var, from boxModel0_0 to boxModel1_5. The slots get no position
 * here; with the anchor at the bottom middle, the x and y set later are the point where the
 * fighter's feet are.
 */
const places = [0, 1, 2, 3, 4, 5];
/**
 * The panel's height; the dark ground is 10 higher and reaches 10 past both sides, so its edges
 * stay out of sight there. Both sets start at y 80, and the taller one ends at 80 + 422 = 502,
 * inside the 512.
 */
const PANEL = 512;

/** Where a fighter can be chosen; the editor lays it over him. */
const Slot = (props: Elements['box']) => (
  <box width={104} height={180} anchorX={0.5} anchorY={1} mouseEnabled {...props}>
    <GoldText name="role" y={-34} width={104} align="center" fontSize={24} />
  </box>
);

/** A field to type into, with a word before it. */
const Entry = ({ x, y, width = 140, ...props }: Elements['textInput']) => (
  <box x={x} y={y} width={width} height={52}>
    <image skin="ui/baseImg/lacquer.png" width={width} height={52} />
    <textInput
      x={12}
      width={width - 24}
      height={52}
      fontSize={22}
      color="#fff5e3"
      promptColor="#a89cb8"
      {...props}
    />
  </box>
);

/**
 * The defaults come before the spread, so a caller can still give another height or label size; a
 * Button without them is 60 high.
 */
const Button = (props: Elements['scaleButton']) => (
  <JadeButton height={60} labelSize={24} {...props} />
);

/**
 * Later children lie above earlier ones, so the panel covers the field, and mouseThrough lets
 * touches on empty parts of the full-size boxes reach what is below. boxSkillEditor reaches down
 * over the last row: its btnRestSkill and btnCopy stand at 80 + 362 = 442, level with btnBack2Eff
 * and in the gap between it and btnModSkill, from 146 to 398. They vanish with their set, while
 * the outer two stay. The lists are cut to whole rows: four motions of 52 with three gaps of 6
 * make 226, and three of 236 with two gaps of 7 make the width of 722.
 */
export default (
  <view {...fullScreen}>
    <Dim var="imgAdptBg" alpha={1} />
    <box var="boxField" {...fullScreen} mouseThrough />
    <box var="boxCenter" width={750} height={1334} centerX={0} centerY={0} mouseThrough>
      {sides.map((side) => places.map((at) => <Slot var={`boxModel${side}_${at}`} />))}
    </box>
    <box width={750} height={PANEL} centerX={0} bottom={0} mouseEnabled>
      <Dark left={-10} right={-10} height={PANEL + 10} mouseEnabled />
      <box x={14} y={12} width={200} height={56}>
        <Switch var="tabType" width={200} words={[{ text: '出手' }, { text: '目标' }]} />
      </box>
      <Entry var="inputModel" x={226} y={14} prompt="形象编号" />
      <Button var="btnAddModel" label="上场" x={374} y={10} width={100} />
      <GoldText
        var="labSkillName"
        x={482}
        y={14}
        width={170}
        height={52}
        align="center"
        valign="middle"
      />
      <CloseButton right={14} y={6} />

      <box var="boxSkillEditor" y={80} width={750} height={422} mouseThrough>
        <Entry var="iSkillID" x={14} prompt="技能编号" />
        <Button var="btnLoadSkillTpl" label="载入" x={162} y={-4} width={100} />
        <list var="listSkills" x={272} width={464} height={52} spaceX={8} repeatY={1}>
          <box width={149} height={52}>
            <image skin="ui/baseImg/lacquer.png" width={149} height={52} />
            <PaleText name="name" width={149} height={52} align="center" valign="middle" />
          </box>
        </list>
        <list var="listSkillArgs" x={14} y={64} width={722} height={228} spaceY={6}>
          <box runtime="render.runtime.skEditor.SkillArgCell" width={722} height={52}>
            <PaleText name="labArgName" x={8} width={290} height={52} valign="middle" />
            <image skin="ui/baseImg/lacquer.png" x={300} width={422} height={52} />
            <textInput
              name="iArgValue"
              x={314}
              width={394}
              height={52}
              fontSize={22}
              color="#fff5e3"
              prompt="0"
              promptColor="#a89cb8"
            />
          </box>
        </list>
        <box x={14} y={298} width={380} height={56}>
          <Switch
            var="tabOutcome"
            width={380}
            words={[{ text: '命中' }, { text: '暴击' }, { text: '闪避' }, { text: '倒下' }]}
          />
        </box>
        <box x={406} y={298} width={330} height={56}>
          <Switch
            var="tabSpeed"
            width={330}
            words={[{ text: '慢放' }, { text: '×1' }, { text: '×2' }]}
          />
        </box>
        <Button var="btnRestSkill" label="还原" x={146} y={362} width={120} />
        <Button var="btnCopy" label="复制" x={278} y={362} width={120} />
      </box>

      <box var="boxMotions" y={80} width={750} height={354} visible={false} mouseThrough>
        <list var="listMotions" x={14} width={722} height={226} spaceX={7} spaceY={6} repeatX={3}>
          <box runtime="render.runtime.skEditor.SkMotionCell" width={236} height={52}>
            <image skin="ui/baseImg/lacquer.png" width={236} height={52} />
            <PaleText name="labName" x={14} width={130} height={52} valign="middle" />
            <GoldText name="labTime" x={144} width={78} height={52} align="right" valign="middle" />
          </box>
        </list>
        <hSlider
          var="hsProg"
          x={14}
          y={230}
          width={560}
          height={60}
          skin="ui/baseImg/bar.png"
          knobSkin="ui/baseImg/knob.png"
          min={0}
          max={100}
        />
        <GoldText
          var="labProg"
          x={590}
          y={230}
          width={146}
          height={60}
          align="right"
          valign="middle"
        />
        <Entry var="inputEff" x={14} y={300} width={234} prompt="特效编号" />
        <Entry var="iXOff" x={258} y={300} width={234} prompt="右移" />
        <Entry var="iYOff" x={502} y={300} width={234} prompt="下移" />
      </box>

      <Button var="btnBack2Eff" label="动作" x={14} y={442} width={120} />
      <GoldButton var="btnModSkill" label="播放" x={410} y={438} width={326} height={66} />
    </box>
  </view>
);
