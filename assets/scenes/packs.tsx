/** The page of an activity that sells packs. */

import { EventPage, MoreBelow, Nothing, ON_PAPER, PackRow } from '#pieces';

/**
 * Stacks the packs in one column on the paper, with a notice tied to the list by its var for when
 * it is empty.
 */
export default (
  <EventPage>
    <list var="listRwds" {...ON_PAPER} spaceY={12} repeatX={1} vScrollBarSkin="">
      <PackRow />
    </list>
    <Nothing
      of="listRwds"
      text="这里还没摆东西，过会儿再来"
      kind="wares"
      top={ON_PAPER.top}
      bottom={134}
    />
    <MoreBelow bottom={124} />
  </EventPage>
);
