/** The window of what is on for a while. */

import { Hub } from '#pieces';

export default <Hub />;
