/** Asks whether to go on, until the player no longer wants to be asked. */

import { Answers, ASKING, Asker, asked, RichText, TickLine, Window } from '#pieces';

export default (
  <view width={ASKING} height={500} centerX={0} centerY={0}>
    <Window width={ASKING} title="提示" imgVar="imgBg">
      <Asker />
    </Window>
    <box {...asked} mouseThrough>
      <RichText
        var="htmlDesc"
        centerX={0}
        y={180}
        width={440}
        align="center"
        fontSize={24}
        leading={4}
      />
      <TickLine width={440} bottom={138} text="本次登录不再提示" />
      <Answers space={16} />
    </box>
  </view>
);
