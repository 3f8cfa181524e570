/** The beasts begin anew: what comes back. */

import { SoleButton, Text, Thing, Window } from '#pieces';

/**
 * Lays out a fixed window with one row of things between two arrows. With repeatY at 1 the list
 * never breaks into a second row, and the left arrow is the right one's picture, mirrored by
 * scaleX -1.
 */
export default (
  <view width={640} height={450} centerX={0} centerY={0}>
    <Window width={640} height={450} title="重生" cross />
    <Text text="神兽回到1阶1级，返还全部材料" y={86} width={640} align="center" fontSize={26} />
    <list
      var="listItems"
      centerX={0}
      y={156}
      width={570}
      height={124}
      repeatY={1}
      spaceX={20}
      hScrollBarSkin=""
    >
      <Thing size={124} />
    </list>
    <image var="imgPrev" skin="ui/baseImg/chevron.png" x={20} y={196} scaleX={-1} />
    <image var="imgNext" skin="ui/baseImg/chevron.png" x={610} y={196} />
    <SoleButton var="btnDone" label="重生" />
  </view>
);
