/** The page of an activity that needs none of its own: a row for each reward. */

import { EventPage, GiftRow, MoreBelow, Nothing, ON_PAPER } from '#pieces';

export default (
  <EventPage>
    <list var="listRwd" {...ON_PAPER} spaceY={12} repeatX={1} vScrollBarSkin="">
      <GiftRow things={3} />
    </list>
    <Nothing
      of="listRwd"
      text="这里还没摆东西，过会儿再来"
      kind="wares"
      top={ON_PAPER.top}
      bottom={134}
    />
    <MoreBelow bottom={124} />
  </EventPage>
);
