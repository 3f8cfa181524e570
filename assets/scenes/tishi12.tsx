/** Asks whether to go on, until the player no longer wants to be asked. */

import { Answers, RichText, TickLine, Window } from '#pieces';

export default (
  <view width={600} height={500} centerX={0} centerY={0}>
    <Window width={600} title="提示" imgVar="imgBg" />
    <RichText var="htmlDesc" centerX={0} y={180} width={510} align="center" />
    <TickLine bottom={138} text="本次登录不再提示" />
    <Answers />
  </view>
);
