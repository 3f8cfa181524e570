/** Lights a lamp for ingots. */

import { Answers, Coin, Text, Tick, Window } from '#pieces';

/**
 * The tick has its mouse turned off so that boxAuto takes the press, and the whole line of 330 by
 * 64 answers instead of the small mark alone. Price and count sit in one hBox, which moves the
 * words along when a number gets longer.
 */
export default (
  <view width={600} height={480} centerX={0} centerY={0}>
    <Window width={600} title="开运" imgVar="imgBg" />
    <image var="imgLamp" x={235} y={70} width={130} height={170} />
    <Text var="labDesc" y={246} width={600} align="center" fontSize={27} />
    <hBox centerX={0} y={290} height={44} space={8} align="middle">
      <Coin coinType={2} />
      <Text var="labPrice" fontSize={28} bold />
      <Text text="  今天还可以" fontSize={24} />
      <Text var="labCnt" fontSize={28} bold />
      <Text text="次" fontSize={24} />
    </hBox>
    <box var="boxAuto" width={330} height={64} centerX={0} bottom={124} mouseEnabled>
      <Tick var="checkAuto" y={10} mouseEnabled={false} />
      <Text text="以后每次都自动开运" x={58} height={64} valign="middle" />
    </box>
    <Answers />
  </view>
);
