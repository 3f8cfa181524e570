/** What the new hero learns as his stars rise. */

import { EventPage, ON_PAPER, PaleText, SkillCell, Stars } from '#pieces';

/**
 * Lists one row for each step of stars, with a note and a second list of skills nested inside.
 * That inner list has a name, not a var, since each row has its own copy.
 */
export default (
  <EventPage>
    <list var="listBg" {...ON_PAPER} x={24} top={492} spaceY={18} repeatX={1} vScrollBarSkin="">
      <box width={702} height={180}>
        <image name="bg" width={702} height={180} />
        <Stars name="star" x={32} y={22} />
        <PaleText name="note" x={200} y={16} width={230} fontSize={24} bold />
        <list name="skills" x={28} y={60} height={100} repeatY={1} spaceX={6}>
          <SkillCell />
        </list>
      </box>
    </list>
  </EventPage>
);
