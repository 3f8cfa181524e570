/** The mall's shop whose goods change every day. */

import { MallPage, Refresh } from '#pieces';

export default (
  <MallPage>
    <Refresh button="btnReset2" />
  </MallPage>
);
