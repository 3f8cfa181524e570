/** How long the draws go on, and where they are. */

import { EventPage, Nothing, ON_PAPER } from '#pieces';

export default (
  <EventPage>
    <Nothing text="城里和征战的图标，都有好戏等着你" kind="wares" top={ON_PAPER.top} bottom={134} />
  </EventPage>
);
