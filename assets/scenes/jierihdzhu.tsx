/** The window of the festival. */

import { Hub } from '#pieces';

export default <Hub />;
