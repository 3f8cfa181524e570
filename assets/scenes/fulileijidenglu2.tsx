/** Seven days of gifts: their lanterns, and below them what the chosen one brings. */

import { BigGift, DayLanterns, EdgeTabs, EventPage, ON_PAPER } from '#pieces';

export default (
  <EventPage
    onScene={
      <EdgeTabs
        var="tabType"
        tabs={[
          { text: '免费好礼', dot: 'imgTip0' },
          { text: '超值加赠', dot: 'imgTip1' },
        ]}
        width={440}
      />
    }
  >
    <DayLanterns var="listDays" y={ON_PAPER.top} />
    <BigGift var="boxGift" x={24} y={ON_PAPER.top + 170} />
  </EventPage>
);
