/** Asks before something costs, with a line to tick for not being asked again. */

import { TickQuestion } from '#pieces';

export default <TickQuestion costs />;
