/** How the hero panel is divided, and what its pages lie in. */

import type { Elements } from '#scene/elements';

/** Height of the bar with the tabs. */
export const BAR = 116;
/** Height of the sheet above it, on which the pages lie. */
export const SHEET = 566;

/** A page on the sheet: 690 x 474 pixels to fill. */
export const Page = (props: Elements['box']) => (
  <box x={30} y={78} width={690} height={474} visible={false} mouseThrough {...props} />
);
