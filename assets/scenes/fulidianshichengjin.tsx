/** The gold touch: three stones, each for some hours of hunting. */

import {
  Bubble,
  CloseButton,
  Dot,
  GoldButton,
  JadeButton,
  Offer,
  Row,
  Text,
  TimeLeft,
  Window,
} from '#pieces';

/**
 * Shows the three stones in one row inside a window, with the time left above them and the buttons
 * below. The stone's size also sets the list's height, so the row is never cut. Three stones and
 * two gaps of 12 take 3 × 206 + 24 = 642, which is the window's 690 less 24 at either side.
 */
const STONE = { width: 206, height: 346 };

/**
 * The ingots come after the button and lie on it, at 274 to 312 within its 258 to 330. The button
 * has no label here, so its words must be set from code. The offer starts at 770, just below the
 * view's own height.
 */
export default (
  <view width={690} height={770} centerX={0} centerY={0}>
    <Window width={690} height={770} title="点石成金">
      <image skin="ui/bgs/welfare_stone.jpg" x={24} y={56} width={642} height={214} />
      <Bubble tail="right" x={44} y={84} width={290} text="摸吧。我怕痒，你快点。" />
      <TimeLeft var="labTime" word="恢复" x={60} y={206} />
    </Window>
    <list var="listTouch" x={24} y={292} height={STONE.height} repeatY={1} spaceX={12}>
      <box {...STONE}>
        <Row {...STONE} />
        <Text name="hours" y={16} width={206} align="center" fontSize={26} bold />
        <image skin="ui/fuli/coins.png" x={33} y={52} width={140} height={116} />
        <Text name="copper" y={176} width={206} align="center" fontSize={34} bold color="#8f4404" />
        <Text name="left" y={222} width={206} align="center" fontSize={22} color="#7a5140" />
        <GoldButton name="btnTouch" x={13} y={258} width={180} height={72} />
        <image name="ingots" skin="ui/fuli/ingots.png" x={24} y={274} width={46} height={38} />
        <Dot name="tip" x={184} y={-6} />
      </box>
    </list>
    <hBox centerX={0} y={664} height={76} space={24}>
      <JadeButton var="btnIntro" label="规则" width={200} height={76} />
      <JadeButton var="btnGo" label="去看活动" width={200} height={76} />
      <GoldButton var="btnAD" label="看视频点金" width={200} height={76}>
        <Dot var="imgTipAD" x={184} y={-8} />
      </GoldButton>
    </hBox>
    <Offer var="boxPriv" y={770} />
    <CloseButton var="btnClose" right={-6} y={2} width={72} height={72} />
  </view>
);
