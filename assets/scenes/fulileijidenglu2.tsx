/** Seven days of gifts: their lanterns, and below them what the chosen one brings. */

import { BigGift, DayLanterns, EventPage, FreeAndPaid, ON_PAPER } from '#pieces';

export default (
  <EventPage onScene={<FreeAndPaid />}>
    <DayLanterns var="listDays" y={ON_PAPER.top} />
    <BigGift var="boxGift" x={24} y={ON_PAPER.top + 170} />
  </EventPage>
);
