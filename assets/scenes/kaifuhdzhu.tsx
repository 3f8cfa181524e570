/** The window of the carnival of a new city. */

import { Hub } from '#pieces';

export default <Hub />;
