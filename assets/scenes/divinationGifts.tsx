/** Gifts for the insight that divinations have cost, the way there, and packs. */

import { EventPage, Foot, GiftRow, Heading, MoreBelow, ON_PAPER } from '#pieces';

const { top, ...place } = ON_PAPER;

export default (
  <EventPage>
    <Heading text="占卜花掉的阅历" noteVar="labCost" x={24} y={top - 4} />
    <list
      var="listRwd"
      {...place}
      top={top + 44}
      bottom={244}
      spaceY={12}
      repeatX={1}
      vScrollBarSkin=""
    >
      <GiftRow things={2} />
    </list>
    <MoreBelow bottom={232} />
    <Foot jade={{ var: 'btnGift', label: '礼包' }} gold={{ var: 'gotoFate', label: '去占卜' }} />
  </EventPage>
);
