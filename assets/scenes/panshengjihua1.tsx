/**
 * Seven days of tasks: a lantern a day, its tasks on four tabs, and chests for all that were done.
 */

import { DayLanterns, EventChests, EventPage, GiftRow, ON_PAPER, PaperTabs } from '#pieces';

const TASKS = ON_PAPER.top + 216;

export default (
  <EventPage>
    <DayLanterns var="listDay" y={ON_PAPER.top - 6} />
    <PaperTabs
      var="tabType"
      x={24}
      y={ON_PAPER.top + 142}
      tabs={['福利', '征战', '成长', '特惠'].map((text, at) => ({ text, dot: `imgTipTab${at}` }))}
    />
    <list
      var="listTask"
      {...ON_PAPER}
      top={TASKS}
      bottom={284}
      spaceY={12}
      repeatX={1}
      vScrollBarSkin=""
    >
      <GiftRow />
    </list>
    <EventChests />
  </EventPage>
);
