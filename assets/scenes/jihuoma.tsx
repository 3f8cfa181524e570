/** The player types in a gift code. */

import { CloseButton, Field, SoleButton, Text, Window } from '#pieces';

/**
 * Shared by the view, the window and the centred line of text, so that they stay aligned. The
 * field's x and width are plain numbers that fit it: 60 + 440 + 60 = 560.
 */
const WIDTH = 560;

/**
 * The close button hangs 24 beyond the right edge, so it is a child of the view and not of the
 * window.
 */
export default (
  <view width={WIDTH} height={380} centerX={0} centerY={0}>
    <Window imgVar="imgBg" width={WIDTH} height={380} title="激活码" />
    <Text
      text="把手里的激活码写在这里，就能领到礼物。"
      y={92}
      width={WIDTH}
      align="center"
      fontSize={24}
    />
    <Field var="txtInput" x={60} y={146} width={440} prompt="6到10个字母或数字" maxChars={16} />
    <SoleButton var="btnGetRwd" label="领取" />
    <CloseButton right={-24} y={4} width={72} height={72} />
  </view>
);
