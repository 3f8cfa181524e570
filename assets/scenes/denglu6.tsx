/**
 * Asks for the user whose login parameters are wanted, for editions that were started without any.
 */

import { Backdrop, Field, fullScreen, GoldButton, Window } from '#pieces';

export default (
  <view {...fullScreen}>
    <Backdrop skin="ui/bgs/dl_di2.jpg" />
    <box width={560} height={340} centerX={0} centerY={120}>
      <Window width={560} height={340} title="测试参数" />
      <Field var="inputID" prompt="用户名" x={50} y={108} width={460} />
      <GoldButton var="btnReturnGuest" label="确定" centerX={0} y={216} />
    </box>
  </view>
);
