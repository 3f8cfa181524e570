/** The window of a new city's harbour. */

import { Hub } from '#pieces';

export default <Hub />;
