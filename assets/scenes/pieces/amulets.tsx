/** What the windows of amulets share. */

import type { Elements } from '#scene/elements';
import type { Child } from '#scene/jsx-runtime';
import { tagFor } from '#scene/tagFor';
import { GoldButton, JadeButton } from './buttons';
import { CostLine } from './costs';
import { Row, Window } from './frames';
import { Thing } from './items';
import { PaleText, RichText, Text } from './texts';
import { HelpButton } from './tips';

type BoxProps = Elements['box'];

/** The name of a skill, on request with its level; a tap tells what it does. Data: the skill. */
export const SkillName = ({ hasLevel, ...props }: BoxProps & { hasLevel?: boolean }) => (
  <box runtime="render.runtime.Rune.SkillBox" width={170} height={36} {...props}>
    <Text name="name" height={36} valign="middle" fontSize={23} bold />
    {hasLevel && <Text name="lev" height={36} valign="middle" fontSize={23} />}
    <image name="imgNew" skin="ui/baseImg/xin.png" y={4} width={44} height={27} visible={false} />
  </box>
);

const TipSkill = tagFor('render.runtime.Rune.RuneTipSkillBox', 'box');

/** A skill with all that it does, folded to two lines. Data: the skill. */
export const FoldedSkill = ({ width = 580, ...props }: Parameters<typeof TipSkill>[0]) => (
  <TipSkill width={width} height={84} {...props}>
    <image name="icon" width={84} height={84} />
    <Text name="name" x={100} fontSize={25} bold />
    <html name="htmlDesc" x={100} y={34} width={Number(width) - 110} fontSize={23} leading={4} />
    <scaleButton name="btnFold" x={Number(width) - 60} width={60} height={40}>
      <image skin="ui/baseImg/chevron.png" x={20} y={10} />
    </scaleButton>
  </TipSkill>
);

const WIDTH = 592;
const HEIGHT = 164;

/**
 * An amulet with its button; `act` is what the button does. Without one it takes the amulet off, and
 * lies at the other end: the list of an empty place begins with a 佩戴 there.
 */
export const AmuletRow = ({ act, ...props }: BoxProps & { act?: string }) => (
  <box runtime="render.runtime.Rune.RuneBagBox" width={WIDTH} height={HEIGHT} {...props}>
    <Row kind={act ? 'open' : 'pale'} width={WIDTH} height={HEIGHT} />
    <box name="ctn" x={act ? 16 : 462} y={25} width={114} height={114} />
    <Text name="baseName" x={act ? 146 : 16} y={18} fontSize={26} bold />
    <Text name="limit" y={21} fontSize={22} />
    <Text name="attr" x={act ? 146 : 16} y={52} width={436} height={30} fontSize={22} />
    <list name="skill" x={act ? 146 : 192} y={100} width={260} height={36} repeatY={1} spaceX={2}>
      <SkillName width={128} />
    </list>
    {act ? (
      <GoldButton name="btnOper" label={act} x={418} y={88} width={160} height={66} />
    ) : (
      <JadeButton name="btnOper" label="卸下" x={16} y={88} width={160} height={66} />
    )}
  </box>
);

// ---- windows in which one of them changes -------------------------------------------------------

/** The amulet that it is about, its name, and a line of children below that. */
export const AmuletHead = ({ children }: { children?: Child }) => (
  <box x={0} y={76} width={690} height={150} mouseThrough>
    <Thing var="boxItem" size={124} x={44} y={12} />
    <Text var="labName" x={190} y={18} width={390} fontSize={32} bold />
    {children}
  </box>
);

/** A bar with its numbers, pressed into the paper. */
export const PressedBar = ({
  var: field,
  textVar,
  width = 600,
  ...place
}: BoxProps & { textVar: string }) => (
  <box width={width} height={34} {...place}>
    <progressBar var={field} skin="ui/baseImg/bar_jade.png" width={width} height={34} />
    <PaleText
      var={textVar}
      width={Number(width)}
      height={34}
      align="center"
      valign="middle"
      fontSize={23}
      bold
    />
  </box>
);

/** What each attribute is, and what it will be. Data: `risingAttrs`. */
export const RisingAttrs = (props: BoxProps) => (
  <list
    var="listAttr"
    x={30}
    width={630}
    height={152}
    repeatX={2}
    spaceX={10}
    spaceY={8}
    {...props}
  >
    <box width={310} height={44}>
      <Row width={310} height={44} />
      <Text name="name" x={14} height={42} valign="middle" fontSize={23} color="#7a5140" />
      <Text name="now" x={118} height={42} valign="middle" fontSize={24} bold />
      <image name="arrow" skin="ui/baseImg/arrow.png" x={196} y={11} width={22} height={22} />
      <Text name="next" x={226} height={42} valign="middle" fontSize={24} bold color="#1c6b40" />
    </box>
  </list>
);

