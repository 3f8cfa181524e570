/** The leader's window: as whom he appears, and how far his prestige has come. */

import { BAR, Backdrop, Bar, fullScreen } from '#pieces';

export default (
  <view {...fullScreen}>
    <Backdrop var="imgAdptBg" skin="ui/bgs/img_chuangjue.jpg" />
    <box var="boxContent" left={0} right={0} top={0} bottom={BAR} mouseThrough />
    <Bar
      pages={{
        var: 'TabLeader',
        items: [
          { text: '形象', sign: 'robe' },
          { text: '声望', sign: 'prestige', dot: 'imgtipsw' },
        ],
      }}
    />
  </view>
);
