/** The odds of a single kind of summons. */

import { MoreBelow, StarChances, Window } from '#pieces';

/**
 * The panel starts at 76 and is 124 shorter than this, so it ends 48 above the bottom.
 */
const HEIGHT = 960;

/**
 * The list of stars sets the order, best first; the panel scrolls whatever is taller than its 836.
 */
export default (
  <view width={690} height={HEIGHT} centerX={0} centerY={0}>
    <Window width={690} height={HEIGHT} title="召唤概率" cross>
      <panel var="pShow" x={34} y={76} width={622} height={HEIGHT - 124} vScrollBarSkin="">
        <vBox var="vBox" width={622} space={18}>
          {[5, 4, 3, 2, 1].map((star) => (
            <StarChances star={star} />
          ))}
        </vBox>
      </panel>
      <MoreBelow var="imgArrow" bottom={20} />
    </Window>
  </view>
);
