/** The window of the climb of the first days: its page has the tabs itself. */

import { Frame } from '#pieces';

export default <Frame />;
