/** The line-up with which somebody fights in the guild war. */

import { NineSeats, Text, Window } from '#pieces';

/**
 * The name and power lines start without text and are 500 wide from x 30, which leaves 30 at
 * either side of the 560, so names of any length stay centred over the seats.
 */
export default (
  <view width={560} height={520} centerX={0} centerY={0}>
    <Window width={560} height={520} title="参战阵容" cross />
    <Text var="labName1" x={30} y={76} width={500} align="center" fontSize={28} bold />
    <Text
      var="labCP1"
      x={30}
      y={116}
      width={500}
      align="center"
      fontSize={25}
      color="#8f4404"
      bold
    />
    <NineSeats var="boxShow" wounds x={135} y={176} />
  </view>
);
