/** Seven days of tasks: a lantern a day, its tasks on four tabs, and chests for all that were done. */

import {
  ChestBar,
  DayLanterns,
  EventPage,
  GiftRow,
  MoreBelow,
  ON_PAPER,
  PaperTabs,
  Thing,
} from '#pieces';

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
    <ChestBar var="boxrwd" x={24} bottom={136} />
    <MoreBelow bottom={272} />
    <box var="imgPreview" bottom={270} width={220} height={116} visible={false}>
      <image skin="ui/baseImg/dark.png" left={0} right={0} height={116} />
      <list var="listPreRwd" x={21} y={16} height={84} repeatY={1} spaceX={10}>
        <Thing />
      </list>
    </box>
  </EventPage>
);
