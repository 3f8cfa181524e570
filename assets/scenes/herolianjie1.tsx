/** Asks whether two heroes shall be parted. */

import { CostLine, JadeButton, LinkedPair, Window } from '#pieces';

/**
 * Shows the linked pair, a line of text, the cost and a single button that parts them. There is no
 * button for refusing; the window's cross is there for that.
 */
export default (
  <view width={690} height={740} centerX={0} centerY={0}>
    <Window width={690} height={740} title="解除链接" cross>
      <LinkedPair x={34} y={60} />
      <html
        var="htmldesc"
        x={34}
        y={520}
        width={622}
        fontSize={26}
        color="#4e2a26"
        align="center"
      />
      <CostLine var="boxWish" centerX={0} y={574} />
      <JadeButton var="btnbreak" label="解除" width={290} height={82} centerX={0} bottom={30} />
    </Window>
  </view>
);
