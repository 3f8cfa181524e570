/** The player has a new level of prestige, and the whole city talks of it. */

import { BrushText, Dark, PaleText, PrestigeBadge } from '#pieces';

/**
 * With both anchors at the middle, x and y name a badge's centre. Both badges can then share y
 * 270, and the doubled one grows evenly to all sides instead of right and down.
 */
const CENTRED = { anchorX: 0.5, anchorY: 0.5 };

/**
 * Children are drawn in order, so `boxEff` lies over the picture but under the badges. At scale 2
 * a badge of 120 covers 240.
 */
export default (
  <view width={690} height={612} centerX={0} centerY={0}>
    <Dark width={690} height={612} />
    <image skin="ui/shengwang/feast.png" x={10} y={10} />
    <box var="boxEff" x={375} y={270} />
    <BrushText
      text="声望提升"
      y={26}
      width={690}
      align="center"
      fontSize={82}
      color="#ffe59e"
      stroke={10}
    />
    <PrestigeBadge var="labOldLev" size={120} x={176} y={270} {...CENTRED} />
    <image skin="ui/baseImg/arrow.png" x={252} y={252} />
    <PrestigeBadge var="labCurLev" size={120} x={410} y={270} scaleX={2} scaleY={2} {...CENTRED} />
    <PaleText text="满城都在说你" y={396} width={690} align="center" fontSize={30} bold />
    <image skin="ui/shengwang/crowd0.png" x={50} y={470} />
    <image skin="ui/shengwang/crowd1.png" x={390} y={470} />
  </view>
);
