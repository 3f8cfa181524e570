/** Before a challenge on the ladder: both line-ups, and the opponent's lord with its skills. */

import { BeforeFight, LordSkills } from '#pieces';

export default (
  <view width={690} height={836} centerX={0} centerY={0}>
    <BeforeFight height={836}>
      <LordSkills y={594} />
    </BeforeFight>
  </view>
);
