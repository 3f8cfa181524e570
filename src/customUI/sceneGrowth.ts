/** How large somebody stands in a scene: the higher it is than usual, the larger, up to a point. */

import { type Node, stage } from '#engine';

const USUAL = 1334;
/** In a scene so much higher, he is as large as he gets. */
const LONGEST = 290;
export const MOST_GROWTH = 0.3;

/** A scene whose height isn't that of the screen alone. */
export interface GrowingScene extends Node {
  readonly higher: number;
}

/** Whose "resize" tells that the scene around a node has another height. */
export function sceneAround(node: Node): Node | GrowingScene {
  let around: Node | null = node.parent;
  while (around && !('higher' in around)) around = around.parent;
  return around ?? stage;
}

export function growthIn(scene: Node | GrowingScene): number {
  const higher = 'higher' in scene ? scene.higher : stage.height - USUAL;
  return 1 + MOST_GROWTH * Math.min(1, Math.max(0, higher / LONGEST));
}
