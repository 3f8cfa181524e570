/** A piece of equipment and its next form, with what it takes to get there. */

import { Coin, CostLine, SoleButton, Text, Window } from '#pieces';

/**
 * The outer field tells the two pieces apart; the names inside are the same for both, since each
 * is found within its own box.
 */
const Piece = ({ name, x }: { name: string; x: number }) => (
  <box var={name} runtime="render.runtime.runtime.RTItmBox" x={x} y={110} width={230} height={170}>
    <box name="ctn" x={53} width={124} height={120} />
    <Text name="name" y={130} width={230} align="center" bold />
  </box>
);

/**
 * Costs are 170 wide and stand at 0 and 190, so the pair spans 360 and is centred as one.
 */
const ItemCost = ({ name, x }: { name: string; x: number }) => (
  <box var={name} runtime="render.runtime.runtime.ItemCost" x={x} width={170} height={50}>
    <Coin name="imgIcon" width={50} height={50} />
    <Text name="labCnt" x={58} height={50} valign="middle" bold />
  </box>
);

/**
 * The present piece and the text for the final form stand outside boxBreak, so hiding that one box
 * takes away arrow, next form, costs and button together. The pieces at 48 and 322 leave 48 at
 * both sides, with the arrow between.
 */
export default (
  <view width={600} height={600} centerX={0} centerY={0}>
    <Window width={600} title="装备突破" />
    <Piece name="boxEquipSrc" x={48} />
    <Text var="labMax" text="该装备已经是最终形态" width={600} y={330} align="center" />
    <box var="boxBreak" width={600} height={600} mouseThrough>
      <image skin="ui/baseImg/arrow.png" x={276} y={146} />
      <Piece name="boxEquipDst" x={322} />
      <Text var="labSet" text="套装会拆散，四件都突破才更强" width={600} y={436} align="center" />
      <box var="boxCost" y={320} height={50} centerX={0}>
        <ItemCost name="boxCost1" x={0} />
        <ItemCost name="boxCost2" x={190} />
      </box>
      <CostLine var="boxCostRes" y={390} centerX={0} />
      <SoleButton var="btnBreak" label="突破" />
    </box>
  </view>
);
