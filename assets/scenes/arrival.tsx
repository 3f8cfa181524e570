/** The land before the city, and who has come. */

import { Dark, fullScreen, GoldText, PaleText } from '#pieces';

export default (
  <view {...fullScreen}>
    <box width={750} height={1624} centerX={0} bottom={0}>
      <image skin="ui/bgs/city_sky.jpg" centerX={0} y={0} />
      <image skin="ui/bgs/city_far.png" centerX={0} y={420} />
      <image skin="ui/bgs/city_middle.png" centerX={0} y={860} />
      <image skin="ui/bgs/city_near.png" centerX={0} y={1060} />
    </box>
    <box var="boxRole" left={12} top={12} width={320} height={92} visible={false}>
      <Dark width={320} height={92} />
      <image var="imgHead" skin="ui/denglu/img_role0.png" x={14} y={14} width={64} height={64} />
      <GoldText var="labName" x={92} y={16} fontSize={24} />
      <PaleText var="labLevel" x={92} y={52} fontSize={20} />
    </box>
  </view>
);
