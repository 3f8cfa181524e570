/** Summons of an event, among its other pages. */

import { EventSummon } from '#pieces';

export default <EventSummon />;
