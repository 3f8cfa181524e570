/** Two ways to pay for a place at the crystal. */

import { CostLine, GoldButton, JadeButton, Text, Window } from '#pieces';

/**
 * Draws a window with a title and text filled from outside and two costs, each above its own
 * button.
 */
const WIDTH = 690;

/**
 * Each cost hangs by its middle over its button: 50 + 270 / 2 = 185 and 370 + 270 / 2 = 505.
 */
export default (
  <view width={WIDTH} height={390} centerX={0} centerY={0}>
    <Window width={WIDTH} height={390} titleVar="labTitle" cross>
      <Text var="labDesc" y={96} width={WIDTH} align="center" fontSize={26} />
      <CostLine var="Cost1" x={185} y={180} anchorX={0.5} />
      <CostLine var="Cost2" x={505} y={180} anchorX={0.5} />
      <JadeButton var="btnItemRefresh" x={50} bottom={56} width={270} height={82} />
      <GoldButton var="btnResRefresh" x={370} bottom={56} width={270} height={82} />
    </Window>
  </view>
);
