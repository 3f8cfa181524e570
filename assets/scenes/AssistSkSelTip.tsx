/** The skills that the player can learn for his assists, and to whom each is lent. */

import {
  Chosen,
  Costs,
  GoldButton,
  Heading,
  JadeButton,
  RichText,
  Row,
  Text,
  Window,
} from '#pieces';

/**
 * Lays out a window with a description, a grid of skills to choose from, the cost of one and three
 * buttons to remove, unlock or set it.
 */
const WIDTH = 690;
/**
 * Shared by the three buttons. At 200 wide, their places at 28, 245 and 462 leave gaps of 17 and a
 * margin of 28 on both sides.
 */
const BUTTON = { bottom: 30, width: 200, height: 80 };

/**
 * The list shows two full rows: 188 twice plus 12 is its height of 388, and three cells with two
 * gaps take 616 of its 618. Other cell sizes need new list sizes.
 */
export default (
  <view width={WIDTH} height={890} centerX={0} centerY={0}>
    <Window width={WIDTH} title="助战技能" cross />
    <Row kind="light" x={28} y={92} width={634} height={154} />
    <RichText var="htmlDesc" x={52} y={110} width={590} />
    <Heading text="技能预览" x={30} y={264} width={630} />
    <list
      var="listSkill"
      x={36}
      y={312}
      width={618}
      height={388}
      repeatX={3}
      spaceX={14}
      spaceY={12}
      selectEnable
    >
      <box runtime="render.card.assistEtc.runtime.AssistSkillSelBox" width={196} height={188}>
        <Chosen width={196} height={188} />
        <image name="icon" x={40} y={12} width={116} height={116} />
        <box name="boxEtc" x={116} y={72} width={64} height={64}>
          <image name="heroBorder" skin="ui/baseImg/slot.png" width={64} height={64} />
          <image name="icon" x={4} y={4} width={56} height={56} />
        </box>
        <Text name="name" y={140} width={196} align="center" bold />
      </box>
    </list>
    <box var="boxCost" y={714} width={WIDTH} height={50}>
      <Costs var="listCost" />
    </box>
    <JadeButton var="btnRemove" label="卸下" x={28} {...BUTTON} />
    <GoldButton var="btnUnlock" label="解锁" x={245} {...BUTTON} />
    <GoldButton var="btnSet" label="配置" x={462} {...BUTTON} />
  </view>
);
