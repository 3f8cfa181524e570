/** What makes a floor of the purgatory tower harder, in words. */

import { Handicap, Window } from '#pieces';

export default (
  <view width={640} height={360} centerX={0} centerY={0}>
    <Window width={640} height={360} title="本层难题">
      <Handicap at={0} x={24} y={72} width={592} />
      <Handicap at={1} x={24} y={204} width={592} />
    </Window>
  </view>
);
