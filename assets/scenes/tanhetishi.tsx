/** Asks whether a leader who has been away for long is to be replaced, and what that costs. */

import { GoldButton, RichText, Text, Window } from '#pieces';

export default (
  <view width={690} height={380} centerX={0} centerY={0}>
    <Window width={690} height={380} title="弹劾会长" titleVar="labTitle" cross />
    <RichText var="htmlDesc" align="center" x={40} y={104} width={610} />
    <hBox var="sbbox" centerX={0} y={190} height={56} space={10} align="middle">
      <Text var="xiaohaolab" text="需要" fontSize={25} />
      <image var="imgxiaohao" width={50} height={50} mouseEnabled />
      <Text var="labxiaohao" fontSize={27} bold />
      <image var="imgxiaohao1" visible={false} />
      <Text var="labxiaohao1" visible={false} />
    </hBox>
    <Text var="labResNum" visible={false} />
    <GoldButton var="btnConfirm" label="弹劾" centerX={0} bottom={28} width={330} height={86} />
  </view>
);
