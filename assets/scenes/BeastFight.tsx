/** The beasts' island: three places, what they bring, and what others have met there. */

import {
  CostLine,
  Dot,
  GoldButton,
  Heading,
  HelpButton,
  JadeButton,
  MoreBelow,
  Nothing,
  PaleText,
  Text,
  Thing,
  Well,
  Window,
} from '#pieces';

/**
 * Also sets the Well (690 - 48 = 642, with 24 free on both sides) and labCount, which starts at
 * 690 - 330 = 360 and ends 30 before the edge.
 */
const WIDTH = 690;

/**
 * Three places with two gaps of 18 fill listMap: 3 × 198 + 2 × 18 = 630. The lock and the
 * selectBox lie over the picture, which ends at 132, and the name stands below it at 140. The
 * choose mark sticks out 8 above the cell and 6 to its right.
 */
const Place = () => (
  <box runtime="render.runtime.runtime.BeastFightCell" width={198} height={176} mouseEnabled>
    <image name="picture" width={198} height={132} />
    <image name="lock" skin="ui/baseImg/img_suo.png" x={78} y={22} />
    <PaleText name="labLock" y={90} width={198} align="center" fontSize={23} />
    <image name="selectBox" skin="ui/baseImg/chosen.png" width={198} height={132} />
    <image name="choose" skin="ui/baseImg/had.png" x={166} y={-8} width={38} height={38} />
    <Text name="name" y={140} width={198} align="center" fontSize={25} bold />
  </box>
);

/**
 * As wide as listLog. Four lines with their gaps need 4 × 66 + 3 × 12 = 300 of its 302, so a fifth
 * is reached by scrolling.
 */
const Line = () => (
  <box runtime="render.runtime.runtime.BeastLogCell" width={606} height={66}>
    <html name="html" width={606} fontSize={23} color="#5c3b38" leading={6} />
  </box>
);

/**
 * The two buttons differ in height but share a middle line, 74 above the bottom: 34 + 80 / 2 and
 * 30 + 88 / 2. Change a height and its bottom together, or they no longer line up.
 */
export default (
  <view width={WIDTH} height={1040} centerX={0} centerY={0}>
    <Window width={WIDTH} height={1040} title="神兽岛" cross />
    <HelpButton x={24} y={44} />
    <Text var="labBeast" x={104} y={66} fontSize={25} color="#7a5140" />
    <Text var="labCount" x={WIDTH - 330} y={66} width={300} align="right" fontSize={25} />
    <list var="listMap" x={30} y={122} width={630} height={180} repeatY={1} spaceX={18}>
      <Place />
    </list>
    <Heading text="可能带回" x={30} y={316} width={630} />
    <list var="listRwd" x={30} y={362} width={500} height={84} repeatY={1} spaceX={18}>
      <Thing />
    </list>
    <JadeButton var="btnPower" label="领体力" x={500} y={366} width={160} height={76}>
      <Dot var="imgTipPower" x={140} y={-6} />
    </JadeButton>
    <Heading text="岛上见闻" x={30} y={470} width={630} />
    <Well x={24} y={516} width={WIDTH - 48} height={330} />
    <list
      var="listLog"
      x={42}
      y={530}
      width={606}
      height={302}
      repeatX={1}
      spaceY={12}
      vScrollBarSkin=""
    >
      <Line />
    </list>
    <Nothing kind="letters" of="listLog" text="岛上还没有消息，先去走走" y={536} />
    <MoreBelow y={832} />
    <hBox var="boxCost" centerX={0} y={862} height={42} space={10} align="middle">
      <Text text="每次" fontSize={25} color="#7a5140" />
      <CostLine var="boxCost1" />
      <CostLine var="boxCost2" />
    </hBox>
    <JadeButton
      var="btnTen"
      label="出战10次"
      x={36}
      bottom={34}
      width={270}
      height={80}
      labelSize={30}
    />
    <GoldButton
      var="btnOne"
      label="出战"
      x={330}
      bottom={30}
      width={324}
      height={88}
      labelSize={36}
    />
  </view>
);
