/** A single gift of an event. */

import { BigGift, EventPage, ON_PAPER } from '#pieces';

export default (
  <EventPage>
    <BigGift var="boxGift" x={24} y={ON_PAPER.top + 20} />
  </EventPage>
);
