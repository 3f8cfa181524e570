/** Before a fight of any mode. */

import { BeforeFight } from '#pieces';

export default (
  <view width={690} height={700} centerX={0} centerY={0}>
    <BeforeFight />
  </view>
);
