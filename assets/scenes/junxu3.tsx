/** The luck that lies on the road now. */

import { Nothing, Row, Text, Window } from '#pieces';

/**
 * Shows one row for each piece of luck, with icon, name, description and remaining time, and a
 * note tied to listBuffs by its var. The time is anchored to the right edge, so a longer text
 * grows towards the name and description, which have no width to stop them.
 */
export default (
  <view width={690} height={560} centerX={0} centerY={0}>
    <Window width={690} title="路上的运气" cross />
    <list
      var="listBuffs"
      x={24}
      top={84}
      bottom={36}
      width={642}
      repeatX={1}
      spaceY={12}
      vScrollBarSkin=""
    >
      <box width={642} height={100}>
        <Row width={642} height={100} />
        <image name="icon" x={20} y={18} width={64} height={64} />
        <Text name="name" x={106} y={16} fontSize={27} bold />
        <Text name="desc" x={106} y={56} fontSize={24} />
        <Text
          name="_labtime"
          right={24}
          height={100}
          valign="middle"
          align="right"
          fontSize={27}
          bold
          color="#1c6b40"
        />
      </box>
    </list>
    <Nothing of="listBuffs" text="路上安安静静" kind="past" y={120} />
  </view>
);
