/** A race for a place, between the players of one city. */

import { Race } from '#pieces';

export default <Race />;
