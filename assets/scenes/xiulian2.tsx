/** The two presents that she likes best. */

import { GoldButton, PaleText, Text, Window } from '#pieces';

/**
 * Offers two presents side by side, with the gain in affection and the button to give them on the
 * right. The presents are fixed boxes and not cells of a list, so no list marks the chosen ones:
 * chosen and tick have to be switched for each box by hand.
 */
const WIDTH = 690;

/**
 * The number sets both var and place: 0 gives item0 at 58, 1 gives item1 at 232. The names are
 * wider than their boxes and still keep 10 apart, the first ending at 202 and the second starting
 * at 212.
 */
const Present = ({ at }: { at: number }) => (
  <box var={`item${at}`} x={58 + at * 174} y={84} width={124} height={160} mouseEnabled>
    <image name="frame" skin="ui/baseImg/icon1.png" width={124} height={124} />
    <image name="icon" x={12} y={12} width={100} height={100} />
    <PaleText name="num" right={12} y={90} fontSize={24} bold />
    <image name="chosen" skin="ui/baseImg/chosen.png" width={124} height={124} />
    <image name="tick" skin="ui/baseImg/had.png" x={96} y={-10} width={38} height={38} />
    <Text name="name" x={-20} y={132} width={164} align="center" fontSize={25} />
  </box>
);

export default (
  <view width={WIDTH} height={398} centerX={0} centerY={0}>
    <Window width={WIDTH} height={398} title="她喜欢的" cross />
    <Present at={0} />
    <Present at={1} />
    <Text text="好感" x={410} y={96} width={240} align="center" fontSize={26} color="#7a5140" />
    <Text
      var="labGain"
      x={410}
      y={130}
      width={240}
      align="center"
      fontSize={42}
      bold
      color="#1c6b40"
    />
    <GoldButton var="BtnSure" label="赠送" x={400} y={214} width={260} height={86} labelSize={34} />
    <Text var="labWords" x={40} y={326} width={610} fontSize={25} color="#7a5140" />
  </view>
);
