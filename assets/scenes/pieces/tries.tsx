/** How often something can still be done. */

import type { Elements } from '#scene/elements';
import { tagFor } from '#scene/tagFor';
import { PlusButton } from './buttons';
import { PaleText } from './texts';

const TriesBox = tagFor('render.runtime.runtime.TriesBox', 'box');

/**
 * What is left, when the next one comes back, and the button that buys more:
 * `view.boxTries.setTries(tried, rule, buy)`. It stands on ink, or with a dark `color` on paper.
 */
export const Tries = ({ color, ...props }: Elements['box'] & { color?: string }) => (
  <TriesBox width={190} height={78} mouseThrough {...props}>
    <PaleText
      name="labLeft"
      height={78}
      valign="middle"
      fontSize={24}
      leading={4}
      {...(color && { color, stroke: 0 })}
    />
    <PlusButton name="btnMore" x={118} y={3} />
  </TriesBox>
);
