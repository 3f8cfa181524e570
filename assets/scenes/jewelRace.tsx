/** A race between cities that stands alone in its window. */

import { JewelRace } from '#pieces';

export default <JewelRace />;
