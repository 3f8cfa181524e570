/** A mode that is announced or running, among the city's icons: its picture, what is going on, and how long. */

import { Dot, PaleText } from '#pieces';

/** Room for "2天07小时". */
const WIDE = 106;
const line = { width: WIDE, align: 'center', fontSize: 22 } as const;

export default (
  <view width={WIDE} height={100}>
    <image var="imgFunc" x={13} width={80} height={80} />
    <box var="boxState" y={18} width={WIDE} height={58}>
      <image var="imgShade" skin="ui/baseImg/zhezhao1.png" alpha={0.6} x={18} width={70} />
      <PaleText var="labState" y={4} {...line} color="#ffe59e" />
      <PaleText var="labOpen" {...line} />
    </box>
    <PaleText var="labName" y={72} {...line} />
    <Dot var="imgTip" x={73} y={-6} />
  </view>
);
