/** The unique skills that are still to be learned; below them the chosen one and its price. */

import {
  Chosen,
  Dot,
  GoldButton,
  ItemPrice,
  MoreBelow,
  Nothing,
  RichText,
  Row,
  SkillFlag,
  Text,
  Window,
} from '#pieces';
import { tagFor } from '#scene/tagFor';

/**
 * Lays out a window with a grid of skills on top and the details of one skill beneath it. The grid
 * lets a cell be selected, and the parts of boxSkill are there to show that skill: icon, name,
 * description, cost and the button to learn it. SkillLearnBox ties each cell to its runtime class,
 * so the names inside the cell are what that class has to go by. imgNil lies over the grid's area,
 * for when no skill is left.
 */
const SkillLearnBox = tagFor('render.runtime.runtime.SkillLearnBox', 'box');
const WIDTH = 690;

/**
 * Four cells of 154 with three gaps of 4 come to 628, which just fits the list's 632; a wider cell
 * would break the four columns. The list ends at 84 + 436 = 520, and boxSkill starts at 540. The
 * description sits in a panel of its own, so a text taller than 106 scrolls instead of running
 * into the cost.
 */
export default (
  <view width={WIDTH} height={900} centerX={0} centerY={0}>
    <Window width={WIDTH} title="学习绝学" cross />
    <list
      var="listSkill"
      x={30}
      y={84}
      width={632}
      height={436}
      repeatX={4}
      spaceX={4}
      spaceY={8}
      selectEnable
      vScrollBarSkin=""
    >
      <SkillLearnBox width={154} height={172}>
        <image name="icon" x={23} y={14} width={108} height={108} />
        <Chosen x={17} y={8} width={120} height={120} />
        <SkillFlag name="state" text="推荐" x={15} y={4} />
        <Dot name="tip" x={116} y={2} />
        <Text name="name" y={130} width={154} align="center" fontSize={24} bold />
      </SkillLearnBox>
    </list>
    <MoreBelow bottom={376} />
    <Nothing kind="books" var="imgNil" text="绝学都学会了" y={240} width={WIDTH} />
    <box var="boxSkill" y={540} width={WIDTH} height={330}>
      <Row x={28} width={634} height={180} />
      <image var="imgIcon" x={46} y={20} width={108} height={108} />
      <Text var="labName" x={176} y={16} fontSize={30} bold />
      <panel x={176} y={62} width={464} height={106} vScrollBarSkin="">
        <box var="htmlbox" width={464} height={106}>
          <RichText var="htmlDesc" width={464} />
        </box>
      </panel>
      <hBox centerX={0} y={186} height={50}>
        <list var="listCost" height={50} repeatY={1} spaceX={30}>
          <ItemPrice />
        </list>
      </hBox>
      <GoldButton var="btnLearn" label="学会" centerX={0} y={240} width={400} height={78} />
    </box>
  </view>
);
