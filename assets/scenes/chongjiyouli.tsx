/** Gifts for the levels that the player reaches. */

import { EventPage, GoalRow, MoreBelow, ON_PAPER } from '#pieces';

export default (
  <EventPage>
    <list var="listItem" {...ON_PAPER} spaceY={12} repeatX={1} vScrollBarSkin="">
      <GoalRow />
    </list>
    <MoreBelow bottom={124} />
  </EventPage>
);
