/** Says why the game can't go on; the only way is to log in anew. */

import { Dim, fullScreen, SoleButton, Text, Window } from '#pieces';

export default (
  <view {...fullScreen}>
    <Dim />
    <box width={560} height={320} centerX={0} centerY={0}>
      <Window width={560} title="提示" />
      <Text
        var="labDCTime"
        x={40}
        y={95}
        width={480}
        fontSize={26}
        wordWrap
        align="center"
        leading={8}
      />
      <Text var="labDCDesc" x={40} y={165} width={480} fontSize={22} wordWrap align="center" />
      <SoleButton var="sureBtn" label="重新登录" />
    </box>
  </view>
);
