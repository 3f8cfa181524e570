/** Rises at the edge of a visit when the player has given something. */

import { Dark, PaleText } from '#pieces';

export default (
  <view width={330} height={92} mouseThrough>
    <Dark width={330} height={92} />
    <box var="head" x={12} y={12} width={68} height={68} />
    <PaleText var="labName" x={92} y={14} width={150} fontSize={24} bold />
    <PaleText var="labDesc" x={92} y={50} width={160} fontSize={22} color="#ffe59e" />
    <image var="icon" x={250} y={10} width={56} height={56} />
    <PaleText var="labNum" x={244} y={62} width={72} align="center" />
  </view>
);
