/** Lies below a video: the dark around it, and the button that ends it. */

import { Dim, fullScreen, JadeButton } from '#pieces';

export default (
  <view {...fullScreen}>
    <Dim var="imgAdptBg" alpha={1} />
    <image var="bg" skin="ui/baseImg/bar_bottom.png" left={0} right={0} bottom={0} height={106} />
    <JadeButton var="btnClose" label="关闭视频" centerX={0} bottom={13} width={240} height={76} />
  </view>
);
