/** What fills the whole screen. */

import type { Elements } from '#scene/elements';

/** The picture behind it all. */
export const Backdrop = (props: Elements['image']) => (
  <image runtime="customUI.Backdrop" {...props} />
);
