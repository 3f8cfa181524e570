/** Login for developers: as a user with an id, or as a guest. */

import { Backdrop, Field, fullScreen, GoldButton, JadeButton, Text, Window } from '#pieces';

/**
 * boxUser and boxGuest fill the same 560 by 470 over one Window, and boxGuest starts hidden.
 * Whoever shows one has to hide the other, as both have buttons at 206 and 318 that would lie on
 * each other. The Window stands outside them, so it stays through the change.
 */
export default (
  <view {...fullScreen}>
    <Backdrop skin="ui/bgs/dl_di2.jpg" />
    <box width={560} height={470} centerX={0} centerY={120}>
      <Window width={560} height={470} title="测试登录" />
      <box var="boxUser" width={560} height={470}>
        <Field var="inputID" prompt="账号" x={50} y={108} width={460} />
        <GoldButton var="btnLoginAsUser" label="登录" x={50} y={206} width={460} />
        <JadeButton var="btnRegBind" label="绑定账号" x={50} y={318} />
        <JadeButton var="btnReturnGuest" label="游客" x={290} y={318} />
      </box>
      <box var="boxGuest" width={560} height={470} visible={false}>
        <Text text="您正在以游客身份游戏" centerX={0} y={126} />
        <GoldButton var="btnLoginAsGuest" label="继续" x={50} y={206} width={460} />
        <JadeButton var="btnUserLogin" label="用账号登录" x={50} y={318} width={460} />
      </box>
    </box>
  </view>
);
