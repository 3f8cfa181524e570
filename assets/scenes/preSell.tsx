/** What can be ordered before a new hero comes, and the gifts of the days after. */

import { EdgeTabs, EventPage, GiftRow, MoreBelow, ON_PAPER } from '#pieces';

export default (
  <EventPage
    onScene={
      <EdgeTabs
        var="tabAddLogin"
        tabs={[{ text: '抢先预订' }, { text: '登场贺礼', dot: 'imgTip1' }]}
        width={440}
      />
    }
  >
    <list var="listGift" {...ON_PAPER} spaceY={12} repeatX={1} vScrollBarSkin="">
      <GiftRow things={4} />
    </list>
    <MoreBelow bottom={124} />
  </EventPage>
);
