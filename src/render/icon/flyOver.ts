/** Animates a picture from the centre of one node to that of another, and then removes it. */

import { handler, type Image, type Node, Tween, type TweenOptions } from '#engine';

export function flyOver(
  panel: Node,
  icon: Image,
  [from, to]: readonly [Node, Node],
  ms: number,
  { scale = 1, ...options }: TweenOptions & { scale?: number } = {},
) {
  const middleOf = (node: Node) =>
    panel.globalToLocal(node.localToGlobal({ x: node.width / 2, y: node.height / 2 }));
  const start = middleOf(from);
  icon.anchorX = icon.anchorY = 0.5;
  panel.addChild(icon).pos(start.x, start.y);
  const landed = handler(icon, () => {
    icon.destroy();
    options.done?.run();
  });
  const end = { ...middleOf(to), scaleX: scale, scaleY: scale };
  Tween.to(icon, end, ms, { ...options, done: landed });
}
