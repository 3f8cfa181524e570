/** The window of the spring festival. */

import { Hub } from '#pieces';

export default <Hub />;
