/** What the beasts' next grade brings and costs. */

import { CostLine, GoldButton, Row, SkillCell, Text, Window } from '#pieces';

/**
 * Window and foot share it. The lists are 642 wide at x 24, which leaves 24 on either side.
 */
const WIDTH = 690;
/** How much lower the window is when the grade brings no skill. */
const TALL = 640;

/**
 * One attribute as it is and as it will be. The hBox sets the parts one after the other, so a
 * longer name or number pushes the rest along instead of covering it. Two of these fill a line:
 * 318 + 6 + 318 = 642.
 */
const Change = () => (
  <hBox width={318} height={44} space={6} align="middle">
    <image name="icon" width={32} height={32} />
    <Text name="labName" fontSize={23} color="#7a5140" />
    <Text name="now" fontSize={24} bold />
    <image name="arrow" skin="ui/baseImg/arrow.png" width={20} height={20} />
    <Text name="next" fontSize={25} bold color="#1c6b40" />
  </hBox>
);

/**
 * The first list has one line, the second two, as 44 + 6 + 44 = 94 fits into 96. The ground of the
 * skill sticks out by 10 on every side, hence 654 by 148 around 634 by 128. Its description lies
 * in a panel, so a long text scrolls within 66. The foot hangs from the bottom and starts at 640 -
 * 30 - 170 = 440, just below the skill, which ends at 432; if the height of the view changes, the
 * foot moves along, while the parts above stay.
 */
export default (
  <view width={WIDTH} height={TALL} centerX={0} centerY={0}>
    <Window imgVar="imgBg" width={WIDTH} title="神兽升阶" cross />
    <hBox y={84} height={56} centerX={0} space={20} align="middle">
      <Text var="labNow" fontSize={34} bold />
      <image skin="ui/baseImg/arrow.png" width={34} height={34} />
      <Text var="labNext" fontSize={40} bold color="#1c6b40" />
    </hBox>
    <list var="listAttr1" x={24} y={152} width={642} height={44} repeatX={2} spaceX={6}>
      <Change />
    </list>
    <list var="listAttr2" x={24} y={200} width={642} height={96} repeatX={2} spaceX={6} spaceY={6}>
      <Change />
    </list>
    <box var="boxSkill" x={28} y={304} width={634} height={128}>
      <Row kind="light" x={-10} y={-10} width={654} height={148} />
      <SkillCell var="cellSkill" x={16} y={14} />
      <Text var="labName" x={132} y={14} fontSize={27} bold color="#8a1f2c" />
      <panel var="panel" x={132} y={52} width={484} height={66} vScrollBarSkin="">
        <html var="htmlDesc" width={480} fontSize={24} color="#5c3b38" leading={6} />
      </panel>
    </box>
    <box var="boxOper" width={WIDTH} height={170} bottom={30}>
      <hBox var="boxCost" centerX={0} y={4} height={42} space={40} align="middle">
        <CostLine var="boxCost1" />
        <CostLine var="boxCost2" />
      </hBox>
      <GoldButton
        var="btnUp"
        label="升阶"
        centerX={0}
        bottom={0}
        width={400}
        height={86}
        labelSize={34}
      />
    </box>
  </view>
);
