/**
 * Opens dialogs beside the finger: a player who taps the same place again, out of habit, must not
 * confirm or pay for what has just appeared there.
 */

import { type Node, type Point, stage } from '#engine';

/** Minimum distance between the finger and the buttons, in design pixels. */
const DISTANCE = 16;
/** Distance from the finger to the upper edge of the place that it has tapped. */
const PLACE = 72;

let finger: Point = { x: 0, y: 0 };
stage.on('press', undefined, ({ stageX, stageY }) => {
  finger = { x: stageX, y: stageY };
});

/** Centres a dialog, or moves it up until none of these buttons is under the finger. */
export function openBesideFinger(dialog: Node, ...buttons: readonly Node[]) {
  dialog.centerY = 0;
  for (const button of buttons) {
    // The dialog may still be sliding in, so only positions within it count.
    const { x, y } = dialog.globalToLocal(button.localToGlobal({ x: 0, y: 0 }));
    const left = (stage.width - dialog.width) / 2 + x;
    const top = (stage.height - dialog.height) / 2 + y;
    const bottom = top + button.height;
    const isAcross = finger.x > left - DISTANCE && finger.x < left + button.width + DISTANCE;
    if (!isAcross || finger.y < top - DISTANCE || finger.y > bottom + DISTANCE) continue;
    dialog.centerY = finger.y - DISTANCE - bottom;
  }
}

/** Moves a node to where the screen was last touched. */
export function moveToFinger(node: Node) {
  const { x, y } = node.parent!.globalToLocal(finger);
  node.pos(x, y);
}

/**
 * Returns the top of a popup of this height that ends above the finger, or undefined if there is no
 * room. Taps on the places beside the finger then only close the popup.
 */
export function topAboveFinger(height: number): number | undefined {
  const top = finger.y - PLACE - height;
  return top < 0 ? undefined : top;
}
