/** What lies in the hunt's chest is taken as it is, or with a video that brings more. */

import { ASKING, Asker, asked, GoldButton, JadeButton, RichText, Text, Window } from '#pieces';

export default (
  <view width={ASKING} height={390} centerX={0} centerY={0}>
    <Window width={ASKING} titleVar="labTitle" cross>
      <Asker />
    </Window>
    <box {...asked} mouseThrough>
      <RichText var="htmlDesc" centerX={0} y={100} width={440} align="center" fontSize={26} />
      <hBox centerX={0} y={206} height={36} space={12} align="middle">
        <Text text="今日视频" />
        <Text var="labcnt" fontSize={27} bold />
      </hBox>
      <hBox centerX={0} bottom={44} space={16}>
        <JadeButton var="btnFree" label="直接领取" />
        <GoldButton var="btnAD" label="观看视频" />
      </hBox>
    </box>
  </view>
);
