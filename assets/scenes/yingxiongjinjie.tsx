/** What a hero's next grade brings and costs. */

import { GoldButton, Row, SkillCell, Text, TIP_WIDTH, TipPart, TipSheet, Title } from '#pieces';
import { GoodsCell } from './hero/goods';

/**
 * Sets out a tip sheet from top to bottom: the grade now and the next one, rows of values before
 * and after, what else is gained, and the cost with its button. Each Change is one such row; its
 * old value ends at 300 and its new one starts at 420, so the arrow between them stays clear
 * however long the numbers grow. Four rows fill the list without scrolling: 4 * 48 + 3 * 8 = 216
 * of 220.
 */
const Change = () => (
  <box width={576} height={48}>
    <Row width={576} height={48} />
    <image name="icon" x={14} y={7} width={34} height={34} />
    <Text name="labName" x={62} height={46} valign="middle" />
    <Text name="now" x={180} width={120} height={46} align="right" valign="middle" bold />
    <image skin="ui/baseImg/arrow.png" x={352} y={11} width={26} height={26} />
    <Text name="next" x={420} height={46} valign="middle" color="#2d8858" bold />
  </box>
);

/**
 * The parts boxSkill (400 to 560) and boxattr (410 to 520) share one place above the cost, so a
 * grade can show one or the other, not both. The list of costs has no width of its own; the hBox
 * around it is what gets centred.
 */
export default (
  <view width={TIP_WIDTH} height={760}>
    <TipSheet />
    <box y={1} width={TIP_WIDTH} height={150}>
      <Title text="升阶" y={-34} centerX={0} />
      <hBox y={56} height={60} centerX={0} space={30} align="middle">
        <Text var="now" fontSize={46} bold />
        <image skin="ui/baseImg/arrow.png" />
        <Text var="next" fontSize={46} color="#2d8858" bold />
      </hBox>
    </box>
    <box y={160} width={TIP_WIDTH} height={232}>
      <list var="listAttr2" x={32} width={576} height={220} repeatX={1} spaceY={8}>
        <Change />
      </list>
    </box>
    <TipPart var="boxSkill" title="解锁技能" y={400} height={160}>
      <SkillCell var="skillCell" x={40} y={56} />
      <Text var="labName" x={156} y={54} fontSize={24} color="#b93434" bold />
      <html var="htmlDesc" x={164} y={92} width={440} fontSize={22} color="#5c3b38" leading={6} />
      <box name="padding" height={14} />
    </TipPart>
    <TipPart var="boxattr" title="提升" y={410} height={110}>
      <list var="listAttrs" x={54} y={54} width={540} height={44} repeatY={1} spaceX={16}>
        <hBox width={124} height={36} space={6}>
          <Text name="name" fontSize={22} />
          <Text name="value" fontSize={22} color="#2d8858" bold />
        </hBox>
      </list>
    </TipPart>
    <TipPart title="消耗" y={600} height={256}>
      <hBox y={52} centerX={0}>
        <list var="listCost" height={112} repeatY={1} spaceX={30}>
          <GoodsCell />
        </list>
      </hBox>
      <GoldButton var="btnUp" label="升阶" centerX={0} bottom={0} />
    </TipPart>
  </view>
);
