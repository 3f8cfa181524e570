/** All inscriptions of the player; a green flag marks those that lie on a page. */

import { MoreBelow, Nothing, SoleButton, Text, Thing, Window } from '#pieces';

/**
 * A window with the player's inscriptions in a grid, their number above it and a button to take
 * some apart below. Five columns need 5 × 104 + 4 × 15 = 580 of the 582 in the list.
 */
const CELL = 104;

/**
 * Three rows take 434 of the 500, so part of a fourth shows that there is more.
 */
export default (
  <view width={640} height={774} centerX={0} centerY={0}>
    <Window width={640} title="铭文背包" cross />
    <Text var="labNum" y={84} width={640} align="center" fontSize={26} bold />
    <list
      var="listGraph"
      x={30}
      y={130}
      width={582}
      height={500}
      repeatX={5}
      spaceX={15}
      spaceY={16}
      vScrollBarSkin=""
    >
      <box width={CELL} height={CELL + 30} mouseEnabled>
        <Thing name="thing" size={CELL} mouseEnabled={false} />
        <Text name="name" y={CELL + 2} width={CELL} align="center" fontSize={22} />
        <image name="imgisEquip" skin="ui/baseImg/had.png" x={70} y={-4} width={38} height={38} />
      </box>
    </list>
    <Nothing kind="books" of="listGraph" text="还没有铭文，去转盘转一个吧" y={240} />
    <MoreBelow bottom={120} />
    <SoleButton var="btnResolve" label="分解" />
  </view>
);
