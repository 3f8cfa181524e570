/** The main quest's tracker: the first reward in its ring, the task's name, and how far it is. */

import { PaleText } from '#pieces';

/**
 * boxEff sits at 131, 48, the middle of the 262 by 96 view, and comes before the contents so that
 * an effect plays behind them. imgIcon is an empty box, not an image, and labCnt follows it so
 * that the count stays on top of whatever is put in there.
 */
export default (
  <view width={262} height={96} mouseEnabled>
    <image var="imgBG" skin="ui/baseImg/dark.png" x={46} y={6} width={216} height={84} />
    <box var="boxEff" x={131} y={48} mouseEnabled={false} />
    <box width={262} height={96}>
      <label var="labDesc" x={98} y={15} width={164} fontSize={22} bold color="#fff5e3" />
      <progressBar
        var="proTask"
        skin="ui/baseImg/bar_jade.png"
        x={100}
        y={56}
        width={46}
        height={18}
      />
      <PaleText var="labProTask" x={148} y={51} width={110} align="center" />
      <box var="imgIcon" x={0} y={0} width={96} height={96} mouseEnabled />
      <label
        var="labCnt"
        x={6}
        y={66}
        width={84}
        align="right"
        fontSize={24}
        bold
        color="#ffffff"
        stroke={5}
        strokeColor="#1a1230"
      />
    </box>
  </view>
);
