/** Glow behind a hero's aptitude rating, brighter for higher ratings. */

import type { Node } from '#engine';
import { EffUtils } from '../eff/EffUtils';

const EFFECT = '11100';
const animations: [from: number, motion: string][] = [
  [120, 'texiao4'],
  [110, 'texiao3'],
  [100, 'texiao2'],
  [93, 'texiao1'],
];

/** Shows the glow at the origin of a box, or hides the box. */
export function glow(box: Node, aptitude: number) {
  const motion = animations.find(([from]) => aptitude >= from)?.[1];
  box.visible = !!motion;
  if (motion) EffUtils.playSkEffect(box, EFFECT, motion, true, 0, false, false, 'glow');
}
