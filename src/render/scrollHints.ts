/** Arrows at the edges of scroll areas, visible while there is more in their direction. */

import { type List, mainTimer, type Node, type Panel } from '#engine';

/** Height of an arrow, and thus the most space to reserve for one, in px. */
const MAX_ARROW_HEIGHT = 28;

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
  // Ignores the last pixel, which a glide may leave.
  next.visible = value < max - 1;
  if (previous) previous.visible = value > min + 1;
}

/** Deferred because the arrow is positioned after the area. */
function makeRoomLater(area: Area, arrow: Node) {
  mainTimer.callLater(area, makeRoom, [area, arrow]);
}

/** Ends the scrolled content above the arrow, which would cover it. */
function makeRoom(area: Area, arrow: Node) {
  const { y } = area.globalToLocal(arrow.localToGlobal({ x: 0, y: 0 }));
  area.foot = Math.min(MAX_ARROW_HEIGHT, Math.max(0, area.height - y));
}
