/** Who shall go back. */

import { GoldButton, JadeButton, Leaving, MoreBelow, Nothing, Text, Well, Window } from '#pieces';

/**
 * A window for picking heroes: a sunken ground with a grid of four columns, a count below it and
 * two buttons. WIDTH sets the window, the ground and the centred count.
 */
const WIDTH = 690;

/**
 * The height of 820 stands on both the view and the window and has to change on both. The grid
 * lies 14 inside the ground on three sides, 622 = 650 - 28.
 */
export default (
  <view width={WIDTH} height={820} centerX={0} centerY={0}>
    <Window width={WIDTH} height={820} title="选择伙伴" cross>
      <Well x={20} y={62} width={WIDTH - 40} height={580} />
      <list
        var="listCard"
        x={34}
        y={76}
        width={622}
        height={554}
        repeatX={4}
        spaceX={40}
        spaceY={14}
      >
        <Leaving />
      </list>
      <Nothing kind="past" var="imgNil" text="还没有可以回退的伙伴" y={200} visible={false} />
      <MoreBelow y={620} />
      <Text var="labCnt" y={664} width={WIDTH} align="center" fontSize={26} bold />
      <JadeButton var="btnCancel" label="取消" x={50} bottom={34} width={250} height={76} />
      <GoldButton var="btnSure" label="选好了" x={340} bottom={30} width={290} height={82} />
    </Window>
  </view>
);
