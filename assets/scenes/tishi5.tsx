/** Asks whether to go on, with a line to tick for not being asked again. */

import { GoldButton, JadeButton, RichText, Text, Tick, Window } from '#pieces';

export default (
  <view width={600} height={480}>
    <Window width={600} height={480} title="提示" imgVar="imgBg">
      <RichText
        var="htmlDesc"
        x={50}
        y={112}
        width={500}
        height={150}
        align="center"
        valign="middle"
      />
      <hBox centerX={0} y={280} space={12} align="middle">
        <Tick var="checkTips" />
        <Text var="labTips" text="今日不再提示" fontSize={22} />
      </hBox>
      <JadeButton var="btnCancel" label="取消" x={60} y={356} />
      <GoldButton var="btnConfirm" label="确定" x={320} y={356} />
    </Window>
  </view>
);
