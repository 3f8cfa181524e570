/** For each chapter of the hero trial a gift, and below it a pack for money. */

import { EventPage, GiftRow, MoreBelow, ON_PAPER } from '#pieces';

const ROW = 112;

export default (
  <EventPage>
    <list var="listRwd" {...ON_PAPER} spaceY={20} repeatX={1} vScrollBarSkin="">
      <box width={702} height={2 * ROW + 6}>
        <GiftRow name="free" />
        <GiftRow name="rmb" things={3} y={ROW + 6} />
      </box>
    </list>
    <MoreBelow bottom={124} />
  </EventPage>
);
