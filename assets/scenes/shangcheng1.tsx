/** The mall's rare goods. */

import { MallPage } from '#pieces';

export default <MallPage />;
