/** How the hero panel is divided, and what its pages lie in. */

import { BAR, fullScreen } from '#pieces';
import type { Elements } from '#scene/elements';

/** Height of the sheet with the pages. */
export const SHEET = 566;
/** Height of what lies above it on a screen that isn't long. */
export const UPPER = fullScreen.height - BAR - SHEET;

/** A page on the sheet: 690 x 474 pixels to fill. */
export const Page = (props: Elements['box']) => (
  <box x={30} y={78} width={690} height={474} visible={false} mouseThrough {...props} />
);
