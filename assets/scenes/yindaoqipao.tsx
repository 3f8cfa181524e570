/** What 云川 says beside a thing that he points at, or somebody else of himself. */

import { tagFor } from '#scene/tagFor';

const TickLab = tagFor('customUI.TickLab', 'label');

export default (
  <view width={704} height={150} mouseThrough>
    <box var="boxC" width={704} height={150} mouseEnabled={false} ani1={{ alpha: { 0: 0, 4: 1 } }}>
      <image skin="ui/baseImg/row.png" x={84} y={14} width={620} height={122} />
      <image var="imgGuide" skin="ui/portraits/1903.png" x={-22} y={-8} width={176} height={176} />
      {/* Whoever else speaks stands beside it at full length. */}
      <box var="boxHead" x={4} y={14} width={122} height={122}>
        <image skin="ui/baseImg/well.png" x={6} y={6} width={110} height={110} />
        <image var="imgHead" x={6} y={6} width={110} height={110} />
        <image skin="ui/baseImg/border.png" width={122} height={122} />
      </box>
      <TickLab
        var="thecontent"
        x={148}
        y={22}
        width={546}
        height={106}
        valign="middle"
        fontSize={30}
        leading={8}
        wordWrap
        evenLines
        bold
        color="#4e2a26"
      />
    </box>
  </view>
);
