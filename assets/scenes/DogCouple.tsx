/**
 * Magpies build a bridge for seven days: a lantern a day with its tasks, and chests for all that
 * were done.
 */

import { DayLanterns, EventChests, EventPage, GiftRow, ON_PAPER } from '#pieces';

export default (
  <EventPage>
    <DayLanterns var="listDay" y={ON_PAPER.top - 6} />
    <list
      var="listTar"
      {...ON_PAPER}
      top={ON_PAPER.top + 150}
      bottom={284}
      spaceY={12}
      repeatX={1}
      vScrollBarSkin=""
    >
      <GiftRow things={3} />
    </list>
    <EventChests />
  </EventPage>
);
