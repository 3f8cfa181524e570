/** The window of seven days of gifts. */

import { Hub } from '#pieces';

export default <Hub />;
