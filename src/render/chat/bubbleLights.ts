/** What moves at the corners of a chat bubble: one light at its lower left, one at its upper right. */

import type { Node } from '#engine';
import { EffUtils } from '../eff/EffUtils';

/** `effects` are two of them, as `talkpao_cp` has them: "11151|11152". Most bubbles have none. */
export function lightBubble(corners: readonly [low: Node, high: Node], effects: string) {
  const names = effects.split('|');
  corners.forEach((corner, at) => {
    const name = names[at];
    corner.visible = !!name;
    if (name) EffUtils.playSkEffect(corner, name, 'texiao', true);
  });
}
