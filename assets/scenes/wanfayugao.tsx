/**
 * A mode that is announced or running, among the city's icons: its picture, what is going on, and
 * how long.
 */

import { Dot, EntryTime, PaleText } from '#pieces';

const WIDE = 106;

export default (
  <view width={WIDE} height={100}>
    <image var="imgFunc" x={13} width={80} height={80} />
    <PaleText var="labName" y={72} width={WIDE} align="center" fontSize={22} />
    {/* Words need more room than digits. */}
    <EntryTime var="labState" width={78} height={30} />
    <EntryTime var="labOpen" x={5} />
    <Dot var="imgTip" x={73} y={-6} />
  </view>
);
