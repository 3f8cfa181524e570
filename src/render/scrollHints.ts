/** Arrows at the edges of what scrolls: each shows while there is more in its direction. */

import { type List, mainTimer, type Node, type Panel } from '#engine';

/** The height of an arrow; one that stands higher doesn't stand at the area's edge. */
const MOST = 28;

type Area = List | Panel;

export function BindLSTip(area: Area, next: Node, previous?: Node) {
  area.fades = true;
  area.scrolled();
  area.on('resize', area, makeRoomLater, [area, next]);
  makeRoomLater(area, next);
  area.scrollBar.on('change', area, showArrows, [area, next, previous]);
  showArrows(area, next, previous);
}

function showArrows(area: Area, next: Node, previous?: Node) {
  const { value, min, max } = area.scrollBar;
  // The last pixel of a glide isn't worth an arrow.
  next.visible = value < max - 1;
  if (previous) previous.visible = value > min + 1;
}

/** The arrow is placed after the area. */
function makeRoomLater(area: Area, arrow: Node) {
  mainTimer.callLater(area, makeRoom, [area, arrow]);
}

/** An arrow that stands in the area would lie on what scrolls there: that ends above it. */
function makeRoom(area: Area, arrow: Node) {
  const { y } = area.globalToLocal(arrow.localToGlobal({ x: 0, y: 0 }));
  area.foot = Math.min(MOST, Math.max(0, area.height - y));
}
