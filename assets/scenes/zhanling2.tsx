/** A pass with tasks of the day and the week. */

import { PassPage } from '#pieces';

export default <PassPage tasks />;
