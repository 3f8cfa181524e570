/** Who waits in a fight, in their places. */

import { NineSeats, Ribbon, Window } from '#pieces';

export default (
  <view width={690} height={420} centerX={0} centerY={0}>
    <Window width={690} height={420} cross>
      <Ribbon var="labname" isRed y={4} />
      <NineSeats var="ListBox" isFoe centerX={0} y={74} />
    </Window>
  </view>
);
