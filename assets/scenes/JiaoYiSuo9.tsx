/** 龟相 reminds the player of what has expired on his stall. */

import { GoldButton, Text, Window } from '#pieces';

export default (
  <view width={690} height={298} centerX={0} centerY={0}>
    <Window width={690} height={298} title="有货过期了" cross titleWidth={300} />
    <image skin="ui/portraits/1037.png" x={20} y={56} width={216} height={216} />
    <Text var="labdesc" x={252} y={86} width={410} height={80} fontSize={29} bold wordWrap />
    <GoldButton var="btnGo" label="去摊位" x={312} y={186} width={300} height={80} />
  </view>
);
