/** Arrows at the edges of what scrolls: each shows while there is more in its direction. */

import type { List, Node, Panel } from '#engine';

/** The height of an arrow; one that stands higher doesn't stand at the area's edge. */
const MOST = 28;

type Area = List | Panel;

export function BindLSTip(area: Area, next: Node, previous?: Node) {
  area.fades = true;
  area.scrolled();
  area.scrollBar.on('change', area, update, [area, next, previous]);
  update(area, next, previous);
}

function update(area: Area, next: Node, previous?: Node) {
  const { value, min, max } = area.scrollBar;
  area.foot = roomFor(next, area);
  // The last pixel of a glide isn't worth an arrow.
  next.visible = value < max - 1;
  if (previous) previous.visible = value > min + 1;
}

/** An arrow that stands in the area would lie on what scrolls there: that ends above it. */
function roomFor(arrow: Node, area: Area): number {
  const { y } = area.globalToLocal(arrow.localToGlobal({ x: 0, y: 0 }));
  return Math.min(MOST, Math.max(0, area.height - y));
}
