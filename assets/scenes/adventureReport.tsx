/** What ten rolls of 神秘探险 have brought: a line for each cell, then all goods. */

import { GoldButton, MoreBelow, Row, Text, Thing, Window } from '#pieces';

/**
 * The stops scroll downwards and the goods sideways in a single row, where six of size 92 fit: 6 *
 * 92 + 5 * 12 = 612 of 620. The button starts at 1010 - 28 - 82 = 900, just below the goods, which
 * end at 890.
 */
export default (
  <view width={730} height={1010} centerX={0} centerY={0}>
    <Window width={730} height={1010} title="一路走来">
      <list var="listStop" x={20} y={80} width={690} height={640} repeatX={1} spaceY={8}>
        <box width={690} height={84}>
          <Row width={690} height={84} />
          <image name="sign" x={12} y={8} width={76} height={68} />
          <Text name="title" x={96} y={10} fontSize={26} bold />
          <Text name="words" x={96} y={46} width={586} fontSize={22} color="#7a5140" />
        </box>
      </list>
      <MoreBelow var="imgArrow" y={690} />
      <list var="listGot" centerX={0} y={740} width={620} height={150} repeatY={1} spaceX={12}>
        <Thing size={92} />
      </list>
      <GoldButton var="btnDone" label="收下" x={215} bottom={28} width={300} height={82} />
    </Window>
  </view>
);
