/** What deputies give, by the band into which their power falls. */

import { MoreBelow, Row, SoleButton, Text, Window } from '#pieces';

/**
 * Six rows of 92 with gaps of 10 take 602 of the list's 620, and 8 of the seventh show. The arrow
 * at 670 comes after the list, which ends at 686, and so lies over its last lines.
 */
export default (
  <view width={640} height={820} centerX={0} centerY={0}>
    <Window width={640} height={820} title="战力档位">
      <list var="listBands" x={30} y={66} width={580} height={620} spaceY={10}>
        <box runtime="render.runtime.fujiang.RTFJHCell" width={580} height={92}>
          <Row width={580} height={92} />
          <Text name="labHName" x={20} y={10} fontSize={25} bold />
          <Text name="labAttr" x={20} y={50} fontSize={24} color="#1c6b40" />
          <image name="imgAct" skin="ui/baseImg/had.png" right={20} y={28} width={36} height={36} />
        </box>
      </list>
      <MoreBelow y={670} />
      <SoleButton var="btnChlg" label="知道了" />
    </Window>
  </view>
);
