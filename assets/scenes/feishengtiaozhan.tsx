/** Before a hero stands up to the thunder. */

import { BeforeFight } from '#pieces';

export default (
  <view width={690} height={700} centerX={0} centerY={0}>
    <BeforeFight
      title="渡劫"
      own={{ name: 'labName1', power: 'labCP1', seats: 'boxLeft' }}
      foe={{ name: 'labName2', power: 'labCP2', seats: 'boxRight' }}
      rewards="listRwds"
      lineUp="btnFormat"
      fight="btnChlg"
    />
  </view>
);
