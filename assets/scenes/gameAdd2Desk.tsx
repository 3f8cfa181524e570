/** Puts the game on the desktop, which brings a gift. */

import { GoldButton, Text, Thing, Window } from '#pieces';

/**
 * Shows the gifts, two lines of text and one button. The texts are as wide as the window, taken
 * from this size, so that their centred words stay in its middle if it changes.
 */
const SIZE = { width: 600, height: 420 };

export default (
  <view {...SIZE} centerX={0} centerY={0}>
    <Window {...SIZE} title="添加到桌面" cross>
      <Text var="labDays" y={84} width={SIZE.width} align="center" fontSize={25} />
      <list var="itemList" centerX={0} y={142} height={108} repeatY={1} spaceX={16}>
        <Thing size={108} />
      </list>
      <Text var="labAdded" y={268} width={SIZE.width} align="center" fontSize={24} />
      <GoldButton var="btnGet" label="添加" centerX={0} bottom={36} width={300} height={78} />
    </Window>
  </view>
);
