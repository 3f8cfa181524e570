/** Effects at the corners of a chat bubble: lower left and upper right. */

import type { Node } from '#engine';
import { EffUtils } from '../eff/EffUtils';

/**
 * `effects` are two effect ids as in `talkpao_cp`, such as "11151|11152". Most bubbles have none.
 */
export function lightBubble(corners: readonly [low: Node, high: Node], effects: string) {
  const names = effects.split('|');
  corners.forEach((corner, at) => {
    const name = names[at];
    corner.visible = !!name;
    if (name) EffUtils.playSkEffect(corner, name, 'texiao', true);
  });
}