/** A skill in a list to read or choose from. Data: `skillIn`. */
export const SkillLine = (props: BoxProps) => (
  <box width={642} height={120} mouseEnabled {...props}>
    <Row width={642} height={120} />
    <image name="icon" x={16} y={14} width={92} height={92} />
    <Text name="name" x={126} y={18} fontSize={26} bold />
    <RichText name="desc" x={126} y={58} width={430} fontSize={22} leading={4} />
    <image name="select" skin="ui/baseImg/img_gou.png" x={574} y={36} width={48} height={48} />
  </box>
);

// ---- recasting ----------------------------------------------------------------------------------

/** The frame of both windows: the amulet, its costs, and the two buttons. */
export const RecastPage = ({ height, children }: { height: number; children?: Child }) => (
  <view width={710} height={height} centerX={0} centerY={0}>
    <Window width={710} title="重铸护符" cross />
    <box y={62} width={710} height={124} mouseThrough>
      <Thing var="boxItem" size={108} x={34} y={8} />
      <Text var="labName" x={164} y={18} width={420} fontSize={32} bold />
      <Text var="htmlDesc" x={164} y={66} fontSize={23} color="#7a5140" />
      <HelpButton x={606} y={24} />
    </box>
    {children}
    <hBox centerX={0} y={height - 210} height={42} space={50} align="middle">
      <CostLine var="Cost1" />
      <CostLine var="Cost2" />
    </hBox>
    <JadeButton var="btnSave" label="保存" x={40} y={height - 136} width={290} height={80} />
    <GoldButton var="btnRoll" label="重铸" x={350} y={height - 140} width={320} height={88} />
  </view>
);

/** A line of an attribute. */
export const Line = (props: Elements['label']) => (
  <label fontSize={24} color="#fff3d6" height={52} valign="middle" {...props} />
);

const SIDE = 322;

const Side = ({ at, ground, attrs, skills }: { at: 1 | 2; ground: string } & Tops) => (
  <>
    <list
      var={`listAttr${at}`}
      y={attrs}
      width={SIDE}
      height={168}
      repeatX={1}
      spaceY={6}
      mouseEnabled
    >
      <box width={SIDE} height={52} mouseEnabled>
        <image skin={ground} width={SIDE} height={52} />
        <Text name="name" x={20} height={50} valign="middle" fontSize={24} />
        <Text name="value" right={20} height={50} valign="middle" fontSize={26} bold />
        <Text
          name="none"
          text="?"
          width={SIDE}
          height={50}
          align="center"
          valign="middle"
          fontSize={30}
          color="#b9a98c"
          bold
        />
      </box>
    </list>
    <list var={`listSkill${at}`} y={skills} width={SIDE} height={344} repeatX={1} spaceY={12}>
      <box width={SIDE} height={166} mouseEnabled>
        <image skin={ground} width={SIDE} height={166} />
        <image name="icon" x={14} y={14} width={64} height={64} />
        <Text name="name" x={90} y={30} width={224} fontSize={24} bold />
        <RichText name="desc" x={16} y={90} width={292} fontSize={22} leading={4} />
        <Text
          name="none"
          text="?"
          width={SIDE}
          height={166}
          align="center"
          valign="middle"
          fontSize={64}
          color="#b9a98c"
          bold
        />
      </box>
    </list>
  </>
);

interface Tops {
  /** Where attributes and skills begin below the words above them. */
  attrs: number;
  skills: number;
}

/** What it has at the left, what it could have at the right. */
export const RecastSides = ({ y, ...tops }: { y: number } & Tops) => (
  <>
    <Text text="现在" x={24} y={y} width={SIDE} align="center" fontSize={28} bold />
    <image skin="ui/baseImg/arrow.png" x={337} y={y + 4} width={36} height={30} />
    <Text
      text="新的"
      x={364}
      y={y}
      width={SIDE}
      align="center"
      fontSize={28}
      color="#1c6b40"
      bold
    />
    <box x={24} y={y} width={SIDE} height={410} mouseThrough>
      <Side at={1} ground="ui/baseImg/row.png" {...tops} />
    </box>
    <box var="boxAfter" x={364} y={y} width={SIDE} height={410} mouseThrough>
      <Side at={2} ground="ui/baseImg/row_light.png" {...tops} />
    </box>
  </>
);
