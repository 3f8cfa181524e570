/** Chooses the grand prize of a pass. */

import { Chosen, Divider, GoldButton, Text, Thing, Window } from '#pieces';

/**
 * Offers the prizes in a list and shows the picked one below, beside the confirm button. In a cell
 * the thing ignores the mouse, so the tap falls to the cell itself. The empty slot and imgCtn
 * share one place, so a picked prize covers the slot.
 */
export default (
  <view width={690} height={618} centerX={0} centerY={0}>
    <Window width={690} height={618} title="挑选大奖" cross />
    <list var="listItem2" x={38} y={70} width={616} height={290} spaceX={39} spaceY={36}>
      <box width={124} height={124}>
        <Thing name="thing" size={124} mouseEnabled={false} />
        <Chosen width={124} height={124} />
      </box>
    </list>
    <Divider x={40} y={384} width={610} />
    <image var="imgAdd" skin="ui/baseImg/slot.png" x={54} y={430} width={128} height={128} />
    <Thing var="imgCtn" size={128} x={54} y={430} />
    <Text var="labName" x={204} y={446} fontSize={30} bold color="#8a1f2c" />
    <Text text="解锁战令就到手" x={204} y={494} />
    <GoldButton var="btnConfirm" label="确定" x={446} y={462} width={210} height={84} />
  </view>
);
