/** The part of the tool that runs in scene and demo pages. */

import { loader, mainTimer, type Node, stage } from '#engine';
import { findNode, namesIn } from './nodes';

/** Number of frames without loading after which a page counts as complete. */
const QUIET = 4;

/** Resolves when nothing is loading any more. */
export async function settled() {
  for (let quiet = 0; quiet < QUIET; quiet++) {
    const { frame } = mainTimer;
    while (mainTimer.frame === frame) await new Promise((resolve) => setTimeout(resolve, 5));
    if (loader.isBusy) quiet = 0;
  }
}

export function nodeOf(name: string): Node {
  const node = findNode(name);
  if (!node) throw new Error(`no "${name}" on the stage; there are: ${namesIn(stage)}`);
  return node;
}

/** Position of a node's centre on the page. */
export function placeOf(name: string): { x: number; y: number } {
  const node = nodeOf(name);
  const middle = node.localToGlobal({ x: node.width / 2, y: node.height / 2 });
  const box = stage.canvas!.getBoundingClientRect();
  const scale = box.width / stage.width;
  return { x: box.x + middle.x * scale, y: box.y + middle.y * scale };
}
