/** What an artifact could turn into: itself above, the others of its quality below it. */

import { ChangeWindow } from '#pieces';

export default (
  <ChangeWindow
    title="仙器转化"
    wear="转化"
    nothing="没有同品质的仙器"
    height={540}
    comesOff={false}
  />
);
