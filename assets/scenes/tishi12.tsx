/** Asks whether to go on, until the player no longer wants to be asked. */

import { TickQuestion } from '#pieces';

export default <TickQuestion />;
