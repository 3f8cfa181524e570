/** The window of gifts for divinations. */

import { Frame } from '#pieces';

export default <Frame />;
