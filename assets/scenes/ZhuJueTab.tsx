/** The leader's window: as whom he appears, and how far his prestige has come. */

import { BAR, Bar, fullScreen } from '#pieces';

export default (
  <view {...fullScreen}>
    <image
      var="imgAdptBg"
      skin="ui/baseImg/zhezhao.jpg"
      left={-200}
      right={-200}
      top={0}
      bottom={0}
    />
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
