/** An amulet advances by a grade. */

import {
  AmuletHead,
  Coin,
  HelpButton,
  RichText,
  RisingAttrs,
  Row,
  SkillName,
  SoleButton,
  Text,
  Window,
} from '#pieces';

/**
 * Sets the amulet's grades, its rising attributes, its skills before and after, and the cost one
 * under another. The list of grades has room for exactly three rows: 3 × 52 + 2 × 6 = 168. The
 * arrow and the later skills share boxMax, so hiding that one box leaves just the present skills.
 * The costs and the words for a finished amulet take the same strip, around 724 to 774, and
 * neither starts hidden, so code has to choose between them.
 */
export default (
  <view width={690} height={940} centerX={0} centerY={0}>
    <Window width={690} title="护符进阶" cross />
    <AmuletHead>
      <Text var="htmlDesc" x={190} y={74} fontSize={23} color="#7a5140" />
    </AmuletHead>
    <HelpButton var="btnIntro" x={594} y={84} />
    <box var="boxEff" x={110} y={150} />
    <list var="listGrade" x={30} y={238} width={630} height={168} repeatX={1} spaceY={6}>
      <box width={630} height={52}>
        <Row width={630} height={52} />
        <RichText name="desc" x={18} y={12} width={480} fontSize={23} />
        <Text name="state" x={500} width={112} height={50} valign="middle" align="right" bold />
      </box>
    </list>
    <RisingAttrs y={424} />
    <box x={30} y={592} width={630} height={112}>
      <Row width={630} height={112} />
      <list var="listSkillBefore" x={20} y={18} width={240} height={80} repeatX={1} spaceY={4}>
        <SkillName hasLevel width={230} />
      </list>
      <box var="boxMax" x={270} width={350} height={112}>
        <image skin="ui/baseImg/arrow.png" y={40} width={32} height={32} />
        <list var="listSkillAfter" x={62} y={18} width={280} height={80} repeatX={1} spaceY={4}>
          <SkillName hasLevel width={270} />
        </list>
      </box>
    </box>
    <hBox centerX={0} y={724} height={50}>
      <list var="listCost" height={50} repeatY={1} spaceX={20}>
        <box runtime="render.runtime.runtime.ItemCost" width={170} height={50}>
          <Coin name="imgIcon" width={50} height={50} />
          <Text name="labCnt" x={62} height={50} valign="middle" bold />
        </box>
      </list>
    </hBox>
    <Text
      var="boxFull"
      text="它已经是最好的样子了"
      y={734}
      width={690}
      align="center"
      fontSize={25}
      color="#b0480c"
      bold
    />
    <SoleButton var="btnUpgrade" label="进阶" />
  </view>
);
