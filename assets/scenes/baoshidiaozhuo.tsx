/** A gem is refined: as it is, and as it will be. */

import { CostLine, SoleButton, Text, Window } from '#pieces';

/**
 * Side of the square that holds the gem, and width of its box.
 */
const CELL = 116;

/**
 * The name may be wider than the gem: 160 against 116, so it starts at -22 to stay centred.
 */
const Gem = ({ var: name, x }: { var: string; x: number }) => (
  <box
    var={name}
    runtime="render.runtime.baoshi.GemShenLianItems"
    x={x}
    y={88}
    width={CELL}
    height={152}
  >
    <box name="ctn" width={CELL} height={CELL} />
    <Text name="name" x={-22} y={120} width={160} align="center" bold />
  </box>
);

/**
 * The gems stand 75 from either edge, as 449 + 116 + 75 = 640. The cost and tipFull share one
 * line: at the highest level there is nothing left to pay.
 */
export default (
  <view width={640} height={420} centerX={0} centerY={0}>
    <Window width={640} title="晶核神炼" cross />
    <Gem var="boxItem" x={75} />
    <image var="imgTo" skin="ui/baseImg/arrow.png" centerX={0} y={130} />
    <Gem var="boxItem2" x={449} />
    <CostLine var="boxCost" centerX={0} y={254} />
    <Text var="tipFull" text="已经神炼到满级" y={258} width={640} align="center" fontSize={26} />
    <SoleButton var="btnDone" label="神炼" />
  </view>
);
