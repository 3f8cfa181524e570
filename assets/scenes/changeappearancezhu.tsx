/** The wardrobe: how others see the player. Its pages lie between the wall and the bar. */

import { BAR, Backdrop, Bar, fullScreen } from '#pieces';

export default (
  <view {...fullScreen}>
    <box left={0} right={0} top={0} height={442}>
      <Backdrop var="imgAdptBg" skin="ui/bgs/wardrobe.jpg" />
    </box>
    <box
      var="boxContent"
      width={750}
      height={fullScreen.height - BAR}
      centerX={0}
      top={0}
      bottom={BAR}
      mouseThrough
    />
    <Bar
      pages={{
        var: 'tabFeature',
        items: [
          { text: '头像', sign: 'face' },
          { text: '头框', sign: 'frame' },
          { text: '称号', sign: 'title', dot: 'imgTipTitle' },
          { text: '形象', sign: 'robe' },
          { text: '气泡', sign: 'bubble' },
        ],
      }}
    />
  </view>
);
