/** The window that says how long the draws go on. */

import { Frame } from '#pieces';

export default <Frame />;
