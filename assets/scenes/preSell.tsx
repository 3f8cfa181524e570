/** What can be ordered before the new hero's dinner, and the gifts of the days from then on. */

import { EdgeTabs, EventPage, GiftRow, MoreBelow, ON_PAPER } from '#pieces';

export default (
  <EventPage
    onScene={
      <EdgeTabs
        var="tabAddLogin"
        tabs={[{ text: '抢先预订' }, { text: '开席贺礼', dot: 'imgTip1' }]}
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
