/** The breakthrough of a divine weapon. */

import { Heading, NamedItem, SoleButton, Text, Window } from '#pieces';

/**
 * CostBox is the slot for what the breakthrough eats. Whatever is put into ctn shows at an alpha
 * of 0.4 beneath the plus, so it reads as a hint of what belongs there, and because ctn ignores
 * the mouse, it doesn't keep taps from the slot.
 */
export default (
  <view width={640} height={600} centerX={0} centerY={0}>
    <Window width={640} title="突破" cross />
    <NamedItem var="OldEquip" x={110} y={104} />
    <image skin="ui/baseImg/arrow.png" x={290} y={138} width={60} height={60} />
    <NamedItem var="NewEquip" x={406} y={104} />
    <Heading text="突破材料" x={24} y={278} width={592} />
    <box x={170} y={330} width={330} height={124} mouseThrough>
      <box
        var="CostBox"
        runtime="render.runtime.runtime.RTIconGridWithName1"
        width={106}
        height={106}
      >
        <box name="ctn" width={106} height={106} alpha={0.4} mouseEnabled={false} />
        <image skin="ui/baseImg/btn_add.png" x={23} y={23} width={60} height={60} />
      </box>
      <Text text="同部位1星神兵" x={130} y={10} fontSize={25} />
      <Text var="cost" x={130} y={50} fontSize={34} bold />
    </box>
    <SoleButton var="btnSure" label="突破" />
  </view>
);
