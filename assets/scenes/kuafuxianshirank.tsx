/** A race for a place, between the players of several cities. */

import { Race } from '#pieces';

export default <Race />;
