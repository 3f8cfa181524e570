/** A strip of the scroll that unrolls at the upper edge: somebody has just done a deed. */

import { Text, Thing } from '#pieces';

const WIDTH = 640;
const ROD = 30;
/** How far each rod rolls. */
const WAY = (WIDTH - ROD) / 2;
const fades = { alpha: { 0: 0, 9: 0, 13: 1 } };

export default (
  <view width={WIDTH} height={148}>
    <image
      skin="ui/baseImg/sheet.png"
      y={14}
      height={120}
      centerX={0}
      width={WIDTH - ROD}
      ani1={{ width: { 0: ROD, 10: [WIDTH - ROD, 'cubicOut'] } }}
    />
    <image skin="ui/taskMap/rod.png" x={0} ani1={{ x: { 0: WAY, 10: [0, 'cubicOut'] } }} />
    <image
      skin="ui/taskMap/rod.png"
      x={WIDTH - ROD}
      ani1={{ x: { 0: WAY, 10: [WIDTH - ROD, 'cubicOut'] } }}
    />
    <box var="achBox" width={WIDTH} height={148} ani1={fades}>
      <Thing var="thing" x={50} y={32} />
      <Text var="labName" x={152} y={36} fontSize={30} bold color="#8a1f2c" />
      <Text var="labDesc" x={152} y={78} color="#7a5140" />
      <Text var="labPoint" right={48} y={54} fontSize={32} bold color="#1c6b40" />
    </box>
  </view>
);
