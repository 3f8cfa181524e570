/** The window of a new hero. */

import { Hub } from '#pieces';

export default <Hub />;
