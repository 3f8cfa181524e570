/** Raises a cube to its next order, for which it eats others of its quality. */

import { CloseButton, PaleText, RisingRows, SoleButton, Text, Window } from '#pieces';

/**
 * A window that puts the cube as it is beside the cube as it will be, lists what rises, and shows
 * two costs above one button. Both cubes come from this component, which takes the field's name as
 * a prop and renames it, since var is a reserved word. At 40 and 380 with a width of 220 they lie
 * evenly around the middle, 320, where the levels and the arrow stand.
 */
const Cube = ({ var: field, x }: { var: string; x: number }) => (
  <box var={field} x={x} y={10} width={220} height={250} mouseEnabled>
    <image name="ctn" x={10} width={200} height={200} />
    <PaleText name="level" x={140} y={160} fontSize={24} bold />
    <PaleText name="name" y={206} width={220} align="center" fontSize={23} bold />
  </box>
);

/**
 * The number completes three field names, so cost 1 fills yzxhctn1, yzxhlab1 and yzxhcout1.
 */
const Cost = ({ at, x }: { at: 1 | 2; x: number }) => (
  <box x={x} width={290} height={104}>
    <image skin="ui/baseImg/slot.png" y={2} width={100} height={100} />
    <box var={`yzxhctn${at}`} y={2} width={100} height={100} mouseEnabled />
    <Text var={`yzxhlab${at}`} x={114} y={18} width={176} fontSize={24} color="#7a5140" />
    <Text var={`yzxhcout${at}`} x={114} y={54} fontSize={26} bold />
  </box>
);

/**
 * Cost 2 stands at the left and cost 1 at the right. The button to add covers the slot of cost 2
 * exactly and comes after it, so while visible it gets the tap.
 */
export default (
  <view width={640} height={808} centerX={0} centerY={0}>
    <Window width={640} />
    <image skin="ui/cubes/night.jpg" x={9} y={9} width={622} height={260} />
    <Cube var="NowBox" x={40} />
    <Cube var="NextBox" x={380} />
    <PaleText var="NowLev" x={250} y={56} width={140} align="center" fontSize={30} bold />
    <image var="NextImg" skin="ui/baseImg/arrow.png" x={298} y={106} width={44} height={44} />
    <PaleText
      var="NextLev"
      x={250}
      y={162}
      width={140}
      align="center"
      fontSize={34}
      color="#a8f0c0"
      bold
    />
    <RisingRows var="listWuJiang" y={284} height={242} />
    <box var="boxyzcost" x={36} y={544} width={600} height={110} mouseThrough>
      <Cost at={2} x={0} />
      <scaleButton var="btnAdd" x={0} y={2} width={100} height={100}>
        <image skin="ui/signs/more.png" tint="#b8803c" x={30} y={30} width={40} height={40} />
      </scaleButton>
      <Cost at={1} x={264} />
    </box>
    <SoleButton var="btnConfirm" />
    <CloseButton right={-24} y={-24} width={72} height={72} />
  </view>
);
