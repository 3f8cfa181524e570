/** Chooses the insight for a hero's place. */

import {
  Chosen,
  GoldButton,
  JadeButton,
  MoreBelow,
  Nothing,
  RichText,
  SkillFlag,
  Text,
  Window,
} from '#pieces';

/**
 * The row, its ground and its mark of choice share this size, and the list takes its width from
 * it.
 */
const ROW = { width: 630, height: 118 };

/**
 * Chosen comes after the ground but before the contents, so the mark doesn't cover the words.
 * holder starts at 330, which leaves a title 208 before the two meet.
 */
const Insight = () => (
  <box runtime="customUI.PressBox" {...ROW}>
    <image skin="ui/baseImg/row.png" {...ROW} />
    <Chosen {...ROW} />
    <image name="icon" x={16} y={15} width={88} height={88} />
    <SkillFlag name="recommended" text="推荐" x={10} y={6} />
    <Text name="title" x={122} y={14} fontSize={28} bold />
    <Text name="holder" x={330} y={18} width={280} align="right" fontSize={23} color="#a6301c" />
    <RichText name="desc" x={122} y={52} width={490} leading={4} />
  </box>
);

/**
 * Five rows take 5 * 118 + 4 * 10 = 630 of the 660, so a strip of the sixth shows that the list
 * goes on.
 */
export default (
  <view width={690} height={880} centerX={0} centerY={0}>
    <Window width={690} title="选择心得" cross />
    <list
      var="listSkill"
      x={30}
      y={84}
      width={ROW.width}
      height={660}
      spaceY={10}
      vScrollBarSkin=""
    >
      <Insight />
    </list>
    <Nothing kind="books" of="listSkill" text="还没有学会心得，成就会教你" y={230} />
    <MoreBelow y={738} />
    <JadeButton var="btnTaskMap" label="心得书" x={30} y={774} width={250} height={76} />
    {/* Between the places of the page below, where a second tap doesn't reach it. */}
    <JadeButton var="btnRemove" label="卸下" x={292} y={774} width={130} height={76} />
    <GoldButton var="btnSet" label="装配" x={434} y={770} width={226} height={82} />
  </view>
);
