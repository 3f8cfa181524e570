/** Gifts for the levels that the player reaches. */

import { EventPage, GoalRow, GreatPrize, greatStrip, MoreBelow, ON_PAPER } from '#pieces';

/**
 * Keeps a great prize below the scrolling goals. The list's own bottom comes after ON_PAPER and so
 * overrides any in it; it is raised by greatStrip(156). All three 156 must stay equal to the
 * prize's row.
 */
export default (
  <EventPage>
    <list
      var="listItem"
      {...ON_PAPER}
      bottom={116 + greatStrip(156)}
      spaceY={12}
      repeatX={1}
      vScrollBarSkin=""
    >
      <GoalRow />
    </list>
    <MoreBelow bottom={108 + greatStrip(156)} />
    <GreatPrize bottom={116} row={156}>
      <GoalRow />
    </GreatPrize>
  </EventPage>
);
