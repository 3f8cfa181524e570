/** Goods of which there is one for the whole server. */

import { MallPage } from '#pieces';

export default <MallPage />;
