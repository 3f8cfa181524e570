/** An amulet breaks through: two others of its quality go into it. */

import { CostLine, HelpButton, RisingAttrs, Row, SoleButton, Text, Thing, Window } from '#pieces';

/**
 * Shows an amulet above the two that are fed to it, and to the right the one that comes of it,
 * with rising attributes, cost and button below. labFull lies across boxMade, so just one of them
 * can be shown at a time.
 */
const CELL = 108;

/**
 * The number makes the var, imgItem1 or imgItem2. The thing is drawn last and so covers the plus
 * sign once the slot is filled; it takes no mouse itself, which leaves the tap to the box.
 */
const Food = ({ at, x }: { at: 1 | 2; x: number }) => (
  <box var={`imgItem${at}`} x={x} y={286} width={CELL} height={CELL} mouseEnabled>
    <image skin="ui/baseImg/slot.png" width={CELL} height={CELL} />
    <image name="add" skin="ui/baseImg/sbtn_jia6.png" width={CELL} height={CELL} />
    <Thing name="thing" size={CELL} mouseEnabled={false} />
  </box>
);

/**
 * boxEff marks the middle of the finished amulet: 370 + 80 + 74 = 524 and 150 + 52 + 74 = 276.
 * Move it along whenever imgItemAfter moves.
 */
export default (
  <view width={690} height={800} centerX={0} centerY={0}>
    <Window width={690} titleVar="labPanelTitle" cross />
    <HelpButton var="btnIntro" x={594} y={70} />
    <Text var="labTip" y={90} width={690} align="center" fontSize={25} />
    <Row x={30} y={134} width={630} height={282} />
    <Thing var="imgItem0" size={124} x={150} y={148} mouseEnabled={false} />
    <Food at={1} x={94} />
    <Food at={2} x={222} />
    <box var="boxMade" x={370} y={150} width={260} height={250} mouseThrough>
      <image skin="ui/baseImg/arrow.png" y={102} width={44} height={44} />
      <box var="imgItemAfter" x={80} y={52} width={148} height={148} mouseEnabled>
        <Thing name="thing" size={148} mouseEnabled={false} />
      </box>
    </box>
    <Text
      var="labFull"
      text="它已经是最好的护符了"
      x={370}
      y={248}
      width={280}
      align="center"
      fontSize={25}
      color="#b0480c"
      bold
    />
    <box var="boxEff" x={524} y={276} />
    <RisingAttrs y={434} />
    <CostLine var="boxCost" centerX={0} y={608} />
    <SoleButton var="btnBreak" label="突破" />
  </view>
);
