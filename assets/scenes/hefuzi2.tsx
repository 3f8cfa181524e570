/** A gift for each day of an event, and a second one for money. */

import { DayRow, EdgeTabs, EventPage, MoreBelow, ON_PAPER } from '#pieces';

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
    <list var="listDays" {...ON_PAPER} spaceY={12} repeatX={1} vScrollBarSkin="">
      <DayRow />
    </list>
    <MoreBelow bottom={124} />
  </EventPage>
);
