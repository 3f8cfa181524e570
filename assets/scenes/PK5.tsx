/** A hero of another player, with all that he wears and has learned. */

import {
  Attribute,
  CloseButton,
  CubePicture,
  Heading,
  Row,
  SkillCell,
  Stars,
  Text,
  Thing,
  Window,
} from '#pieces';
import type { Child } from '#scene/jsx-runtime';

/**
 * Shows one hero in two zones: a fixed header with portrait, name and power, and below it a panel
 * that scrolls through the sections. Part gives a section its heading and its box, Things and
 * Skills fill it with a one-row list, and a vBox stacks the sections. The name passed to each of
 * these becomes a var of the view, so it has to be unique here.
 */
const WIDTH = 690;
/**
 * Leaves 30 on either side of the panel: 690 - 60 = 630.
 */
const INNER = WIDTH - 60;

/** A part of the sheet, which hides when there is nothing in it. */
const Part = ({ name, text, children }: { name: string; text: string; children: Child }) => (
  <box var={name} width={INNER}>
    <Heading text={text} width={INNER} />
    {children}
    <box name="padding" y={150} width={1} height={16} />
  </box>
);

/**
 * The size sets both the cell and the height of the list, so they can't drift apart. At 96, six
 * fit: 6 * 96 + 5 * 10 = 626 of 630. Seven need 81: 7 * 81 + 6 * 10 = 627.
 */
const Things = ({ name, size = 96 }: { name: string; size?: number }) => (
  <list var={name} y={46} width={INNER} height={size} repeatY={1} spaceX={10}>
    <Thing size={size} />
  </list>
);
/**
 * Starts at 46 to clear the heading of its Part, and ends at 146, before the padding that reaches
 * down to 166.
 */
const Skills = ({ name }: { name: string }) => (
  <list var={name} y={46} width={INNER} height={100} repeatY={1} spaceX={26}>
    <SkillCell />
  </list>
);

/**
 * The quality frame is 136 wide and drawn before the head of 120, which sits 8 further in, so a
 * rim of 8 stays visible. The blank text closing the vBox adds a line of space after the last
 * section.
 */
export default (
  <view width={WIDTH} height={1010} centerX={0} centerY={0}>
    <Window width={WIDTH} />
    <Row kind="light" x={14} y={14} width={WIDTH - 28} height={184} />
    <image var="imgQua" x={36} y={36} width={136} height={136} />
    <image var="imgHead" x={44} y={44} width={120} height={120} />
    <Stars var="listStar" x={36} y={142} />
    <hBox x={194} y={30} height={52} space={12} align="middle">
      <Text var="labName" fontSize={36} bold />
      <Text var="labGrade" fontSize={28} bold />
      <image var="ziZhi" height={34} />
      <image var="heXin" skin="ui/baseImg/heXin.png" width={34} height={34} />
    </hBox>
    <hBox x={194} y={88} height={34} space={14} align="middle">
      <Text var="labLev" fontSize={26} />
      <image var="imgType" width={32} height={32} />
      <Text var="labType" fontSize={24} />
    </hBox>
    <hBox x={194} y={134} height={40} space={8} align="middle">
      <image skin="ui/baseImg/10002.png" width={34} height={34} />
      <Text var="labCP" fontSize={32} bold color="#8f4404" />
    </hBox>

    <panel var="pContain" x={30} top={212} bottom={28} width={INNER} vScrollBarSkin="">
      <vBox var="boxContain" width={INNER} space={16}>
        <box var="boxAttr" width={INNER} height={84}>
          <list var="listAttr" width={INNER} height={84} repeatX={2} spaceX={24} spaceY={8}>
            <Attribute width={300} />
          </list>
        </box>
        <Part name="boxEquip" text="装备">
          <Things name="listEquip" />
        </Part>
        <Part name="boxSubEquip" text="饰品">
          <Things name="listJewel" />
        </Part>
        <Part name="boxOwnSkill" text="技能">
          <Skills name="listSkill" />
        </Part>
        <Part name="boxSkill" text="绝学">
          <Skills name="listSuperSkill" />
        </Part>
        <Part name="boxXinde" text="心得">
          <Skills name="listXindeSkill" />
        </Part>
        <Part name="boxFate" text="命格">
          {/* All seven fit. */}
          <Things name="listFate" size={81} />
        </Part>
        <Part name="BoxBeast" text="神兽">
          <Skills name="Beastlist" />
        </Part>
        <Part name="boxCubes" text="魔方">
          <list var="listCubes" y={46} width={INNER} height={108} repeatY={1} spaceX={16}>
            <CubePicture runtime="render.card.Cube.CubeLookCell" />
          </list>
        </Part>
        <Text text=" " />
      </vBox>
    </panel>
    <CloseButton right={-24} y={-24} width={72} height={72} />
  </view>
);
