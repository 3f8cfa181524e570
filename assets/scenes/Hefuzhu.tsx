/** The window of two cities that have become one. */

import { Hub } from '#pieces';

export default <Hub />;
