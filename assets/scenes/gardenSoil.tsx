/** A bed's soil now and next. */

import { CostLine, GoldButton, Text, Window } from '#pieces';

/**
 * Compares two soils side by side with an arrow between them, then their yields, the cost and the
 * button. The first is what the bed has, the second what it would become.
 */
const SIZE = { width: 690, height: 420 };

/**
 * The index ends up in the vars, imgSoil0 and labSoil0 for the first, so code can fill both alike.
 * The picture has no skin here and stays blank until one is set.
 */
const Soil = ({ at, x }: { at: number; x: number }) => (
  <box x={x} y={76} width={190} height={150}>
    <image var={`imgSoil${at}`} width={190} height={99} />
    <Text var={`labSoil${at}`} y={108} width={190} align="center" fontSize={28} bold />
  </box>
);

export default (
  <view {...SIZE} centerX={0} centerY={0}>
    <Window {...SIZE} title="改良土地" cross>
      <Soil at={0} x={30} />
      <image skin="ui/baseImg/arrow.png" x={228} y={108} />
      <Soil at={1} x={270} />
      <Text text="收成" x={486} y={84} fontSize={26} color="#7a5140" />
      <Text var="labNow" x={486} y={122} fontSize={30} bold />
      <Text var="labNext" x={578} y={122} fontSize={30} color="#1c6b40" bold />
      <Text
        var="labGrows"
        x={486}
        y={172}
        width={180}
        fontSize={26}
        color="#1c6b40"
        wordWrap
        bold
      />
      <CostLine var="boxCost" centerX={0} y={248} />
      <GoldButton var="btnUp" label="改良" x={145} y={304} width={400} height={86} />
    </Window>
  </view>
);
