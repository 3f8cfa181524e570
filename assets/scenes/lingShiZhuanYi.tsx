/** Moves the level of one ornament to another one. */

import { GoldButton, HelpButton, PaleText, Text, Window } from '#pieces';

/**
 * Sets two equal ornament boxes side by side, source left and target right, with an arrow between
 * them and one button below.
 */
const CELL = 124;

/**
 * The slot sits in the middle: 28 + 124 + 28 makes 180. The parts go by name because both boxes
 * use the same ones.
 */
const Ornament = ({ var: field, x }: { var: string; x: number }) => (
  <box
    var={field}
    runtime="render.card.lingshi.LingShiTransBox"
    x={x}
    y={130}
    width={180}
    height={190}
  >
    <image skin="ui/baseImg/slot.png" x={28} width={CELL} height={CELL} />
    <image name="add" skin="ui/baseImg/btn_add.png" x={64} y={36} width={52} height={52} />
    <box name="ctn" x={28} width={CELL} height={120} />
    <PaleText name="labInten" right={38} y={8} fontSize={24} />
    <Text name="name" y={136} width={180} align="center" fontSize={25} bold />
  </box>
);

/**
 * The arrow's middle, 164 + 28, is level with that of the slots, 130 + 62.
 */
export default (
  <view width={640} height={500} centerX={0} centerY={0}>
    <Window width={640} title="强化转移" />
    <HelpButton right={20} y={64} />
    <Ornament var="boxEquipSrc" x={70} />
    <image skin="ui/baseImg/arrow.png" x={292} y={164} width={56} height={56} />
    <Ornament var="boxEquipDst" x={390} />
    <GoldButton var="btnTransfer" label="转移" x={120} bottom={30} width={400} height={86} />
  </view>
);
