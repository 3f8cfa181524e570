/**
 * What lies in the hunt's chest is taken as it is, or with a video that brings more; a privilege
 * makes up for the video.
 */

import {
  ASKING,
  Asker,
  asked,
  GoldButton,
  JadeButton,
  Offer,
  RichText,
  Text,
  Window,
} from '#pieces';

const HEIGHT = 390;

export default (
  <view width={ASKING} height={HEIGHT} centerX={0} centerY={0}>
    <Window width={ASKING} height={HEIGHT} titleVar="labTitle" cross>
      <Asker />
    </Window>
    <box x={asked.x} width={asked.width} height={HEIGHT} mouseThrough>
      <RichText var="htmlDesc" centerX={0} y={100} width={440} align="center" fontSize={26} />
      <hBox var="locktip" centerX={0} y={206} height={36} space={12} align="middle">
        <Text text="今日视频" />
        <Text var="labcnt" fontSize={27} bold />
      </hBox>
      <Text var="unlocktip" text="有免看特权，直接拿" centerX={0} y={208} color="#1c6b40" />
      <hBox centerX={0} bottom={44} space={16}>
        <JadeButton var="btnFree" label="直接领取" />
        <GoldButton var="btnAD" label="观看视频" />
      </hBox>
    </box>
    <Offer var="boxPriv" y={HEIGHT} />
  </view>
);
