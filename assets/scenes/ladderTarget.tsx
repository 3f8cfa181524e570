/** Before a challenge on the ladder: both line-ups, and the opponent's lord with its skills. */

import { BeforeFight, Heading, LordSkills } from '#pieces';

const HEIGHT = 870;

export default (
  <view width={690} height={HEIGHT} centerX={0} centerY={0}>
    <BeforeFight height={HEIGHT}>
      <Heading text="对方领主" x={36} y={600} width={618} />
      <LordSkills y={632} />
    </BeforeFight>
  </view>
);
