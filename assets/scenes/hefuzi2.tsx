/** A gift for each day of an event, and a second one for money. */

import {
  DayRow,
  EventPage,
  FreeAndPaid,
  GreatPrize,
  greatStrip,
  MoreBelow,
  ON_PAPER,
} from '#pieces';

export default (
  <EventPage onScene={<FreeAndPaid />}>
    <list
      var="listDays"
      {...ON_PAPER}
      bottom={116 + greatStrip(112)}
      spaceY={12}
      repeatX={1}
      vScrollBarSkin=""
    >
      <DayRow />
    </list>
    <MoreBelow bottom={108 + greatStrip(112)} />
    <GreatPrize bottom={116} row={112}>
      <DayRow />
    </GreatPrize>
  </EventPage>
);
