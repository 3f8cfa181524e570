/** The land before the city, and who has come. */

import { Backdrop, Dark, fullScreen, GoldText, PaleText } from '#pieces';

/**
 * The box of the role starts hidden, so no empty name or level shows before its fields are filled.
 * The head has a picture from the start.
 */
export default (
  <view {...fullScreen}>
    <Backdrop skin="ui/bgs/yxbg3.jpg" />
    <box var="boxRole" left={12} top={12} width={320} height={92} visible={false}>
      <Dark width={320} height={92} />
      <image var="imgHead" skin="ui/denglu/img_role0.png" x={14} y={14} width={64} height={64} />
      <GoldText var="labName" x={92} y={16} fontSize={24} />
      <PaleText var="labLevel" x={92} y={52} fontSize={20} />
    </box>
  </view>
);
