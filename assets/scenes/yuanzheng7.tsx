/** The silk bags that the player has found on his expedition. */

import { MoreBelow, Nothing, Row, Text, Window } from '#pieces';
import { tagFor } from '#scene/tagFor';

/**
 * Draws a window with a scrolling list of bags, each a row with its icon on a ground of quality,
 * its name, what it does and whom it is for.
 */
const Bag = tagFor('render.runtime.yuanzheng.RTYZBuf', 'box');

/**
 * The words for an empty list find it by its var, so the two must be renamed together. Icon and
 * quality share one middle at 58, 56, and the icon comes later to lie on top.
 */
export default (
  <view width={690} height={900} centerX={0} centerY={0}>
    <Window width={690} title="我的锦囊" cross>
      <list var="listBuffs" x={24} top={80} width={642} bottom={36} repeatX={1} spaceY={12}>
        <Bag width={642} height={112}>
          <Row width={642} height={112} />
          <image name="imgQuality" x={16} y={14} width={84} height={84} />
          <image name="imgIcon" x={20} y={18} width={76} height={76} />
          <Text name="labName" x={120} y={18} fontSize={28} bold />
          <html name="labDesc" x={120} y={60} width={420} fontSize={25} color="#5c3b38" />
          <image name="imgTargetType" x={566} y={32} width={48} height={48} />
        </Bag>
      </list>
      <Nothing of="listBuffs" text="还没有锦囊，路上会捡到的" y={110} />
      <MoreBelow var="imgTipMore" bottom={14} />
    </Window>
  </view>
);
