/** The mall's rare goods. */

import { MALL_EDGE as EDGE, MallPage, Nothing } from '#pieces';

/**
 * listItem isn't declared here; the scene relies on MallPage for it.
 */
export default (
  <MallPage>
    <Nothing kind="wares" of="listItem" textVar="labNone" text="" top={EDGE + 84} bottom={122} />
  </MallPage>
);
