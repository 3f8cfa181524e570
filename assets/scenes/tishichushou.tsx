/** Asks before things are sold, and shows what they bring. */

import { Answers, Text, Thing, TIP_WIDTH, Window } from '#pieces';

/**
 * Five things and four gaps fill the list exactly: 5 * 108 + 4 * 8 = 572. Another size or gap
 * needs a new width. The red warning is visible from the start, whatever is being sold.
 */
export default (
  <view width={TIP_WIDTH} height={560} centerX={0} centerY={0}>
    <Window width={TIP_WIDTH} title="出售" cross>
      <Text var="labDesc" y={86} width={TIP_WIDTH} align="center" fontSize={28} bold />
      <list
        var="listItems"
        centerX={0}
        y={146}
        width={572}
        height={216}
        repeatX={5}
        spaceX={8}
        spaceY={8}
      >
        <Thing size={108} />
      </list>
      <Text
        var="labTip"
        text="其中有珍贵的道具，请看清楚再出售"
        bottom={136}
        width={TIP_WIDTH}
        align="center"
        color="#cb192b"
      />
      <Answers />
    </Window>
  </view>
);
