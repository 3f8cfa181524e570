/** Whom the generals' event has brought. */

import { GoldButton, Prizes } from '#pieces';

/**
 * The button is anchored at its middle, so x 375 with width 284 spans 233 to 517.
 */
export default (
  <Prizes light="boxEff" list="listItems">
    <GoldButton
      var="btnConfirm"
      label="收下"
      x={375}
      y={120}
      width={284}
      height={96}
      labelSize={32}
      anchorX={0.5}
      anchorY={0.5}
    />
  </Prizes>
);
