/** The frame of what a player has achieved, and of what that has taught him. */

import { Bar, fullScreen } from '#pieces';

export default (
  <view {...fullScreen}>
    <box var="boxCont" left={0} right={0} top={0} bottom={0} mouseThrough />
    <Bar
      pages={{
        var: 'tabTaskMap',
        items: [
          { text: '成就', sign: 'deeds', dot: 'imgTipMain' },
          { text: '心得', sign: 'idea', dot: 'imgTipXd' },
        ],
      }}
    />
  </view>
);
