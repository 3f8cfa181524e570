/** Rewards for what was recharged in all; festivals have the same page. */

import { EventPage, GoalRow, MoreBelow, ON_PAPER } from '#pieces';

export default (
  <EventPage>
    <list var="listRwd" {...ON_PAPER} spaceY={12} repeatX={1} vScrollBarSkin="">
      <GoalRow />
    </list>
    <MoreBelow var="Arrows" bottom={124} />
  </EventPage>
);
