/** A pass that always runs. */

import { PassPage } from '#pieces';

export default <PassPage />;
