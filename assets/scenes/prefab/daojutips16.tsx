/** Chooses one of several heroes; below stands what comes with him. */

import { HeroCell, NamedItem, SoleButton, TIP_WIDTH, Window } from '#pieces';

/**
 * The left arrow is the right one mirrored: with `anchorX` 1 and `scaleX` -1 it flips about its
 * right edge and still spreads rightwards from x 24. The list runs from 78 to 562, just short of
 * the right arrow at 568.
 */
export default (
  <view width={TIP_WIDTH} height={620}>
    <Window width={TIP_WIDTH} titleVar="labTitle" />
    <HeroCell
      var="cardinfo"
      runtime="render.runtime.runtime.CardUpGrid"
      centerX={0}
      y={104}
      ani1={{ alpha: { 0: 0, 6: 1 } }}
    />
    <image var="ImgChoose" runtime="render.runtime.runtime.RTImg" x={360} y={104} />
    <image var="listAL" skin="ui/baseImg/arrow.png" x={24} y={326} anchorX={1} scaleX={-1} />
    <list var="listRwd" x={78} y={270} width={484} height={150} repeatY={1} spaceX={56}>
      <NamedItem />
    </list>
    <image var="listAR" skin="ui/baseImg/arrow.png" x={568} y={326} />
    <SoleButton var="btnSure" label="确定" />
  </view>
);
