/** A unique skill: what its next level brings and costs, and how it is learned and strengthened. */

import { Costs, Divider, Dot, GoldButton, RichText, Row, SkillHead, Text, TipSheet } from '#pieces';

/**
 * Shared by the sheet and the boxes on it, so that parts centred in a box are centred on the sheet
 * too. The divider, the lists and the panel have numbers of their own, chosen to fit 690.
 */
const WIDTH = 690;
/**
 * Used by the line of levels and by each attribute, so both show the same arrow.
 */
const ARROW = 'ui/baseImg/arrow.png';

/**
 * boxFull, boxOper and boxQianHua overlap from 526 on, as they stand for different states of the
 * skill; the code behind shows the one that fits. The attributes fill their list with two columns
 * and two rows: 305 + 10 + 305 = 620 and 40 + 4 + 40 = 84. The description has no height and lies
 * in a panel, so a text longer than 76 can be scrolled there without pushing down the cost below.
 */
export default (
  <view width={WIDTH} height={612}>
    <TipSheet width={WIDTH} />
    <SkillHead />
    <box y={192} width={WIDTH} height={48}>
      <Divider x={30} width={630} />
      <Text text="等级" x={44} y={16} color="#7a5140" />
      <Text var="now" x={110} y={12} fontSize={28} bold />
      <image var="arrow" skin={ARROW} x={146} y={18} width={22} height={22} />
      <Text var="next" x={180} y={10} fontSize={30} color="#1c6b40" bold />
    </box>
    <box var="boxAttr2" y={244} width={WIDTH} height={90}>
      <list var="listAttr2" x={44} y={6} width={620} height={84} repeatX={2} spaceX={10} spaceY={4}>
        <hBox width={305} height={40} space={7} align="middle">
          <image name="icon" width={34} height={34} />
          <Text name="name" color="#7a5140" />
          <Text name="now" fontSize={26} bold />
          <image name="arrow" skin={ARROW} width={22} height={22} />
          <Text name="next" fontSize={28} color="#1c6b40" bold />
        </hBox>
      </list>
    </box>
    <box y={340} width={WIDTH} height={112}>
      <Row x={28} y={4} width={634} height={100} />
      <panel var="panel" x={48} y={16} width={594} height={76} vScrollBarSkin="">
        <RichText var="htmlDesc1" width={594} />
      </panel>
    </box>
    <box var="boxCost" y={460} width={WIDTH} height={60}>
      <Costs var="listCost" />
    </box>
    <box var="boxFull" y={526} width={WIDTH} height={70}>
      <RichText var="labFull" y={16} width={WIDTH} align="center" />
    </box>
    <box var="boxOper" y={530} width={WIDTH} height={86}>
      <GoldButton var="btnUp" label="学会" centerX={0} width={400} height={82}>
        <Dot var="tipUp" x={380} y={-6} />
      </GoldButton>
    </box>
    <box var="boxQianHua" y={540} width={WIDTH} height={86}>
      <GoldButton var="btnQianHua" label="强化" centerX={0} width={400} height={82}>
        <Dot var="tipQH" x={380} y={-6} />
      </GoldButton>
    </box>
  </view>
);
