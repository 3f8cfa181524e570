/** Hours with a lord's friend: how she likes the player, what they could do, and what it brings. */

import { GoldButton, HelpButton, JadeButton, PaleText, Row, Text, Thing, Window } from '#pieces';

/**
 * Shows how close the friend is to the player, a row of ways to spend the time, and the rewards or
 * the time left. The window serves two states in the same space. Before the start listRwd and
 * btnDone have their place; while the hours run, boxTime and btnClear take over. Whoever changes
 * the state has to switch both pairs, or they cover each other.
 */
const WIDTH = 690;

/**
 * Four of these with gaps of 24 fill the list exactly: 4 × 144 + 3 × 24 = 648. The time stands
 * under the card, which ends at 136, and the list shows selectBox for the chosen way.
 */
const Way = () => (
  <box width={144} height={176} mouseEnabled>
    <Row width={144} height={136} />
    <image name="selectBox" skin="ui/baseImg/chosen.png" width={144} height={136} />
    <image name="icon" x={32} y={10} width={80} height={80} />
    <Text name="name" y={98} width={144} align="center" fontSize={25} bold />
    <Text name="time" y={144} width={144} align="center" fontSize={23} color="#7a5140" />
  </box>
);

/**
 * btnDone and btnClear differ in height but share a middle, 73 above the window's bottom: 30 + 43
 * and 34 + 39. The title given here is just the first text; labTitle lets it be replaced.
 */
export default (
  <view width={WIDTH} height={726} centerX={0} centerY={0}>
    <Window width={WIDTH} height={726} title="与春兰出游" titleVar="labTitle" cross />
    <Row kind="light" x={14} y={74} width={WIDTH - 28} height={156} />
    <image var="imgHead" x={38} y={96} width={110} height={110} />
    <Text var="labLevel" x={170} y={104} fontSize={28} bold />
    <Text var="labExp" x={480} y={106} width={170} align="right" fontSize={25} color="#7a5140" />
    <progressBar var="bar" skin="ui/baseImg/bar_red.png" x={170} y={146} width={480} height={24} />
    <Text var="labBuff" x={170} y={180} fontSize={24} color="#1c6b40" />
    <list var="listWay" x={21} y={240} width={648} height={180} repeatY={1} spaceX={24}>
      <Way />
    </list>
    <Text var="labDesc" y={432} width={WIDTH} align="center" fontSize={24} color="#7a5140" />
    <list var="listRwd" centerX={0} y={474} height={84} repeatY={1} spaceX={22}>
      <Thing />
    </list>
    <box var="boxTime" y={474} width={WIDTH} height={84}>
      <image skin="ui/baseImg/cost.png" centerX={0} y={18} width={330} height={48} />
      <PaleText
        var="labTime"
        y={18}
        width={WIDTH}
        height={48}
        align="center"
        valign="middle"
        fontSize={26}
      />
    </box>
    <HelpButton x={26} bottom={34} />
    <Text var="labFree" text="本次免费" x={112} bottom={56} fontSize={26} bold color="#1c6b40" />
    <GoldButton
      var="btnDone"
      label="开始"
      x={350}
      bottom={30}
      width={300}
      height={86}
      labelSize={34}
    />
    <JadeButton var="btnClear" label="加速" x={350} bottom={34} width={300} height={78} />
  </view>
);
