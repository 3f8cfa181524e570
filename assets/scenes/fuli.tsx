/** The window of welfare. */

import { Hub } from '#pieces';

export default <Hub />;
