/** All fusions, and which of them can be made now. */

import { FateCell, MoreBelow, Row, Text, Window } from '#pieces';

/**
 * A window with one column of rows, each showing a fate, what it is made from, what it gives, and
 * a mark at its right end. The rows are filled through their named parts, and a hint for further
 * rows lies below the list.
 */
const WIDTH = 690;
/**
 * The window's width less 24 on both sides: 690 - 48 = 642.
 */
const INNER = 642;

export default (
  <view width={WIDTH} height={760} centerX={0} centerY={0}>
    <Window width={WIDTH} title="可以融合的命格" cross>
      <list
        var="listEquip"
        x={24}
        y={84}
        width={INNER}
        height={630}
        repeatX={1}
        spaceY={14}
        vScrollBarSkin=""
      >
        <box width={INNER} height={140}>
          <Row width={INNER} height={140} />
          <FateCell name="fate" x={16} y={16} />
          <Text name="name" x={144} y={16} fontSize={29} bold />
          <Text name="parts" x={270} y={20} fontSize={24} color="#7a5140" />
          <Text name="attrs" x={144} y={60} width={400} fontSize={24} />
          <Text name="power" x={144} y={96} fontSize={24} color="#b04a12" />
          <image
            name="use"
            skin="ui/baseImg/had.png"
            x={INNER - 70}
            y={48}
            width={44}
            height={44}
          />
        </box>
      </list>
      <MoreBelow bottom={16} />
    </Window>
  </view>
);
