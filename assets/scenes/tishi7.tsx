/** What lies in the hunt's chest is taken as it is, or with a video that brings more. */

import { GoldButton, JadeButton, RichText, Text, Window } from '#pieces';

const WIDTH = 600;

export default (
  <view width={WIDTH} height={463} centerX={0} centerY={0}>
    <Window width={WIDTH} height={463} titleVar="labTitle" cross />
    <RichText var="htmlDesc" centerX={0} y={134} width={500} align="center" fontSize={26} />
    <Text text="今日视频" x={150} y={252} width={160} align="right" />
    <Text var="labcnt" x={322} y={250} fontSize={27} bold />
    <hBox centerX={0} bottom={44} space={40}>
      <JadeButton var="btnFree" label="直接领取" />
      <GoldButton var="btnAD" label="观看视频" />
    </hBox>
  </view>
);
