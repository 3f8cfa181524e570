/** What one has sold and bought in the auction house. */

import { MoreBelow, Nothing, Price, Row, Text, Window } from '#pieces';

/**
 * Shows past deals in a scrolling column, with a notice tied to the list by its name. HEIGHT
 * serves root, window and list alike: the list gets 560 - 120 = 440 and ends 40 above the lower
 * edge.
 */
const HEIGHT = 560;
/**
 * Cell and background must be of one size. With the gap of 8 a row takes 82, so five rows are seen
 * whole and part of a sixth.
 */
const ROW = { width: 642, height: 74 };

export default (
  <view width={690} height={HEIGHT} centerX={0} centerY={0}>
    <Window width={690} height={HEIGHT} title="交易记录" cross>
      <list
        var="listTask"
        x={24}
        y={80}
        width={ROW.width}
        height={HEIGHT - 120}
        repeatX={1}
        spaceY={8}
        vScrollBarSkin=""
      >
        <box {...ROW}>
          <Row {...ROW} />
          <image name="kind" x={14} y={20} />
          <Text name="goods" x={92} y={10} fontSize={26} bold />
          <Text name="time" x={92} y={42} fontSize={22} color="#7a5140" />
          <Price name="price" right={18} height={70} />
        </box>
      </list>
      <Nothing kind="past" of="listTask" y={120} text="还没有成交，先逛逛吧" />
      <MoreBelow bottom={14} />
    </Window>
  </view>
);
