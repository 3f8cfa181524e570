/** How likely each of the fox's goods is laid out. */

import { MoreBelow, Text, Thing, Window } from '#pieces';

/**
 * Shows goods with their odds in a scrolling grid; view and window both take SIZE, so they stay
 * equally large.
 */
const SIZE = { width: 690, height: 860 };
/**
 * Four columns fill the list exactly: 4 * 156 + 3 * 4 = 636.
 */
const WIDTH = 156;

/**
 * The icon is centred: 24 + 108 + 24 = 156.
 */
const Odds = () => (
  <box width={WIDTH} height={172}>
    <Thing name="thing" x={24} size={108} />
    <Text name="name" y={112} width={WIDTH} align="center" fontSize={22} />
    <Text name="oppo" y={140} width={WIDTH} align="center" fontSize={22} color="#7a5140" />
  </box>
);

export default (
  <view {...SIZE} centerX={0} centerY={0}>
    <Window {...SIZE} title="概率" cross>
      <list var="listDesc" x={27} y={92} width={636} height={720} repeatX={4} spaceX={4} spaceY={8}>
        <Odds />
      </list>
      <MoreBelow bottom={14} />
    </Window>
  </view>
);
