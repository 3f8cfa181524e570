/** Arrows at the edges of what scrolls: each shows while there is more in its direction. */

import type { List, Node, Panel } from '#engine';

type Area = List | Panel;

export function BindLSTip(area: Area, next: Node, previous?: Node) {
  // The arrow stands on the fade.
  area.fades = true;
  area.scrolled();
  area.scrollBar.on('change', area, update, [area, next, previous]);
  update(area, next, previous);
}

function update({ scrollBar }: Area, next: Node, previous?: Node) {
  const { value, min, max } = scrollBar;
  // The last pixel of a glide isn't worth an arrow.
  next.visible = value < max - 1;
  if (previous) previous.visible = value > min + 1;
}
