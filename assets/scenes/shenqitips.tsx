/** What a lord has chosen at his grades, and what he will yet choose from. */

import { CloseButton, RichText, Text, TIP_WIDTH, TipPart, TipSheet } from '#pieces';

/**
 * Four rows of 54 with gaps of 8 take 240 of the list's 260. The description starts at 226 and its
 * width of 346 ends it at 572, just where the row ends, so widening one means narrowing the other.
 * The close button reaches 16 past the right side and 22 above the top.
 */
export default (
  <view width={TIP_WIDTH} height={560}>
    <TipSheet />
    <box width={TIP_WIDTH} height={166}>
      <image var="imgIcon" x={30} y={28} width={120} height={120} />
      <Text var="labName" x={176} y={42} fontSize={36} bold />
      <Text var="labLev" x={176} y={98} fontSize={26} color="#7a5140" />
      <CloseButton x={TIP_WIDTH - 56} y={-22} width={72} height={72} />
    </box>
    <TipPart var="boxSpAttr" title="天赋" y={170} height={320}>
      <list var="listSpAttr" x={34} y={56} width={572} height={260} repeatX={1} spaceY={8}>
        <box width={572} height={54}>
          <image name="img" skin="ui/baseImg/img_shuxingtiao1.png" y={18} />
          <Text name="caption" x={24} height={54} valign="middle" fontSize={24} />
          <RichText name="desc" x={226} y={12} width={346} fontSize={24} />
        </box>
      </list>
    </TipPart>
  </view>
);
