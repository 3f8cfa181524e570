/** A tea party without an end: three friends want to go home. */

import { Bubble, GoldButton, JadeButton, Ribbon, Text, Thing, Window } from '#pieces';

/**
 * A window that sets the scene with a picture, a model and a speech bubble, then lists the prizes
 * and the recommended power above two buttons.
 */
const WIDTH = 690;

/**
 * The buttons differ in size but share a middle line: 36 + 80 / 2 and 30 + 92 / 2 both give 76
 * from the bottom. They span 36 to 306 and 330 to 654, which leaves 36 at either edge. The box for
 * the model ignores touches.
 */
export default (
  <view width={WIDTH} height={980} centerX={0} centerY={0}>
    <Window width={WIDTH} height={980} cross>
      <image skin="ui/bgs/teaParty.jpg" x={16} y={14} />
      <box var="boxModel" x={126} y={500} mouseEnabled={false} />
      <Bubble text="再喝一壶！天还早呢。" tail="right" x={54} y={70} width={140} />
      <Ribbon text="留客翁的茶会" y={514} />
      <Text var="labtip" y={570} width={WIDTH} align="center" fontSize={26} />
      <list var="listRwd" centerX={0} y={630} height={124} repeatY={1} spaceX={22}>
        <Thing size={124} />
      </list>
      <hBox centerX={0} y={784} height={44} space={10} align="middle">
        <image skin="ui/baseImg/10002.png" width={34} height={34} />
        <Text text="推荐战力" fontSize={27} />
        <Text var="labCP" fontSize={32} bold color="#8f4404" />
      </hBox>
      <JadeButton
        var="btnFormat"
        label="对手阵容"
        x={36}
        bottom={36}
        width={270}
        height={80}
        labelSize={30}
      />
      <GoldButton
        var="btnDone"
        label="前往"
        x={330}
        bottom={30}
        width={324}
        height={92}
        labelSize={38}
      />
    </Window>
  </view>
);
