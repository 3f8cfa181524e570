/** A lord has woken. A touch ends it. */

import { BrushText, fullScreen, Night, PaleText } from '#pieces';

const rise = { alpha: { 0: 0, 8: 1 }, y: { 0: 320, 10: [260, 'backOut'] as [number, 'backOut'] } };

export default (
  <view {...fullScreen}>
    <Night />
    <image var="boxRelic" x={55} y={260} width={640} height={700} ani1={rise} />
    <BrushText
      var="labname"
      y={960}
      width={750}
      align="center"
      fontSize={84}
      color="#ffe59e"
      stroke={10}
      strokeColor="#5a1220"
    />
    <PaleText var="labRelic" y={1076} width={750} align="center" fontSize={30} />
  </view>
);
