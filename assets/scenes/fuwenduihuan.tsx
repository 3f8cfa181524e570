/** An amulet for the points that composing has brought. */

import { ASKING, GoldButton, onSilk, Silk, Text, Thing, Window } from '#pieces';

/**
 * Shows one amulet on silk at the left, and its name, a tip, a count and the button in a column
 * from 230 on. Its texts start empty and are filled through their vars.
 */
export default (
  <view width={ASKING} height={342} centerX={0} centerY={0}>
    <Window width={ASKING} title="兑换护符" cross />
    <Silk>
      <Thing var="imgItem" size={124} {...onSilk} />
    </Silk>
    <Text var="labName" x={230} y={90} width={420} fontSize={32} bold />
    <Text var="labTip" x={230} y={142} fontSize={25} />
    <Text var="labCnt" x={230} y={238} fontSize={28} bold />
    <GoldButton var="btnChange" label="兑换" x={440} y={218} width={220} height={78} />
  </view>
);
