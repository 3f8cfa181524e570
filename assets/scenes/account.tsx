/** Asks for the name of the account with which to go on. */

import { CloseButton, Dim, Field, fullScreen, SoleButton, Text, Window } from '#pieces';

/**
 * Box and window share it. The words keep 40 free on both sides, 40 + 480 + 40, and the field
 * keeps 60.
 */
const WIDTH = 560;

/**
 * The close button lies beside the window in the box, not in it, since it sticks out 24 beyond the
 * right edge.
 */
export default (
  <view {...fullScreen}>
    <Dim var="bg" />
    <box width={WIDTH} height={380} centerX={0} centerY={0}>
      <Window width={WIDTH} height={380} title="切换账号" />
      <Text
        var="labOwn"
        x={40}
        y={74}
        width={WIDTH - 80}
        height={70}
        align="center"
        valign="middle"
        fontSize={24}
        wordWrap
      />
      <Field var="txtName" x={60} y={146} width={440} prompt="账号名" maxChars={100} />
      <SoleButton var="btnDone" label="进入游戏" />
      <CloseButton right={-24} y={4} width={72} height={72} />
    </box>
  </view>
);
