/** What a skill does and, for one that is strengthened, what that gives. */

import { NamePlate, PaleText, RichText, TIP_WIDTH, TipSheet } from '#pieces';

/**
 * Each part stands in a box with a var of its own, so the code behind can hide or move it as a
 * whole. imgCtn is enlarged by scale, which enlarges whatever is put into it as well: 104 * 1.23
 * is about 128, so its middle falls on 92, 54, the same as the halo's. Both rise above the sheet's
 * upper edge. The list is one row high, with two cells across: 280 + 8 + 280 = 568.
 */
export default (
  <view width={TIP_WIDTH} height={400}>
    <TipSheet skin="ui/baseImg/dark.png" />
    <box var="boxItem" width={TIP_WIDTH} height={172}>
      <image
        var="imgQuality"
        skin="ui/baseImg/img_tipspz1.png"
        x={6}
        y={6}
        width={628}
        height={156}
      />
      <image skin="ui/baseImg/halo.png" x={-22} y={-60} width={228} height={228} />
      <image var="imgCtn" x={28} y={-10} width={104} height={104} scaleX={1.23} scaleY={1.23} />
      <NamePlate var="labName" x={172} y={28} />
      <PaleText var="labType" x={176} y={96} />
      <bmpFontLabel var="labLev" font="gold" right={40} y={92} />
    </box>
    <box var="boxDesc" y={172} width={TIP_WIDTH} height={100}>
      <RichText var="htmlDesc" x={36} y={10} width={568} color="#fff5e3" />
    </box>
    <box var="boxQhAttr" y={280} width={TIP_WIDTH} height={100}>
      <image skin="ui/baseImg/divider.png" x={36} y={16} width={568} height={12} />
      <list
        var="listQiangHua"
        x={36}
        y={40}
        width={568}
        height={34}
        repeatX={2}
        spaceX={8}
        spaceY={6}
      >
        <box runtime="render.runtime.abi.AbiC1" width={280} height={34}>
          <PaleText name="labName" height={34} valign="middle" />
          <PaleText name="labAttr" x={120} height={34} valign="middle" color="#ffe59e" />
        </box>
      </list>
    </box>
  </view>
);
