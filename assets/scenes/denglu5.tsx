/** Gives a guest an id and a password, for developers. */

import { CloseButton, Field, GoldButton, Window } from '#pieces';

/**
 * The fields stand 88 apart, at 118, 206 and 294, and their 460 leaves 50 at each side. Both
 * passwords have the type that hides what is typed, which is why it is asked for twice.
 */
export default (
  <view width={560} height={560} centerX={0} centerY={0}>
    <Window width={560} height={560} title="绑定账号" />
    <CloseButton x={496} y={24} />
    <Field var="inID" prompt="账号，8至12个字符" x={50} y={118} width={460} />
    <Field var="inPwd" type="password" prompt="密码，8至12个字符" x={50} y={206} width={460} />
    <Field var="inPwdAgain" type="password" prompt="再输入一次密码" x={50} y={294} width={460} />
    <GoldButton var="btnRegNBind" label="绑定" centerX={0} y={418} />
  </view>
);
