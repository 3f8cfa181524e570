/** A gift for each day of an event, and a second one for money. */

import { DayRow, EventPage, FreeAndPaid, MoreBelow, ON_PAPER } from '#pieces';

export default (
  <EventPage onScene={<FreeAndPaid />}>
    <list var="listDays" {...ON_PAPER} spaceY={12} repeatX={1} vScrollBarSkin="">
      <DayRow />
    </list>
    <MoreBelow bottom={124} />
  </EventPage>
);
