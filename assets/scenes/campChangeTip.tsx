/** A camp bonus that was just reached, below the upper edge of the screen. */

import { CampStep } from '#pieces';

export default (
  <view width={750} height={160} top={0} centerX={0} mouseThrough>
    <CampStep var="fmtCell" x={20} y={30} />
  </view>
);
